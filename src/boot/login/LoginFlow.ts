import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { GLOBAL } from '@/data'
import { FWSComponent } from '@/display/component'
import type { HttpAnswer } from '@/engine'
import { WebClient } from '@/framework/http'
import { ErrorReport } from '@/framework/reports'
import { findService, service } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { CONFIRM, UI } from '@/ui'
import { RestartGame } from '../reset/RestartGame'
import { Delays } from './Delays'
import { changesServer, loginParams } from './loginParams'
import { listAddress, listParams, maintenanceIn, type ServerList } from './serverList'

const { Names, send } = MvcMsgs
const { TimerDataKey } = ErrorReport

/** Seconds. */
const FIRST_WAITING_TEXT = 6
const NEXT_WAITING_TEXT = 3
const OFFER_RESTART = 20
const SLOW_LOGIN = 12
const LOST_LOGIN = 40
const LONGEST_PAUSE = 30
/** Failed server lists until the player is asked. */
const TRIES = 5

const WAITING_TEXTS = ['100420', '100421', '100422', '100423']

/**
 * Logs in: the platform says who plays, the server list on which server, and every new connection begins with a login.
 * It stands on the canvas that outlives all scenes, since lost connections log in anew during the game.
 */
export class LoginFlow extends FWSComponent {
  static Instance: LoginFlow | null = null

  /** Of the last failure: the player sees it before later texts, and can tell it to others. */
  errCode = ''
  errCodeMsg = ''
  textIndex = 0
  serverId = 1
  /** Server lists that failed since the last good one. */
  tryTimes = 0
  serverInfoToken: string | undefined
  private refusals = 0
  /** Counts the logins that were begun: answers to an earlier one come too late. */
  private turn = 0
  private readonly delays = new Delays<'text' | 'restart' | 'slow' | 'lost' | 'again'>()

  override cpnLoad(): void {
    LoginFlow.Instance = this
  }

  override cpnStart(): void {
    if (GLOBAL.LoginMode === 1) this.gotoLogin()
  }

  override cpnDestroy(): void {
    this.turn++
    this.delays.clearAll()
    if (LoginFlow.Instance === this) LoginFlow.Instance = null
  }

  // ── messages ──

  onFMessage_RESOURCE_LOAD_COMPLETE(message: MvcMsgs.Message<'RESOURCE_LOAD_COMPLETE'>): boolean {
    message.data = true
    this.tell('100419')
    if (GLOBAL.LoginMode !== 1) this.gotoLogin()
    return true
  }

  onFMessage_GOTO_CONNECT(): boolean {
    this.fail('401', '正在连接中')
    if (GLOBAL.ShowServers) this.GotoConnect()
    else this.doPFLogin()
    return true
  }

  onFMessage_START_LOGIN(): boolean {
    this.StartLogin()
    return true
  }

  onFMessage_LOGIN_RETURN(): boolean {
    this.refusals = 0
    this.delays.clearAll()
    return true
  }

  onFMessage_MVC_SHOW_LOADING_PROGRESS({ data }: MvcMsgs.Message<'MVC_SHOW_LOADING_PROGRESS'>): boolean {
    if (data) this.offerRestart()
    else this.delays.clear('restart')
    return true
  }

  /** The server knows the player and doesn't let him in: another try, after a pause that grows. */
  refused(): void {
    this.delays.clear('slow', 'lost')
    const pause = Math.min(2 ** this.refusals++, LONGEST_PAUSE)
    this.delays.set('again', pause, () => send(Names.GOTO_CONNECT))
  }

  // ── who plays ──

  gotoLogin(): void {
    this.delays.set('text', FIRST_WAITING_TEXT, () => this.slowLoadingText())
    this.offerRestart()
    if (this.openDeveloperLogin()) return
    if (!changesServer()) return this.doPFLogin()
    GLOBAL.game_ip = GLOBAL.changeServerIp
    this.serverId = GLOBAL.changeServerId
    this.GotoConnect()
  }

  private openDeveloperLogin(): boolean {
    const login = findService('developerLogin')
    const isAsked = LocalStorageUtils.get('OpenServerList') === '2'
    if (!login || !(isAsked || (GLOBAL.ShowServers && !GLOBAL.OnlineServer))) return false
    GLOBAL.ShowServers = true
    LocalStorageUtils.set('OpenServerList', '0')
    login.open()
    return true
  }

  /** The first of two logins with the platform: the server list wants to know who asks. */
  doPFLogin(): void {
    this.step('PFLogin')
    const inTurn = this.begin()
    PlatformCommon.login({
      step: 1,
      success: inTurn(({ code }) => {
        this.step('PFLoginRet')
        GLOBAL.token = code
        this.GetServerList()
        send(Names.UPDATE_PROGRESS, 0.94)
        this.tell('100424')
      }),
      fail: inTurn(() => this.again(2, 'PFLoginFail', () => this.doPFLogin())),
    })
    GLOBAL.changeServerId = -1
    GLOBAL.changeServerIp = ''
  }

  // ── where he plays ──

