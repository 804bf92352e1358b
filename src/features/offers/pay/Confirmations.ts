import type { Confirmation } from '#/protocol/offers'
import { SceneName } from '@/boot/scenes'
import { EventId, GameDefine, MvcMsgs, PayMsgs } from '@/core/const'
import type { OfferCatalogue } from '@/data/offers'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { UI } from '@/ui'

const { GiftType } = GameDefine

/** Their own views show what was bought. */
const WITHOUT_REWARD_PANEL = [
  GiftType.NONE,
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
    if (isDelivered)
      whenPlaying(() => {
        if (!WITHOUT_REWARD_PANEL.includes(this.catalogue.getExchangeTypeById(exchangeId)))
          UI.OpenUI('CommonRewardPanel', { serverReward: resource, isPay: true })
      })
    const isSuc = isDelivered ? 1 : 0
    MvcMsgs.send(MvcMsgs.Names.MVC_PAY_EXCHANGE_RESULT, { exchangeId, isSuc, reward: resource })
  }
}

/** A purchase that a lost line has delayed comes with the login, when the scene is still to open. */
function whenPlaying(show: () => void) {
  const scenes = findService('scenes')
  const wait = () => UI.openWhenClear(show)
  if (scenes?.CurSceneName === SceneName.LOGIN) EVENT.once(EventId.SceneOpen, wait)
  else if (scenes?.isSwitching || UI.isAsked('CommonRewardPanel')) wait()
  else show()
}
