import type { LaunchOptions } from '../native/launch'
import type { SystemInfo } from '../native/phone'
import type { RewardedVideoAd } from '../RewardedVideoAd'

declare global {
  /** The object through which the mini-game platform offers its services. */
  var wx: MiniRuntime | undefined
  /** The runtime of the second platform that runs this edition. */
  var smartGame: (Partial<MiniRuntime> & { exit?(options?: object): void }) | undefined
}

export interface PlatformError {
  errMsg?: string
  errCode?: number
}

/** How the platform answers a call: with `success` or `fail`, and then `complete`. */
export interface Answered<Result = object> {
  success?(result: Result): void
  fail?(error: PlatformError): void
  complete?(): void
}

export interface PlatformRequest extends Answered<{ statusCode: number; data: any }> {
  url: string
  method?: 'GET' | 'POST'
  /** A record travels as a form, or with GET as the query. */
  data?: string | Record<string, unknown>
  header?: Record<string, string>
  /** The reply is parsed unless this is "text". */
  dataType?: 'json' | 'text'
}

export interface Payment extends Answered {
  mode: string
  env: number
  offerId: string
  currencyType: string
  platform: string
  zoneId: string
  /** Coins of the platform's own currency. */
  buyQuantity: number
}

export interface ShareMessage extends Answered {
  title?: string
  imageUrl?: string
  imageUrlId?: string
  query?: string
  extra?: { videoPath: string | null }
}

export interface DeviceInfo extends Required<SystemInfo> {
  SDKVersion: string
  windowHeight: number
}

export interface NetworkState {
  networkType: string
  isConnected?: boolean
  errMsg?: string
}

/** A button's place in the window's units, from its upper left corner. */
export interface ButtonPlace {
  left: number
  top: number
  width: number
  height: number
}

/** A button that the platform draws itself, above the game. */
export interface PlatformButton {
  show(): void
  hide(): void
  destroy(): void
  onTap(listener: (answer: { errMsg: string; userInfo?: PlatformProfile }) => void): void
}

export interface PlatformProfile {
  nickName?: string
  avatarUrl?: string
  gender?: number
  province?: string
  city?: string
  country?: string
  language?: string
}

/** Each operation answers at once, and throws when it fails. */
export interface FileSystem {
  exists(path: string): boolean
  /** The names in a folder. */
  list(folder: string): string[]
  /** `size` is in bytes. */
  describe(path: string): { size: number; isFolder: boolean }
  read(path: string): string
  write(path: string, text: string): void
  createFolder(folder: string): void
  removeFile(path: string): void
  /** The folder must be empty. */
  removeFolder(folder: string): void
}

export interface Recorder {
  start(options: { duration: number }): void
  stop(): void
  onStart(listener: () => void): void
  onStop(listener: (event: { videoPath: string }) => void): void
  onPause(listener: () => void): void
  onResume(listener: () => void): void
  onError(listener: (error: unknown) => void): void
}

/** What this edition's own code calls. The facade also hands on whatever else the platform's object has. */
export interface MiniRuntime {
  env?: { USER_DATA_PATH: string }
  /** Fetches the remote files of the package. */
  downloader?: { remoteRoot?: string }
  login(options: Answered<{ code?: string }>): void
  request(request: PlatformRequest): void
  requestMidasPayment?(payment: Payment): void
  createRewardedVideoAd(options: { adUnitId: string }): RewardedVideoAd

  shareAppMessage(message: ShareMessage): void
  onShareAppMessage(compose: () => ShareMessage): void
  showShareMenu(options?: object): void
  updateShareMenu(options: Answered & Record<string, unknown>): void
  navigateToMiniProgram?(options: Answered & Record<string, unknown>): void
  previewImage(options: Answered & { current: string; urls: string[] }): void

  getSetting(options: Answered<{ authSetting: Record<string, boolean> }>): void
  authorize(options: Answered & { scope: string }): void
  getUserInfo(options: Answered<{ userInfo: PlatformProfile }>): void
  createUserInfoButton(options: { type?: string; text?: string; style: ButtonPlace }): PlatformButton

  getStorageSync(key: string): any
  setStorageSync(key: string, value: unknown): void
  clearStorageSync(): void
  getStorage(options: Answered<{ data: any }> & { key: string }): void
  setStorage(options: Answered & { key: string; data: unknown }): void
  getFileSystemManager?(): FileSystem
  fetchPackage(options: Answered & { name: string }): void

  getSystemInfo(options: Answered<DeviceInfo>): void
  getSystemInfoSync(): DeviceInfo
  getLaunchOptionsSync(): LaunchOptions
  getNetworkType(options: Answered<NetworkState>): void
  onNetworkStatusChange(listener: (state: NetworkState) => void): void
  onError(listener: (error: { message: string }) => void): void
  showLoading(options: { title: string; mask: boolean }): void
  hideLoading(): void
}

export const platformObject = (): Partial<MiniRuntime> => globalThis.wx ?? globalThis.smartGame ?? {}
