import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { GLOBAL } from '@/data'
import { FWSComponent } from '@/display/component'
import type { HttpAnswer } from '@/engine'
import { ErrorReport } from '@/framework/reports'
import { service } from '@/framework/service'
import { NET } from '@/net'
import { PlatformCommon } from '@/platform'
import { CONFIRM } from '@/ui'
import { Delays } from './Delays'
import { type Identity, requestList, takeEarlyList } from './earlyList'
import { maintenanceIn, type ServerList } from './serverList'

const { Names, send } = MvcMsgs

/** Seconds after which a login that isn't done offers help. */
export const OFFER_RESTART = 20
const LONGEST_PAUSE = 10

/**
 * Seconds before a repeat. The first one comes at once, each later one waits twice as long as the last: a busy server
 * refuses all players at once, and if they all repeated without a pause, they would keep it down.
 */
export const pauseBefore = (repeats: number): number =>
  repeats === 0 ? 0 : Math.min(2 ** (repeats - 1), LONGEST_PAUSE)

const leave = () => PlatformCommon.exitMiniProgram({})

/** Number of failed server list requests before the player is prompted. */
const TRIES = 5

/**
 * The first half of `LoginFlow`: finds the game server that the player belongs to, and connects with it. At the end
 * stands what both halves use.
 */
export abstract class ServerSearch extends FWSComponent {
  /** The last failure's code and message, shown before later status texts so that the player can report them. */
  errCode = ''
  errCodeMsg = ''
  serverId = 1
  /** Server lists that failed since the last good one. */
  tryTimes = 0
  /** How often the server list has wanted a new token since then. */
  private renewals = 0
  serverInfoToken: string | undefined
  protected readonly delays = new Delays<'text' | 'dialog' | 'restart' | 'mute' | 'slow' | 'lost' | 'again'>()
  private asksPlatform = false
  /** Counts login attempts, so that replies to an earlier attempt can be ignored. */
  private turn = 0

  override cpnDestroy(): void {
    this.turn++
    this.delays.clearAll()
  }

  /** The first of two platform logins: the server list request needs the player's identity. */
  doPFLogin(): void {
    this.step('PFLogin')
    const inTurn = this.begin()
    const early = takeEarlyList()
    this.asksPlatform = true
    this.watchPlatform()
    const success = inTurn(({ code }: Identity) => {
      this.asksPlatform = false
      this.delays.clear('lost')
      this.step('PFLoginRet')
      GLOBAL.token = code
      this.GetServerList(early?.list)
      send(Names.UPDATE_PROGRESS, 0.94)
      this.tell('100424')
    })
    const fail = inTurn(() => {
      this.asksPlatform = false
      this.again(2, 'PFLoginFail', () => this.doPFLogin())
    })
    if (early) early.login.then(success, fail)
    else PlatformCommon.login({ step: 1, success, fail })
    GLOBAL.changeServerId = -1
    GLOBAL.changeServerIp = ''
  }

  /** A platform that never answers leaves the player no other way on, so he gets the offer until it does. */
  protected watchPlatform() {
    this.delays.set('mute', OFFER_RESTART, () => {
      if (!this.asksPlatform) return
      this.offerRestart()
      this.watchPlatform()
    })
  }

  /** Returns whether the offer shows. */
  protected abstract offerRestart(): boolean

  GetServerList(early?: Promise<HttpAnswer>): void {
    const inTurn = this.begin()
    this.step('GetServerList')
    const take = inTurn((answer: HttpAnswer) => this.tryServerList(answer))
    // From here on the login may talk to the player.
    const goOn = (answer: HttpAnswer) => LOCAL.whenLoaded(() => take(answer))
    if (early) void early.then(goOn)
    else requestList(goOn)
  }

  private tryServerList(answer: HttpAnswer) {
    try {
      this.takeServerList(answer)
    } catch (error) {
      this.listFailed('305', `client error,${error}`)
    }
  }