  GetServerList(): void {
    const inTurn = this.begin()
    this.step('GetServerList')
    WebClient.get(
      listAddress(),
      listParams(),
      inTurn(answer => {
        try {
          this.takeServerList(answer)
        } catch (error) {
          this.listFailed('305', `client error,${error}`)
        }
      }),
    )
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
    else if (status === 3) {
      this.fail('303', '(status 3) token fail')
      PlatformCommon.updateServerToken(() => this.doPFLogin(), this)
    } else this.listFailed('304', `(status ${list.status}) server error`)
  }

  private useServer(list: ServerList) {
    const { url = '', serverInfoToken = '', serverId, rolelist } = list
    send(Names.UPDATE_PROGRESS, 0.98)
    this.step('GetServerListRet')
    GLOBAL.game_ip = url
    this.serverInfoToken = serverInfoToken
    PlatformCommon.saveServerToken(serverInfoToken, list)
    if (serverId != null) this.serverId = Number(serverId)
    this.tryTimes = 0
    if (rolelist?.length) PlatformCommon.chooseRoleLogin(() => this.GotoConnect())
    else this.GotoConnect()
  }

  /** True while the servers are closed for maintenance. */
  tryServerStopFromServerList(list: ServerList): boolean {
    const closed = maintenanceIn(list)
    if (!closed) return false
    const [start, end] = [closed.start, closed.end].map(GameTools.GetTimeShow) as [string, string]
    const text = LOCAL.getText('system_131847', start, end)
    CONFIRM.ShowView(text, LOCAL.getText('system_131845'), this, leave)
    return true
  }

  private tellStopped() {
    this.fail('301', '(status 1) server stopped')
    CONFIRM.ShowView(LOCAL.getText('100425'), LOCAL.getText('101041'), this, leave, leave)
  }

  private listFailed(code: string, message: string) {
    this.fail(code, message)
    ErrorReport.saveTimerData(TimerDataKey.serverList, this.errCodeMsg)
    this.RetryGetServerList()
  }

  /** Some tries of its own, then the player is asked for each further round. */
  RetryGetServerList(): void {
    if (this.tryTimes < TRIES) {
      this.tryTimes++
      return this.delays.set('again', 1, () => this.doPFLogin())
    }
    const again = () => {
      this.tryTimes = 0
      this.RetryGetServerList()
    }
    CONFIRM.ShowForceConfirm(LOCAL.getText('100001'), LOCAL.getText('100426'), this, again)
  }

  // ── the game server ──

  GotoConnect(): void {
    this.step('GameServerConnect')
    if (NET.IsConnected) NET.OnExitGame()
    if (GLOBAL.game_ip) NET.connect(GLOBAL.game_ip)
  }

  /** The platform's codes last for one use: the game server gets a fresh one. */
  StartLogin(): void {
    this.tell('100427')
    this.step('PFLogin')
    const inTurn = this.begin()
    PlatformCommon.login({
      step: 2,
      success: inTurn(({ code }) => {
        GLOBAL.token = code
        this.doStartLogin()
      }),
      fail: inTurn(() => this.again(1, 'PFLoginFail', () => this.StartLogin())),
    })
  }

  doStartLogin(): void {
    // The next connection begins with a login of its own.
    if (!NET.IsConnected) return
    send(Names.UPDATE_PROGRESS, 1)
    ErrorReport.beginTimer('login')
    NET.send(RequestId.LOGIN, loginParams(this))
    this.delays.set('lost', LOST_LOGIN, () => this.GotoConnect())
    this.delays.set('slow', SLOW_LOGIN, () => this.loginSlowHint())
    this.step('GameServerLogin')
  }

  loginSlowHint(): void {
    this.fail('400', 'loginSlowHint')
    service('analytics').PostAction('LoginSlow')
  }

  // ── what the player sees ──

  slowLoadingText(): void {
    this.tell(WAITING_TEXTS[this.textIndex]!)
    this.textIndex = (this.textIndex + 1) % WAITING_TEXTS.length
    this.delays.set('text', NEXT_WAITING_TEXT, () => this.slowLoadingText())
  }

  getErrCodeStr(): string {
    return this.errCode && `(${this.errCode})`
  }

  private tell(textId: string) {
    send(Names.MVC_SET_LOADING_TEXT, this.getErrCodeStr() + LOCAL.getText(textId))
  }

  /** Not over a question: that is what he waits for. */
  private offerRestart() {
    this.delays.set('restart', OFFER_RESTART, () => {
      if (UI.getUIByUIData('ConfirmPanel')) this.offerRestart()
      else RestartGame.ShowView()
    })
  }

  private fail(code: string, message: string) {
    this.errCode = code
    this.errCodeMsg = `${code},${message}`
  }

  private step(name: string) {
    service('analytics').PostActionWithTime(name, 3)
  }

  private again(seconds: number, event: string, step: () => void) {
    this.delays.set('again', seconds, () => {
      this.step(event)
      step()
    })
  }

  /** Ends all waiting for earlier answers; those of this login pass through the returned gate. */
  private begin() {
    const turn = ++this.turn
    this.delays.clear('again')
    return <Answer>(step: (answer: Answer) => void) =>
      (answer: Answer) => {
        if (turn === this.turn) step(answer)
      }
  }
}

const leave = () => PlatformCommon.exitMiniProgram({})
