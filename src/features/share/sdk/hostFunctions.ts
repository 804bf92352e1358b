import type { GameDefine } from '@/core/const'
import { X } from '@/framework/errors'

export interface ShareData {
  title: string
  imageUrl: string
  query: string
}

export interface ShareRequest extends ShareData {
  imageUrlId: string
  sharePoint: number
  /** `mayBeFake` asks for the fake-share check. */
  success(mayBeFake?: boolean): void
  fail(code: GameDefine.IShareErrorCode): void
}

export interface VideoRequest {
  adid: string
  /** Seconds until the hint shows, or `NO_HINT`. */
  popTime: number
  /** `download`: the player left the game and came back while the video was open. */
  success(download?: boolean): void
  fail(code: GameDefine.IShareErrorCode, download?: boolean): void
}

export interface AdCheck {
  adid: string
  complete(has: boolean): void
}

export interface GetRequest {
  url: string
  success(reply: any): void
  fail(): void
}

export interface AnalyticsEvent {
  name: string
  params?: Record<string, any>
}

/** All that the share service needs of the game and the platform. */
export interface HostCalls {
  canUseShareSDK(): boolean
  canWatchAd(): boolean
  canShare(): boolean
  call_md5(text: string): string
  call_doGet(request: GetRequest): void
  /** Loads a video that is not ready, and always answers. */
  call_checkHasAd(request: AdCheck): void
  call_syncSaveLocalStorage(key: string, value: string): boolean | undefined
  call_syncLoadLocalStorage(key: string): string | undefined
  call_shareAppMsg(request: ShareRequest): void
  call_watchAdMob(request: VideoRequest): void
  call_BI(event: AnalyticsEvent): void
  call_LangFunc(textId: string): string
}

const missing = (registration: string): undefined => void X.error(`${registration} 未实现`)

/** What each call does until the host has registered it. No callback is ever called. */
const UNREGISTERED: HostCalls = {
  canUseShareSDK: () => false,
  canWatchAd: () => false,
  canShare: () => false,
  call_md5: () => missing('registerFunc_doMD5') ?? '',
  call_doGet: () => missing('registerFunc_doGet'),
  call_checkHasAd: () => missing('registerFunc_checkHasAd'),
  call_syncSaveLocalStorage: () => missing('registerFunc_syncSaveLocalStorage'),
  call_syncLoadLocalStorage: () => missing('registerFunc_syncLoadLocalStorage'),
  call_shareAppMsg: () => missing('registerFunc_doShare'),
  call_watchAdMob: () => missing('registerFunc_doWatchAdMob'),
  call_BI: () => missing('registerFunc_doBI'),
  call_LangFunc(textId) {
    X.log('分享sdk初始化未成功')
    return textId
  },
}

const slots = { ...UNREGISTERED }

/** Keeps one host function for each call. Registering again replaces it; an empty argument changes nothing. */
export const LumShareRegisterFunc = {
  register<Name extends keyof HostCalls>(name: Name, call?: HostCalls[Name] | null): void {
    if (call) slots[name] = call
  },
}

/** The adapter that answers with the functions that are registered at the time of each call. */
export const LumSharePlatformTarget = {
  getAPIs(): HostCalls {
    const forward = (name: keyof HostCalls) => [
      name,
      (...values: unknown[]) => Reflect.apply(slots[name], undefined, values),
    ]
    return Object.fromEntries((Object.keys(slots) as (keyof HostCalls)[]).map(forward))
  },
}

/** The service's only road to its host. */
export const LumShareCommon = LumSharePlatformTarget.getAPIs()
