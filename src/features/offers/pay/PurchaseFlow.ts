import type { Confirmation } from '#/protocol/offers'
import { GameDefine, MvcMsgs, PayMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { CONFIRM, UI } from '@/ui'
import type { ExchangeConfig } from '../catalogue/ExchangeConfig'
import type { OfferCatalogue } from '../catalogue/OfferCatalogue'

const { FunctionKey, GiftType, ItemType } = GameDefine

/** Their own views show what was bought. */
const WITHOUT_REWARD_PANEL = [
  GiftType.NONE,
  GiftType.REWARD_GIFT,
  GiftType.GROWTH_FUND,
  GiftType.AUTOCOLLECT,
  GiftType.GROW_ROAD,
]

/** The one road of every purchase: from a buy button to the payment, and from the confirmation to the reward. */
export class PurchaseFlow {
  /** Offers whose payment by a request has not been answered, so that a double tap buys once. */
  private readonly pending = new Set<number>()
  /** The stores' transactions whose reward has been shown. */
  private readonly delivered = new Set<string>()

  constructor(private readonly catalogue: OfferCatalogue) {}

  payBuyExchangeConfig(offer: ExchangeConfig | null | undefined, postAction: string | null): boolean {
    if (!offer || this.pending.has(offer.id)) return false
    const { id } = offer
    const price = Number(this.catalogue.getPriceShow(offer))
    if (PlatformCommon.checkChargeVerification(price)) {
      UI.ShowTips(LOCAL.getText('101164'))
      return false
    }
    if (postAction) service('analytics').PostAction(postAction)
    const [name, qnPayId] = [offer.name, offer.qnPayId].map(text => text && LOCAL.getText(text))
    const payWithMoney = () => {
      // The offer may have ended while the player chose how to pay.
      if (!this.catalogue.getCanPayExchangeConfigById(id))
        return UI.ShowTips(LOCAL.getText('skin_get_toast_001'))
      PayMsgs.send(PayMsgs.Names.PayMsgsRequest, { id, product_id: price, price, name, qnPayId })
    }
    if (import.meta.env.DEV && service('devConfig').paysAsDeveloper) this.payAsDeveloper(id)
    else if (canPayWithCrystals(offer)) this.askHowToPay(offer, payWithMoney)
    else payWithMoney()
    return true
  }

  confirm({ result, orderId, exchangeId = -1, resource }: Confirmation): void {
    if (orderId && this.delivered.has(orderId)) return
    const isDelivered = result === PayMsgs.PayResult.Delivered
    if (isDelivered && orderId) this.delivered.add(orderId)
    if (isDelivered && !WITHOUT_REWARD_PANEL.includes(this.catalogue.getExchangeTypeById(exchangeId)))
      UI.OpenUI('CommonRewardPanel', { serverReward: resource, isPay: true })
    const isSuc = isDelivered ? 1 : 0
    MvcMsgs.send(MvcMsgs.Names.MVC_PAY_EXCHANGE_RESULT, { exchangeId, isSuc, reward: resource })
  }

  private askHowToPay({ id, crystal }: ExchangeConfig, payWithMoney: () => void) {
    const [hasMark, closingPaysWithMoney] = [false, false]
    CONFIRM.ShowViewByRichText(
      LOCAL.getText('crystal_002', String(crystal)),
      LOCAL.getText('100114'),
      this,
      () => this.crystalPayByExchangeId(id),
      payWithMoney,
      LOCAL.getText('crystal_008'),
      LOCAL.getText('crystal_007'),
      hasMark,
      closingPaysWithMoney,
    )
  }

  private crystalPayByExchangeId(exchangeId: number) {
    this.pending.add(exchangeId)
    NET.send(RequestId.CRYSTAL_SendPayToServer, { exchangeId }, ({ data }) => {
      this.pending.delete(exchangeId)
      const paid = this.catalogue.getExchangeConfigById(data?.exchangeId ?? 0)
      if (data?.use && paid)
        UI.ShowTips(LOCAL.getText('crystal_005', String(data.use), LOCAL.getText(paid.name)))
    })
  }

  private payAsDeveloper(exchangeId: number) {
    this.pending.add(exchangeId)
    NET.send(RequestId.DEV_SendPayToServer, { exchangeId }, () => this.pending.delete(exchangeId))
  }
}

function canPayWithCrystals({ use_crystal, crystal }: ExchangeConfig): boolean {
  const { UserData } = DATA
  const held = UserData.getItemAmountByType(ItemType.CRYSTAL_BESEND)
  return UserData.FunctionOn(FunctionKey.crystal) && use_crystal > 0 && crystal <= held
}
