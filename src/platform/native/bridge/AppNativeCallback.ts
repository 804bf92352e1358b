/*
 * Takes the calls that the app makes into the game and passes their values to the callbacks stored
 * by `expectAnswer`. All of them share the `waiting` map, with one callback for each key. Handlers
 * that use `answer` leave the callback for further events, while those that use `answerOnce`
 * remove it. An answer that nobody waits for is dropped silently.
 */
import { GameTools } from '@/core/tools'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'

type Callback = (...values: any[]) => void

/** How a rewarded video ended. */
export enum LumSeeVideoResultStatus {
  /**
   * The only status that `AppNativeVideoAd` reports as a video watched to its end.
   */
  SeeVideoAd_Finish = 0,
  SeeVideoAd_Cannel = 1,
  SeeVideoAd_LoadFail = 2,
  SeeVideoAd_OtherFailed = 3,
}

/**
 * Any other text is looked up in vain and becomes `SeeVideoAd_OtherFailed`.
 */
const VIDEO_RESULTS: Record<string, LumSeeVideoResultStatus> = {
  Complete: LumSeeVideoResultStatus.SeeVideoAd_Finish,
  DoCancal: LumSeeVideoResultStatus.SeeVideoAd_Cannel,
  LoadVdFailed: LumSeeVideoResultStatus.SeeVideoAd_LoadFail,
}

const waiting = new Map<string, Callback>()

/** Stores a callback for the app's answer, replacing any that still waits for the same kind. */
export const expectAnswer = (key: string, callback: Callback) => void waiting.set(key, callback)

const answer = (key: string, ...values: unknown[]) => waiting.get(key)?.(...values)

function answerOnce(key: string, ...values: unknown[]) {
  const callback = waiting.get(key)
  // Removed before it runs: a callback that repeats its request stores a new one under this key,
  // which a later delete would take away.
  waiting.delete(key)
  callback?.(...values)
}

/** Logs only the callback's name, since its values are codes, receipts and orders. */
const note = (name: string) => X.log('AppNativeCallback', name)
const { JSON_PARSE } = GameTools

/** What the app calls, by name, when it has done what it was asked for, or by itself. */
export const AppNativeCallback = {
  js_lumOnShowCallback(): void {
    note('js_lumOnShowCallback')
    answer('call_onShow')
  },

  js_lumOnHideCallback(): void {
    note('js_lumOnHideCallback')
    answer('call_onHide')
  },

  js_lumGetDeviceId(_platform: string, code: string, accountKind: string): void {
    note('js_lumGetDeviceId')
    answerOnce('call_login', code, accountKind)
  },

  js_FreeVidewResultCallback(_platform: string, result: string): void {
    X.log('AppNativeCallback js_FreeVidewResultCallback', result)
    answerOnce('call_seeVideoAd', VIDEO_RESULTS[result] ?? LumSeeVideoResultStatus.SeeVideoAd_OtherFailed)
  },

  js_PayCallBack(text: string): void {
    note('js_PayCallBack')
    // If parsing gives null, `result` falls back to 0 and the payment fails with `errCode` "0".
    const { result = 0, errMsg = '' } = JSON_PARSE(text) ?? {}
    // `Number` accepts both 1 and "1".
    if (Number(result) === 1) answerOnce('call_NativePayment_success')
    else answerOnce('call_NativePayment_failed', { errCode: String(result), errMsg })
  },

  js_NativePaymentCallback(
    _platform: string,
    status: string,
    receipt: string,
    transId: string,
    exchangeId: string,
    sandbox: string,
    error: string,
  ): void {
    note('js_NativePaymentCallback')
    if (status !== 'success') return void answer('call_NativePayment_failed', JSON_PARSE(error))
    // Only the text "0" gives `sandbox` 0; any other value gives 1.
    answer('call_NativePayment_success', {
      receipt,
      transId,
      exchangeId: Number.parseInt(exchangeId, 10),
      sandbox: sandbox === '0' ? 0 : 1,
    })
  },

  js_wxLoginResultCallback(_platform: string, status: string, code: string, error: string): void {
    if (status === 'success') answer('call_bindUserAccount_success', { code })
    else answer('call_bindUserAccount_failed', JSON_PARSE(error))
  },

  /** An analytics event of the app's own. */
  js_nativeCallBI(_platform: string, action: string, extra: string): void {
    X.log('AppNativeCallback js_nativeCallBI', action)
    const params = extra ? JSON_PARSE(extra) : undefined
    // An event without `extra` is sent with undefined parameters, but one whose `extra` parses to
    // null is not sent.
    if (params !== null) service('analytics').BIsend(action, params)
  },
}

// The app finds these functions by name, so the object has to be global.
Object.assign(globalThis, { AppNativeCallback })
