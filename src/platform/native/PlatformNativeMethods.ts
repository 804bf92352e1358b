/*
 * Merges the groups of operations into one flat object, so a caller needn't know which group holds
 * an operation. Where two groups share a name the later one wins, and the no-ops are spread last.
 */
import type { Profile } from '#/protocol/profile'
import type { DownloadToFile } from '@/display/assets'
import { launch } from './launch'
import { login } from './login'
import { phone } from './phone'
import { services } from './services'

/**
 * Ignores its arguments, callbacks included: a `success` given to `getUserInfo` is never run, so
 * no step may wait for it.
 */
const nothing = (..._values: any[]): void => {}

/** No-op versions of operations that other editions have and the app doesn't need. */
const unneeded = {
  checkSession: nothing,
  getUserInfo: nothing as (options: { success(result: { userInfo: Profile }): void }) => void,
  setUserCloudStorage: nothing,
  onMemoryWarning: nothing as (callback: () => void) => void,
  onShareAppMessage: nothing,
  triggerGC: nothing,
  setPreferredFramesPerSecond: nothing,
  navigateToMiniProgram: nothing,
  getNetworkType: nothing,
  onNetworkStatusChange: nothing,
  request: nothing,
  downloadFile: nothing as (options: DownloadToFile) => void,
  updateShareMenu: nothing,
  showShareMenu: nothing,
  getShareInfo: nothing,
  saveImageToPhotosAlbum: nothing,
  showModal: nothing,
  showLoading: nothing,
  hideLoading: nothing,
  clearStorageSync: nothing,
  needUserAuthor: () => false,
  canShowLine: () => false,
  canShowTwitter: () => false,
  canShowMiniProTip: () => false,
  canChangeLaunguage: () => true,
  // Returns a button whose methods all do nothing, so callers can style, show and destroy it
  // without first testing for one.
  createUserInfoButton: (_options?: object) => ({
    style: {} as Record<string, any>,
    show: nothing,
    hide: nothing,
    destroy: nothing,
    onTap: nothing,
    offTap: nothing,
  }),
}

/** The operations of the app edition. */
export const PlatformNativeMethods = { ...launch, ...login, ...phone, ...services, ...unneeded }
