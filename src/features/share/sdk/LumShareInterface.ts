import type { GameDefine } from '@/core/const'
import { type HostCalls, LumShareRegisterFunc, type ShareData } from './hostFunctions'
import { LUMSHAREDATA } from './LumShareData'
import { type ActionResult, LumShareMg } from './LumShareMg'

export const LumShareSDkAppId: string = import.meta.env.VITE_SHARE_APP_ID ?? '1'

interface InitOptions {
  appId: string
  /** The client talks to the live servers. */
  targetRelease: boolean
  serverId: number
  uid: string
  /** The folder of the share pictures, ending with "/". */
  shareImgPath: string
  platform: string
  system: 'android' | 'ios' | ''
  /** Runs when the configuration has loaded, and never if it doesn't. */
  initFinishCB?(): void
}

interface UserInfo {
  userLevel: number
  userName: string
  userAvatarUrl: string
  userSex: number
  userRegTime: number
}

const manager = () => LumShareMg.getInstance()
const { register } = LumShareRegisterFunc
const setterOf =
  <Name extends keyof HostCalls>(name: Name) =>
  (call: HostCalls[Name]) =>
    register(name, call)

/** The share service as the game sees it. The service itself knows neither game nor platform: the host registers both. */
export const LumShareInterface = {
  LumShareSDKInit(options: InitOptions): void {
    LUMSHAREDATA.LumShareUserId = options.uid
    LUMSHAREDATA.LumShareUserServerId = options.serverId
    LUMSHAREDATA.LumShareAppId = options.appId
    LUMSHAREDATA.LumShareImgPath = options.shareImgPath
    LUMSHAREDATA.LumShareEnvRelease = options.targetRelease
    LUMSHAREDATA.LumSharePlatform = options.platform
    LUMSHAREDATA.LumShareSystem = options.system
    LUMSHAREDATA.lum_sdkDataInit(options.initFinishCB)
  },

  LumShareSDKUserInfoUpdate(user: UserInfo): void {
    LUMSHAREDATA.LumShareUserInfo = {
      LumShareUserLevel: user.userLevel,
      LumShareUserName: user.userName,
      LumShareUserAvatarUrl: user.userAvatarUrl,
      LumShareUserSex: user.userSex,
      LumShareUserRegTime: user.userRegTime,
    }
  },

  /** What a share point offers now, of what the caller can use. Answers once: at once, or when a video has loaded. */
  LumShareSDKGetShareType(
    point: number,
    canUse: GameDefine.ILumCanUseShareType | number,
    answer?: (type: GameDefine.ILumShareType) => void,
  ): void {
    manager().lum_shareGetShareType(Number(point), Number(canUse), type => answer?.(type))
  },

  /** Shares, or plays a video. A repeat within 5 s (a video: 10 s) of an unfinished one gets no callback. */
  LumShareSDKDoAction(
    point: number,
    kind: GameDefine.ILumShareType,
    custom: object | null,
    result: ActionResult,
  ): void {
    manager().lum_shareDoAction(Number(point), Number(kind), custom, result)
  },

  /** Title, picture and query for a share that the caller sends by itself. */
  LumShareSDKGetShareData(point: number, answer?: (data: ShareData) => void): void {
    const data = manager().lum_shareGetShareData(point)
    answer?.(data)
  },

  LumShareSDKGetOnShareMessage: (point: number) => manager().lum_shareGetOnshareMessage(point),
  LumCheckAllAd: () => manager().lum_checkAllAd(),
  lum_shareframeSync1000MS: (dt: number) => manager().lum_shareframeSync1000MS(dt),

  LumShareSDK_registFunc_canUseShareSDK: setterOf('canUseShareSDK'),
  LumShareSDK_registFunc_canShare: setterOf('canShare'),
  LumShareSDK_registFunc_canWatchAd: setterOf('canWatchAd'),
  LumShareSDK_registFunc_doMd5: setterOf('call_md5'),
  LumShareSDK_registFunc_doShare: setterOf('call_shareAppMsg'),
  LumShareSDK_registFunc_doWatchAdMob: setterOf('call_watchAdMob'),
  LumShareSDK_registFunc_doBI: setterOf('call_BI'),
  LumShareSDK_registFunc_doGet: setterOf('call_doGet'),
  LumShareSDK_registFunc_checkHasAd: setterOf('call_checkHasAd'),
  LumShareSDK_registerFunc_LangFunc: setterOf('call_LangFunc'),

  LumShareSDK_registFunc_loadLocalStorage: (load: (item: { itemKey: string }) => string) =>
    register('call_syncLoadLocalStorage', itemKey => load({ itemKey })),

  LumShareSDK_registFunc_saveLocalStorage: (
    save: (item: { itemKey: string; itemValue: string }) => boolean,
  ) => register('call_syncSaveLocalStorage', (itemKey, itemValue) => save({ itemKey, itemValue })),
}
