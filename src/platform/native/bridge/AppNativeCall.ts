/*
 * Turns the game's requests into calls of the app's own methods, through `callNative`, which picks
 * the form for the current system and returns the fallback when there is no answer. A request that
 * is answered later first stores its callback with `expectAnswer`, and `AppNativeCallback` looks
 * it up under the same key, so the key must be spelled alike in both places. Storing comes before
 * calling, so that even an answer given during the call finds its callback. Each key holds one
 * callback, and a repeated request replaces the earlier one.
 */
import { service } from '@/framework/service'
import { expectAnswer, type LumSeeVideoResultStatus } from './AppNativeCallback'
import { AppPlatForm } from './AppPlatForm'
import { callNative, NOTHING, TEXT, takesTexts, YES_OR_NO } from './callNative'
import { languageOf } from './languageOf'

export interface SharedMessage {
  title?: string
  imageUrl?: string
  imageUrlId?: string
  query?: string
}

/**
 * iOS is sent all five fields; Android gets neither `productId` nor `time`.
 */
export interface NativeOrder {
  goodsId: number
  productId: number
  price: number
  guid: string
  /** Milliseconds since 1970. */
  time?: number
}

/** What the store of an iPhone says of an approved payment. */
export interface NativePayment {
  receipt: string
  transId: string
  exchangeId: number
  sandbox: 0 | 1
}

