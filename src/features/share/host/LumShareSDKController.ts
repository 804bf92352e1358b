/*
 * Joins the share SDK to the game. It registers the functions through which the SDK reaches the
 * platform, the storage, the texts and the analytics, and passes shares and videos on to `Shares`
 * and `Videos`. Each login registers the functions and then starts the SDK. Once that start is
 * over, the player's details are sent, videos may be loaded ahead and `ShareServiceReady` goes
 * out.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { md5Hex } from '@/core/md5'
import { DATA, GLOBAL } from '@/data'
import { setTimer } from '@/engine'
import { X } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { BIManager, PlatformCommon } from '@/platform'
import { getJson } from '../sdk/getJson'
import type { AnalyticsEvent } from '../sdk/hostFunctions'
import { LumShareSDkAppId, LumShareInterface as sdk } from '../sdk/LumShareInterface'
import { Shares } from './Shares'
import { Videos } from './Videos'

/** From this level on the videos are loaded ahead, once the start is over. */
const PRELOAD_LEVEL = 3
const PRELOAD_DELAY_MS = 10_000

/** Connects the share service to the game and the platform. There is one for the whole run. */
export class LumShareSDKController extends FMessageConnectionAbstract {
  private static instance: LumShareSDKController | undefined
  private readonly shares = new Shares()
  private readonly videos = new Videos()

  static lum_getInstance(): LumShareSDKController {
    if (!this.instance) {
      this.instance = new LumShareSDKController()
      // Connecting belongs to the creation, so later logins reuse the connected instance and don't
      // connect it again.
      this.instance.connect()
    }
    return this.instance
  }

  /** After every login. */
  static lum_doShareSDkInit(): void {
    // Registration comes before the start, so that the SDK has its functions by the time it needs
    // them.
    this.lum_getInstance().rigisterSomeFunc()
    shareInit()
  }

  static lum_doUserInfoUpdate(): void {
    const { Level, RegTime, PlayerInfoData } = DATA.UserData
    const { playerInfo } = PlayerInfoData
    sdk.LumShareSDKUserInfoUpdate({
      userName: playerInfo.getDisplayName(),
      userLevel: Level,
      userSex: playerInfo.gender || 0,
      userRegTime: RegTime,
      userAvatarUrl: playerInfo.getDisplayAvatarUrl(),
    })
  }

  onFMessage_MVC_AppOnShow(): boolean {
    // `watch` clears this flag when a video begins and reports it with the result, so it tells
    // whether the player came back in between.
    this.videos.lum_video_download = true
    this.shares.onReturn()
    return true
  }

  onFMessage_MVC_AppOnHide(): boolean {
    X.log('LumShareSDKController MVC_AppOnHide')
    return true
  }

  private rigisterSomeFunc() {
    sdk.LumShareSDK_registFunc_canUseShareSDK(() => true)
    sdk.LumShareSDK_registFunc_canShare(() => PlatformCommon.canShare())
    sdk.LumShareSDK_registFunc_canWatchAd(() => PlatformCommon.canRewardVideoAd())
    sdk.LumShareSDK_registFunc_doMd5(md5Hex)
    sdk.LumShareSDK_registFunc_doGet(getJson)
    sdk.LumShareSDK_registFunc_loadLocalStorage(({ itemKey }) => DATA.UserData.getLocalData(itemKey, ''))
    sdk.LumShareSDK_registFunc_saveLocalStorage(({ itemKey, itemValue }) => {
      DATA.UserData.setLocalData(itemKey, itemValue)
      return true
    })
    // The arrow functions keep `this.videos` and `this.shares` as receivers; bare method
    // references would lose them.
    sdk.LumShareSDK_registFunc_checkHasAd(request => this.videos.checkHasAd(request))
    sdk.LumShareSDK_registFunc_doShare(request => this.shares.doShare(request))
    sdk.LumShareSDK_registFunc_doWatchAdMob(request => this.videos.watch(request))
    sdk.LumShareSDK_registFunc_doBI(doBI)
    sdk.LumShareSDK_registerFunc_LangFunc(textId => textId && LOCAL.getText(textId))
  }
}

function shareInit() {
  sdk.LumShareSDKInit({
    appId: LumShareSDkAppId,
    targetRelease: GLOBAL.OnlineServer === true,
    serverId: DATA.UserData.ServerId,
    uid: DATA.UserData.StrUid,
    shareImgPath: `${GLOBAL.ResourceUrl}/Image/`,
    platform: PlatformCommon.platformSID,
    system: PlatformCommon.isAndroid() ? 'android' : PlatformCommon.isIos() ? 'ios' : '',
    initFinishCB() {
      // A callback and not a finished message, so the message is made when the platform asks for
      // it.
      PlatformCommon.onShareAppMessage(() =>
        sdk.LumShareSDKGetOnShareMessage(GameDefine.LumSharePoint.SP_RightTopButton),
      )
      LumShareSDKController.lum_doUserInfoUpdate()
      // The level is read once, when the start is over. A player who reaches level 3 later gets no
      // loading ahead from here until the next start.
      if (DATA.UserData.Level >= PRELOAD_LEVEL) setTimer(sdk.LumCheckAllAd, PRELOAD_DELAY_MS)
      // Comes last, so views that ask again on this event do so after the player's details were
      // sent.
      EVENT.emit('ShareServiceReady')
    },
  })
}

/**
 * Events whose names begin with 'SeeVideo' keep all their parameters and gain the ad channel if
 * the platform has one. The others are posted as share data, with just three ids, where a missing
 * number becomes 0.
 */
function doBI({ name, params = {} }: AnalyticsEvent) {
  if (name.startsWith('SeeVideo')) {
    const channel = PlatformCommon.getPlatformPropByKey('AdChannel')
    BIManager.Instance.PostExtraAction(name, channel ? { ...params, channel } : params)
  } else
    BIManager.Instance.PostShareData(
      name,
      params.shareId || 0,
      params.shareLogId || '',
      params.shareGroupId || 0,
    )
}
