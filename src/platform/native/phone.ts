import { device, screen, setTimer } from '@/engine'
import { LocalStorageUtils } from '@/framework/storage'
import { AppNativeCall, AppPlatForm } from './bridge'

/** Milliseconds to wait for the app to quit before restarting instead. */
const PATIENCE = 500

/** Height to width; anything broader is a tablet. */
const PAD = 1.6

/** The device and the app on it. */
export const phone = {
  isPad: (): boolean => screen.frame.height / screen.frame.width <= PAD,
  getSystemInfoSync: (): SystemInfo => ({ platform: AppPlatForm.isIos ? 'ios' : 'android' }),
  getCurrentCountry: () => AppNativeCall.call_NatvieGetCurrentCountry(),
  /** The app offers no vibration. */
  vibrateShort: (_options?: object): void => {},
  vibrateLong: (_options?: object): void => {},

  /** Calls back whenever the app returns to the foreground. */
  onShow: (callback: (shown?: undefined) => void) => AppNativeCall.call_onShow(callback),
  onHide: (callback: (hidden?: undefined) => void) => AppNativeCall.call_onHide(callback),

  /** Leaves the game. A page that can't close itself starts it anew. */
  exitMiniProgram(_options?: object): void {
    device().quit()
    setTimer(() => device().restart(), PATIENCE)
  },

  getStorageSync: (key: string): any => LocalStorageUtils.get(key),
  setStorageSync: (key: string, value: unknown) => LocalStorageUtils.set(key, value),
  removeStorageSync: (key: string) => LocalStorageUtils.del(key),
  getStorageInfoSync: () => ({ currentSize: 0, limitSize: 0 }),

  canUseClipboard: () => true,
  setClipboardData({ data, success }: { data?: string; success?: () => void }): void {
    if (!data) return
    AppNativeCall.call_copyTopasteboard(data)
    success?.()
  },
}

export interface SystemInfo {
  platform: string
  system?: string
  model?: string
  version?: string
  benchmarkLevel?: string | number
}