/** What the game asks of the app that holds it. Answers that take time come through the given callbacks. */
export const AppNativeCall = {
  // ── the app ──

  call_targetEnvIsRelease: () =>
    callNative({ ios: ['lum_isTargetRelease'], android: ['GetReleaseState', YES_OR_NO] }, false),

  call_targetAppVersion: () =>
    callNative({ ios: ['lum_getAppVersion'], android: ['GetVersionName', TEXT] }, ''),

  /** Calls back whenever the app returns to the foreground. */
  call_onShow(callback: () => void): void {
    expectAnswer('call_onShow', callback)
    callNative({ ios: ['lum_appActiveOnShow'], android: ['ActiveOnShow', NOTHING] })
  },

  /** Calls back whenever the app goes to the background. */
  call_onHide(callback: () => void): void {
    expectAnswer('call_onHide', callback)
    callNative({ ios: ['lum_appActiveOnHide'], android: ['ActiveOnHide', NOTHING] })
  },

  /** Tells the app that the game has started; only Android covers the game until then. */
  call_doLaunchOver: () => callNative({ android: ['LaunchOver', NOTHING] }),

  // Each colon in an iOS selector takes one argument, so the values must keep this order and
  // number. The Android signature must likewise list one type for each value.
  call_syncGameData: (playerId: string, serverId: string, resourceVersion: string) =>
    callNative({
      ios: ['lum_syncGameUid:andWithGameServerId:andWithGameVersion:', playerId, serverId, resourceVersion],
      android: ['SyncGameData', takesTexts(3), playerId, serverId, resourceVersion],
    }),

  // ── accounts ──

  call_login(callback: (code: string, accountKind: string) => void): void {
    // `js_lumGetDeviceId` uses this callback up. If a second login starts before the answer, only
    // the second caller hears of it.
    expectAnswer('call_login', callback)
    callNative({ ios: ['lum_getDeviceID'], android: ['GetDeviceID', NOTHING] })
  },

  call_canSupportWechatLogin: () =>
    callNative({ ios: ['lum_canSupportWechatLogin'], android: ['CanWxLogin', YES_OR_NO] }, false),

  call_canSupportQQLogin: () =>
    callNative({ ios: ['lum_canSupportQQLogin'], android: ['CanQQLogin', YES_OR_NO] }, false),

  /** "appqq", or WeChat. */
  call_bindUserAccount(
    success: (result: { code: string }) => void,
    fail: (error: unknown) => void,
    platform?: string,
  ): void {
    // Neither callback is removed by an answer; both stay until the next binding replaces them.
    expectAnswer('call_bindUserAccount_success', success)
    expectAnswer('call_bindUserAccount_failed', fail)
    const isQQ = platform === 'appqq'
    callNative({
      ios: [isQQ ? 'lum_doQQLogin' : 'lum_doWXLogin'],
      android: [isQQ ? 'GetQQCode' : 'GetWXCode', NOTHING],
    })
  },

  // ── the device ──

  call_NatveGetLocalLanguage: () => languageOf(callNative({ ios: ['lum_deviceLanguage'] }, '')),
  call_NatvieGetCurrentCountry: () => callNative({ ios: ['lum_deviceCountryArea'] }, ''),
  // Android has no form of this call and gives an empty text, as iOS does without an answer.
  // `getLaunchOptionsSync` relies on that to move on to `call_getIdfv` with `||`.
  call_getIdfa: () => callNative({ ios: ['lum_getIdfa'] }, ''),
  call_getIdfv: () => callNative({ ios: ['lum_getIdfv'] }, ''),
  call_getAppsflyerDeviceId: () => callNative({ ios: ['lum_getAppsflyerDeviceId'] }, ''),

  call_getPushToken: () =>
    callNative({ ios: ['lum_getAppPushToken'], android: ['GetAppPushToken', TEXT] }, ''),

  call_copyTopasteboard: (text: string) =>
    callNative({ ios: ['lum_copyTopasteboard:', text], android: ['CopyTopasteboard', takesTexts(1), text] }),

  /** Notifies the player after so many seconds, also when the game is closed. */
  call_LocalPushNotify: (title: string, text: string, pushType: string, delay: number) =>
    callNative({
      ios: [
        'lum_addTimeTriggerPushWithTitle:andWithContent:andWithTriggerTime:andWithPushType:',
        title,
        text,
        delay,
        pushType,
      ],
      android: [
        'AddTimeTriggerPushWithTitle',
        '(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;I)V',
        title,
        text,
        pushType,
        delay,
      ],
    }),

  // ── payment ──

  call_nativeNeedChoosePay: () => callNative({ android: ['GetNeedChoosePay', YES_OR_NO] }, false),

  // Android is answered true without asking the app. On iOS the app decides, and silence counts as
  // false, as it does when there is no app.
  call_nativeCanMakePayment: () =>
    AppPlatForm.isAndroid || callNative({ ios: ['lum_canUserMakePayments'] }, false),

  // Starts a payment whose outcome comes through `success` or `fail`. The Android values follow
  // the signature: three texts (player, goods, guid), the price as its one integer, then channel
  // and extra, which is why `goodsId` is made a text. `fillOrder` reaches only iOS; `payChannel`
  // and `extra` reach only Android. Both argument lists are built before the system is chosen, so
  // `userData` is looked up on iOS too.
  call_NativePayment(
    { goodsId, productId, price, guid, time }: NativeOrder,
    success: (payment?: NativePayment) => void,
    fail: (error: unknown) => void,
    { fillOrder = false, payChannel = '', extra = '' } = {},
  ): void {
    // `js_PayCallBack` removes the callback it runs, but `js_NativePaymentCallback` leaves both in
    // place. So `success` can run more than once for one request, and it gets a `NativePayment`
    // only by the second way.
    expectAnswer('call_NativePayment_success', success)
    expectAnswer('call_NativePayment_failed', fail)
    callNative({
      ios: [
        'lum_doPaymentWithGoodsId:andWIthProductId:andWithPrice:andWithGuidId:andWithTime:andWithFillOrder:',
        goodsId,
        productId,
        price,
        guid,
        time,
        fillOrder,
      ],
      android: [
        'Pay',
        '(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;ILjava/lang/String;Ljava/lang/String;)V',
        service('userData').StrUid,
        String(goodsId),
        guid,
        price,
        payChannel,
        extra,
      ],
    })
  },

  // Does nothing on Android, which has no form of this call.
  call_NativePayFinishOrder: (orderId: string) => callNative({ ios: ['lum_finishOrder:', orderId] }),

  /** The stores name no prices. */
  call_NativeGetPayPriceShow: (_productId: number) => '',

  // The `||` also covers an empty answer, which the fallback of `callNative` would let through,
  // since that replaces only null and undefined.
  call_replaceMoneyUnit: (text: string) => callNative({ ios: ['lum_getStoreMoneyUnit'] }, '') || text,

  // ── share, videos, customer service ──

  call_canSupportWechatShare: () =>
    callNative({ ios: ['lum_canSupportWechatShare'], android: ['CanWxLogin', YES_OR_NO] }, false),

  call_shareAppMessage({ title = '', imageUrl = '', imageUrlId, query = '' }: SharedMessage): void {
    const imageName = imageUrlId || imageUrl.slice(imageUrl.lastIndexOf('/') + 1)
    // Drops one leading "&", so "&a=1&b=2" ends as "pages/main/main?a=1&b=2".
    const path = `pages/main/main?${query.replace(/^&/, '')}`
    callNative({
      ios: ['lum_doShareWithTitle:andWithContent:andWithImgName:andWithQuery:', title, '', imageName, path],
      android: ['Share', takesTexts(3), path, title, imageUrl],
    })
  },

  // The callback runs once, with a status for failures as well as for a finished video.
  call_seeVideoAd(callback: (status: LumSeeVideoResultStatus) => void): void {
    expectAnswer('call_seeVideoAd', callback)
    callNative({
      ios: ['lum_seeAdVideoWithAdType:', 'googleAds'],
      android: ['lum_seeAdVideoWithAdType', takesTexts(1), 'googleAds'],
    })
  },

  /** Opens the app's customer-service chat. */
  call_showElva: (
    name: string,
    playerId: string,
    server: string,
    parseId: string,
    showConversation: string,
  ) =>
    callNative({
      ios: [
        'lum_showElva:PlayerUid:ServerId:PlayerParseId:PlayershowConversationFlag:',
        name,
        playerId,
        server,
        parseId,
        showConversation,
      ],
      android: ['showElva', takesTexts(4), name, playerId, server, showConversation],
    }),
}

/** For test builds of the iOS app. */
export const AppNativeCallDebug = {
  call_lum_isTargetGoto4091Server: () => callNative({ ios: ['lum_isTargetGoto4091Server'] }, false),
  call_isUseTestServerList: () => callNative({ ios: ['lum_isUseTestServerList'] }, false),
  // An empty answer makes `initServerAddress` keep its usual list address.
  call_useServerListUrlString: () => callNative({ ios: ['lum_targetUseServerList'] }, ''),
  call_useServerRoleUrlString: () => callNative({ ios: ['lum_targetUseServerRole'] }, ''),
}
