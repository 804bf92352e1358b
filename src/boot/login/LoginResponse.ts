import type { LoginReply } from '#/protocol'
import { MvcMsgs, SubPackMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA, GLOBAL } from '@/data'
import { ErrorInfo, ErrorUtils } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { ErrorReport } from '@/framework/reports'
import { service, serviceInUse } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { fetchAll, handleAny, NET, type Reply, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { LoadManager, UI } from '@/ui'
import { PROCE } from '../modes'
import { LoginFlow } from './LoginFlow'

const { TimerDataKey } = ErrorReport
const FINGER_GUIDE = 'ko_prefab/ui/TaskGuide'

declare module '@/framework/events' {
  interface EventValues {
    /** The whole store has been filled anew during the game, and what belongs to it has been fetched. */
    StoreRenewed: []
  }
}

/**
 * Handles each login reply. The first one opens the island once the game has loaded; those after a reconnect only
 * refresh the player's state.
 */
export class LoginResponse extends FMessageConnectionAbstract {
  private static current: LoginResponse | undefined
  private firstLogined = false
  private resLoaded = false
  /** A successful reply, kept until the game has loaded. */
  private loginData: LoginReply | null = null

  static {
    handleAny(RequestId.LOGIN, reply => LoginResponse.current?.Handler(reply))
  }

  /** Creates a fresh instance for each start of the Login scene; an instance opens the island only once. */
  static begin(): void {
    this.current?.disconnect()
    const response = new LoginResponse()
    this.current = response
    response.connect()
  }

  Handler({ status, data, text }: Reply<LoginReply>): void {
    if (status !== 0) return this.refuse(status)
    if (!data) return ErrorReport.saveTimerData(TimerDataKey.loginNull, `${text.length}`)
    MvcMsgs.send(MvcMsgs.Names.LOGIN_RETURN)
    service('analytics').PostActionWithTime('GameServerLoginRet', 3)
    DATA.UpdateServerTime(data.serverTime)
    NET.startHeartbeat()
    if (GLOBAL.LoginMode === 1 && !this.resLoaded) this.loginData = data
    else this.loginDeal(data)
  }

  onFMessage_RESOURCE_LOAD_COMPLETE(): boolean {
    this.resLoaded = true
    const player = this.loginData
    this.loginData = null
    if (player) this.loginDeal(player)
    return true
  }

  /** Fills the store from the login reply and enters the game. */
  loginDeal(player: LoginReply): void {
    try {
      this.fillStore(player)
      const isRenewal = this.firstLogined
      if (!isRenewal) this.enterGame(player)
      this.tellAll()
      fetchAll(() => isRenewal && renewViews())
    } catch (error) {
      ErrorReport.saveTimerData(TimerDataKey.loginError, String(error))
      ErrorUtils.errorMessage(new ErrorInfo({ funcName: 'LoginResponse', errMsgInfo: error }))
    }
  }

  private refuse(status: number) {
    MvcMsgs.send(MvcMsgs.Names.MVC_SET_LOADING_TEXT, status + LOCAL.getText('100036'))
    service('analytics').PostExtraAction('GameServerLoginErr', { errCode: status })
    ErrorReport.saveTimerData(TimerDataKey.loginFail, `服务返回status=${status}`)
    LoginFlow.Instance?.refused()
  }

  private fillStore(player: LoginReply) {
    const { UserData } = DATA
    UserData.UpdateData(player)
    const chat = { name: 'initChat', args: [] }
    SubPackMsgs.send(SubPackMsgs.Names.SUBPACK_NEW_CHAT_WXINTERFACE_CALL, chat)
    service('tutorial').initCurGuideStep(player.guide_info)
    service('share').lum_doShareSDkInit()
    const { StrUid, OpenId, ServerId } = UserData
    const { UnionId } = service('launch')
    service('analytics').BIupdate(StrUid, OpenId, GLOBAL.Game_Version, String(ServerId), UnionId)
    LocalStorageUtils.set('lastLoginUid', StrUid, false)
    LocalStorageUtils.set('lastLoginSid', String(ServerId), false)
  }

  private enterGame({ isRegister }: LoginReply) {
    this.firstLogined = true
    if (isRegister !== undefined) PlatformCommon.onFirstLogin(isRegister)
    service('launch').wxOnShow()
    UI.CloseUI('RestartGame')
    addFingerGuide()
    PROCE.Run(PROCE.Home)
    service('changeServer').PostChangeServerData()
  }

  private tellAll() {
    MvcMsgs.send(MvcMsgs.Names.LOGIN_SUCCESS)
    DATA.UserData.UserDevicePushTokenSync()
    NET.send(RequestId.LOGIN_OVER, {})
    ErrorReport.endTimer('login')
  }
}

/** Everything on the screen may show the state from before the connection was lost. */
function renewViews() {
  serviceInUse('ui')?.renewPanels()
  EVENT.emit('StoreRenewed')
}

/** The finger that shows the player where to tap stands above all scenes. */
function addFingerGuide() {
  const canvas = () => serviceInUse('ui')?.node
  const isMissing = () => canvas()?.find('TaskGuide') === null
  if (!isMissing()) return
  LoadManager.loadPrefab(FINGER_GUIDE, (_, prefab) => {
    if (prefab && isMissing()) canvas()!.addChild(prefab.instantiate())
  })
}
