import type { Confirmation } from '#/protocol/offers'
import { SceneName } from '@/boot/scenes'
import { GameDefine, MvcMsgs, PayMsgs } from '@/core/const'
import type { OfferCatalogue } from '@/data/offers'
import { findService } from '@/framework/service'
import { UI } from '@/ui'

const { GiftType } = GameDefine

/** Their own views show what was bought. */
const WITHOUT_REWARD_PANEL = [
  GiftType.REWARD_GIFT,
  GiftType.GROWTH_FUND,
  GiftType.AUTOCOLLECT,
  GiftType.GROW_ROAD,
]

/** Ends every purchase: shows what the server has delivered, and tells the views. */
export class Confirmations {
  /** The stores' transactions whose reward has been shown. */
  private readonly delivered = new Set<string>()

  constructor(private readonly catalogue: OfferCatalogue) {}

  take({ result, orderId, exchangeId = -1, resource }: Confirmation): void {
    if (orderId && this.delivered.has(orderId)) return
    const isDelivered = result === PayMsgs.PayResult.Delivered
    if (isDelivered && orderId) this.delivered.add(orderId)
    if (isDelivered) this.showInTurn(exchangeId, resource)
    const isSuc = isDelivered ? 1 : 0
    MvcMsgs.send(MvcMsgs.Names.MVC_PAY_EXCHANGE_RESULT, { exchangeId, isSuc, reward: resource })
  }

  /**
   * Over whatever is open, but after a reward that the player hasn't closed yet. A purchase that a lost line has delayed
   * comes with the login: before the scene, and before the catalogue that tells of which kind it is.
   */
  private showInTurn(exchangeId: number, serverReward: Confirmation['resource']) {
    const kind = () => this.catalogue.getExchangeTypeById(exchangeId)
    const isReady = () => findService('scenes')?.CurSceneName !== SceneName.LOGIN && kind() !== GiftType.NONE
    UI.openWhen(
      () => isReady() && !UI.isAsked('CommonRewardPanel'),
      () => {
        if (!WITHOUT_REWARD_PANEL.includes(kind()))
          UI.OpenUI('CommonRewardPanel', { serverReward, isPay: true })
      },
    )
  }
}