  private takeServerList({ ok, status: httpStatus, text }: HttpAnswer) {
    if (!ok) return this.listFailed('306', `http fail or overtime(http ${httpStatus})`)
    const list: ServerList | null = GameTools.JSON_PARSE(text)
    if (list?.status == null) return this.listFailed('300', '服务器返回数据为空或者非法json')
    if (this.tryServerStopFromServerList(list)) return
    const status = Number.parseInt(String(list.status), 10)
    if (status === 0) this.useServer(list)
    else if (status === 1) this.tellStopped()
    else if (status === 2) this.listFailed('302', '(status 2) session fail')
    else if (status === 3) this.renewToken()
    else this.listFailed('304', `(status ${list.status}) server error`)
  }

  private useServer(list: ServerList) {
    const { url = '', serverInfoToken = '', serverId, rolelist } = list
    send(Names.UPDATE_PROGRESS, 0.98)
    this.step('GetServerListRet')
    GLOBAL.game_ip = url
    this.serverInfoToken = serverInfoToken
    PlatformCommon.saveServerToken(serverInfoToken, list)
    if (serverId != null) this.serverId = Number(serverId)
    this.tryTimes = this.renewals = 0
    if (rolelist?.length) PlatformCommon.chooseRoleLogin(() => this.GotoConnect())
    else this.GotoConnect()
  }

  /** True while the servers are closed for maintenance. */
  tryServerStopFromServerList(list: ServerList): boolean {
    const closed = maintenanceIn(list)
    if (!closed) return false
    const [start, end] = [closed.start, closed.end].map(GameTools.GetTimeShow) as [string, string]
    CONFIRM.insist({
      content: LOCAL.getText('system_131847', start, end),
      title: LOCAL.getText('system_131845'),
      delegate: this,
      sureCallBack: leave,
      forceConfirm: true,
    })
    return true
  }

  private tellStopped() {
    this.fail('301', '(status 1) server stopped')
    this.ask('100425', '101041', leave, leave)
  }

  private renewToken() {
    this.fail('303', '(status 3) token fail')
    PlatformCommon.updateServerToken(
      () => this.delays.set('again', pauseBefore(this.renewals++), () => this.doPFLogin()),
      this,
    )
  }

  private listFailed(code: string, message: string) {
    this.fail(code, message)
    ErrorReport.saveTimerData(ErrorReport.TimerDataKey.serverList, this.errCodeMsg)
    this.RetryGetServerList()
  }

  /** Retries automatically a few times, then prompts the player before each further round, until he agrees. */
  RetryGetServerList(): void {
    if (this.tryTimes < TRIES) {
      this.tryTimes++
      return this.delays.set('again', 1, () => this.doPFLogin())
    }
    const again = () => {
      this.tryTimes = 0
      this.RetryGetServerList()
    }
    this.ask('100001', '100426', again, () => this.RetryGetServerList())
  }

  private ask(textId: string, titleId: string, sureCallBack: () => void, cancelCallBack: () => void) {
    const [content, title] = [textId, titleId].map(id => LOCAL.getText(id)) as [string, string]
    // Without an answer the login would stand still.
    CONFIRM.insist({ content, title, delegate: this, sureCallBack, cancelCallBack })
  }

  GotoConnect(): void {
    this.step('GameServerConnect')
    if (NET.IsConnected) NET.OnExitGame()
    if (GLOBAL.game_ip) NET.connect(GLOBAL.game_ip)
  }

  // ── for the whole login ──

  getErrCodeStr(): string {
    return this.errCode && `(${this.errCode})`
  }

  protected tell(textId: string) {
    send(Names.MVC_SET_LOADING_TEXT, this.getErrCodeStr() + LOCAL.getText(textId))
  }

  protected fail(code: string, message: string) {
    this.errCode = code
    this.errCodeMsg = `${code},${message}`
  }

  protected step(name: string) {
    service('analytics').PostActionWithTime(name, 3)
  }

  protected again(seconds: number, event: string, step: () => void) {
    this.delays.set('again', seconds, () => {
      this.step(event)
      step()
    })
  }

  /** Starts a new attempt. Returns a guard that drops callbacks once a newer attempt has begun. */
  protected begin() {
    const turn = ++this.turn
    this.delays.clear('again')
    return <Answer>(step: (answer: Answer) => void) =>
      (answer: Answer) => {
        if (turn === this.turn) step(answer)
      }
  }
}
