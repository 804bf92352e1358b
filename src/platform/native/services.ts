import { HEAD_NAMES } from '@/core/const/profile'
import { GameTools } from '@/core/tools'
import { DATA, GLOBAL } from '@/data'
import { setTimer } from '@/engine'
import { X } from '@/framework/errors'
import { findService } from '@/framework/service'
import { PlatformCore } from '../PlatformCore'
import type { RewardedVideoAd } from '../RewardedVideoAd'
import { AppNativeVideoAd } from './AppNativeVideoAd'
import { AppNativeCall, type SharedMessage } from './bridge'

interface DataOptions<Answer> {
  dataType: string
  data?: Record<string, any>
  success?(answer: Answer): void
}

/** Shop, share, customer service and notifications, as far as the app has them. */
export const services = {
  canPay: () => AppNativeCall.call_nativeCanMakePayment(),
  replaceMoneyUnit: (text: string) => AppNativeCall.call_replaceMoneyUnit(text),
  convertMoneyValue: (value: number) => value / 10,

  getPayPriceShow(offerId: number | string): string {
    const offer = findService('exchange')?.getCanPayExchangeConfigById(offerId)
    if (!offer) return '0'
    const product = String(offer.product_id ?? 1)
    return AppNativeCall.call_NativeGetPayPriceShow(Number(product)) || product
  },

  canShare: () => AppNativeCall.call_canSupportWechatShare(),
  /** False, so the share service offers no videos; a video requested anyway still plays. */
  canRewardVideoAd: (): boolean => false,
  createRewardedVideoAd: (_options: { adUnitId: string; appSid: string }): RewardedVideoAd | undefined =>
    AppNativeVideoAd.getInstact(),

  /** The app reports no result, so every share counts as a success. */
  shareAppMessage(options: SharedMessage & { success?(): void; fail?(): void }): void {
    X.log('shareAppMessage', options.title)
    AppNativeCall.call_shareAppMessage(options)
    setTimer(() => options.success?.(), 1)
  },

  openCustomerServiceConversation({ sessionFrom }: { sessionFrom?: string; [more: string]: unknown }): void {
    const player = GameTools.JSON_PARSE(sessionFrom) ?? {}
    const { nickName = '', game_user_id: id = '', 'hs-tags': server = '' } = player
    AppNativeCall.call_showElva(nickName || '', String(id), String(server), '', '1')
  },

  /** Schedules a notification on the device. */
  sendDataToPlatform({ dataType, data, success }: DataOptions<void>): void {
    if (dataType !== PlatformCore.SendDataType.PFSync_AddLocalNotify) return
    const { pushType, workTime, notifyTitle = 'Tarnwick', notifyContent } = data ?? {}
    const text = notifyContent ?? '指挥官大人，您的士兵已经列队完毕'
    if (pushType === 'autoCollectTile')
      AppNativeCall.call_LocalPushNotify(notifyTitle, text, pushType, workTime > 0 ? workTime : 5)
    success?.()
  },

  /** Fetches the device's push token for the server, and tells the app which player is logged in. */
  sendDataToServer({ dataType, success }: DataOptions<{ res: string }>): void {
    if (dataType === PlatformCore.SendDataType.ServerSync_PushToken) {
      const token = AppNativeCall.call_getPushToken()
      if (token) success?.({ res: token })
    }
    const { UID, ServerId } = DATA.UserData
    AppNativeCall.call_syncGameData(String(UID), String(ServerId), GLOBAL.GameResVersion)
  },

  getPlatformPropByKey: (key: string): string => PROPERTIES[key]?.() ?? '',

  /** The built-in head pictures, the usual one first. */
  getHeadFileNames: () => [...HEAD_NAMES],
}

const PROPERTIES: Record<string, () => string> = {
  AdChannel: () => 'toutiao',
  Idfa: AppNativeCall.call_getIdfa,
  Idfv: AppNativeCall.call_getIdfv,
  appsflyer_device_id: AppNativeCall.call_getAppsflyerDeviceId,
}
