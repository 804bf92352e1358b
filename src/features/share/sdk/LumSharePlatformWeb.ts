/*
 * Answers the share service's host calls from device storage, the HTTP helper and the log, with no
 * platform SDK behind them.
 */
import { md5Hex } from '@/core/md5'
import { device } from '@/engine'
import { X } from '@/framework/errors'
import { getJson } from './getJson'
import type { HostCalls } from './hostFunctions'

/** An adapter for running the service without a game: every share and every video succeeds at once. */
export const LumSharePlatformWeb = {
  getAPIs: (): HostCalls => ({
    canUseShareSDK: () => true,
    canWatchAd: () => true,
    canShare: () => true,
    call_md5: md5Hex,
    call_doGet: getJson,
    // Answers before the call returns; AdQueue allows this because it sets its loading flag first.
    call_checkHasAd: ({ complete }) => complete(true),
    call_syncSaveLocalStorage(key, value) {
      try {
        device().storage.set(key, value)
        return true
      } catch {
        return false
      }
    },
    call_syncLoadLocalStorage: key => device().storage.get(key) ?? '',
    // Without `mayBeFake`, the service skips its fake-share check and counts the share.
    call_shareAppMsg: ({ success }) => success(),
    call_watchAdMob: ({ success }) => success(),
    call_BI: ({ name }) => X.log('call_BI', name),
    call_LangFunc(textId) {
      X.log('call_LangFunc', textId)
      return textId
    },
  }),
}
