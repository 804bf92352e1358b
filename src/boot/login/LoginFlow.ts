import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GLOBAL } from '@/data'
import { assets } from '@/engine'
import { ErrorReport } from '@/framework/reports'
import { service } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'
import { RestartGame } from '../reset/RestartGame'
import { changesServer, developerChooses, loginParams } from './loginParams'
import { OFFER_RESTART, pauseBefore, ServerSearch } from './ServerSearch'

const { Names, send } = MvcMsgs

/** Seconds. */
const PREPARE_DIALOG = 2
const FIRST_WAITING_TEXT = 6
const NEXT_WAITING_TEXT = 3
const SLOW_LOGIN = 12
const LOST_LOGIN = 40

const WAITING_TEXTS = ['100420', '100421', '100422', '100423']

/**
 * Runs the login: the platform identifies the player, the server list names the server, and each new connection starts
 * with a login request. It lives on the persistent canvas, since a reconnect logs in again during the game.
 */
export class LoginFlow extends ServerSearch {
  static Instance: LoginFlow | null = null

  textIndex = 0
  private refusals = 0

  override cpnLoad(): void {
    LoginFlow.Instance = this
  }

  override cpnStart(): void {
    if (GLOBAL.LoginMode === 1) this.gotoLogin()
  }

  override cpnDestroy(): void {
    super.cpnDestroy()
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
    else this.logInAgain()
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
    if (data) {
      this.offerRestartLater()
      this.watchPlatform()
    } else this.delays.clear('restart', 'mute')
    return true
  }

  /** The server refused the login: everything begins anew. */
  refused(): void {
    this.delays.set('again', pauseBefore(this.refusals++), () => send(Names.GOTO_CONNECT))
  }

  // ── the login ──

  /** Abandons the present attempt, when the player doesn't want to wait for it any longer. */
  startOver(): void {
    this.delays.clearAll()
    this.gotoLogin()
  }

  gotoLogin(): void {
    this.delays.set('text', FIRST_WAITING_TEXT, () => this.slowLoadingText())
    // The dialog that tells of a lost line can't fetch its pictures over it.
    this.delays.set('dialog', PREPARE_DIALOG, () => assets.prefetchPictures(['kit/frame']))
    this.offerRestartLater()
    if (this.openDeveloperLogin()) return
    if (!changesServer()) return this.doPFLogin()
    GLOBAL.game_ip = GLOBAL.changeServerIp
    this.serverId = GLOBAL.changeServerId
    LOCAL.whenLoaded(() => this.GotoConnect())
  }

  /** During the game nobody can ask for a new attempt, so a platform that never answers is asked again. */
  private logInAgain() {
    this.doPFLogin()
    this.delays.set('lost', LOST_LOGIN, () => this.logInAgain())
  }

  private openDeveloperLogin(): boolean {
    if (!developerChooses()) return false
    GLOBAL.ShowServers = true
    LocalStorageUtils.set('OpenServerList', '0')
    service('developerLogin').open(this)
    return true
  }

  /** Platform codes are single-use, so a fresh one is fetched for the game server. */
  StartLogin(): void {
    this.tell('100427')
    this.step('PFLogin')
    const inTurn = this.begin()
    this.delays.set('lost', LOST_LOGIN, () => this.GotoConnect())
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

  // ── while the player waits ──

  slowLoadingText(): void {
    this.tell(WAITING_TEXTS[this.textIndex]!)
    this.textIndex = (this.textIndex + 1) % WAITING_TEXTS.length
    this.delays.set('text', NEXT_WAITING_TEXT, () => this.slowLoadingText())
  }

  /** Once for each login: whoever closes the panel has seen it. */
  private offerRestartLater() {
    this.delays.set('restart', OFFER_RESTART, () => this.offerRestart() || this.offerRestartLater())
  }

  /** False without texts, and under an open question, which is what the player is waiting on. */
  protected override offerRestart(): boolean {
    const isClear = LOCAL.IsLoaded && !UI.getUIByUIData('ConfirmPanel')
    if (isClear) RestartGame.ShowView(this)
    return isClear
  }
}
