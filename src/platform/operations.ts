import type { RequestId } from '@/net/ids'
import type { PlatformNativeGame } from './native/PlatformNativeGame'

type Native = ReturnType<typeof PlatformNativeGame.getAPIs>
type Answered<Result> = { success(result: Result): void; fail?(error: unknown): void }

/** What only other editions do. Here each of these is noted and returns nothing. */
interface Missing {
  /** The request that brings the platform's profile to the server. */
  submitPlatformRequestId(): RequestId | undefined
  disableGetUserInfoApi(): boolean | undefined
  setSwitchs(switches: Record<string, unknown>): void
  canMigrateAccount(): boolean | undefined
  /** True for an amount that this player may not pay. */
  checkChargeVerification(priceTier: number): boolean | undefined
  checkExchangeIdForbidden(offerId: number | string): boolean | undefined
  clearCacheFiles(): void
  onFirstLogin(isRegister: unknown): void
  createGameClubButton(options: object): any
  getGameRecorderManager(): any
  requestMidasPayment(payment: object): void
  authorize(options: Answered<unknown> & { scope: string }): void
  openSetting(options: Answered<{ authSetting: Record<string, boolean> }>): void
  getSetting(options: Answered<{ authSetting: Record<string, boolean> }>): void
  saveVideoToPhotosAlbum(options: object): void
  canShareDyMessage(): boolean | undefined
}

interface System {
  getMobilePlatform(): string
  isAndroid(): boolean
  isIos(): boolean
}

export type Operations = Native & Missing & System

/** What an edition tells of itself. What it leaves out counts as false. */
export interface Properties extends Omit<ReturnType<typeof PlatformNativeGame.getProperties>, 'platformSID'> {
  /** The edition's name, by which servers and tables know it. */
  platformSID: string
  /** Frames a second of the loading screen. */
  fps?: number
  /** The second half of the usual channel. */
  platformNormalChannel?: string
  /** The folder for the game's own files. */
  userDataPath?: string
  enableCustomLoginPopup?: boolean
  enableCheckUserAutherBeforeGetUserInfo?: boolean
  enabledUseOpenSetting?: boolean
  enabledCreateGameClubButton?: boolean
  /** The edition has no other account that could be bound. */
  disableBindAccountButton?: boolean
  enabledUseRecordShare?: boolean
  needSendUserInfoToServer?: boolean
}

export const OPERATIONS = [
  'submitPlatformRequestId',
  'disableGetUserInfoApi',
  'canPay',
  'canShare',
  'canRewardVideoAd',
  'canBindAccount',
  'canShowMiniProTip',
  'canUseClipboard',
  'canChangeLaunguage',
  'needUserAuthor',
  'getMobilePlatform',
  'isAndroid',
  'isIos',
  'getDownloader',
  'initPlatformAPIs',
  'initServerAddress',
  'getShowVersion',
  'setServerListParam',
  'saveServerToken',
  'updateServerToken',
  'chooseRoleLogin',
  'setLoginParam',
  'setSwitchs',
  'replaceMoneyUnit',
  'convertMoneyValue',
  'canMigrateAccount',
  'checkChargeVerification',
  'clearCacheFiles',
  'onShow',
  'onHide',
  'onMemoryWarning',
  'onShareAppMessage',
  'onFirstLogin',
  'checkSession',
  'login',
  'getUserInfo',
  'setUserCloudStorage',
  'bindUserAccount',
  'isAccountBound',
  'canShowLine',
  'canShowTwitter',
  'isPad',
  'getCurrentCountry',
  'vibrateShort',
  'vibrateLong',
  'showModal',
  'createUserInfoButton',
  'showLoading',
  'hideLoading',
  'createGameClubButton',
  'shareAppMessage',
  'updateShareMenu',
  'showShareMenu',
  'getShareInfo',
  'createRewardedVideoAd',
  'saveImageToPhotosAlbum',
  'downloadFile',
  'getStorageInfoSync',
  'clearStorageSync',
  'getStorageSync',
  'setStorageSync',
  'removeStorageSync',
  'getFileSystemManager',
  'getDynResName',
  'switchCDN',
  'getHeadFileNames',
  'sendDataToPlatform',
  'sendDataToServer',
  'getPayPriceShow',
  'checkExchangeIdForbidden',
  'getPlatformPropByKey',
  'setPreferredFramesPerSecond',
  'getSystemInfoSync',
  'getLaunchOptionsSync',
  'openCustomerServiceConversation',
  'navigateToMiniProgram',
  'exitMiniProgram',
  'triggerGC',
  'setClipboardData',
  'request',
  'getUpdateManager',
  'getOpenDataContext',
  'getNetworkType',
  'onNetworkStatusChange',
  'canFixDynVersion',
  'fixDynVersion',
  'checkChatServerUrl',
  'openSetting',
  'requestMidasPayment',
  'getGameRecorderManager',
  'authorize',
  'getSetting',
  'saveVideoToPhotosAlbum',
  'canShareDyMessage',
] as const satisfies readonly (keyof Operations)[]

export type OperationName = (typeof OPERATIONS)[number]
