// What all views of time cards share.
import type { TimeCard } from '#/protocol/timeCards'
import { DAY } from '@/core/const/time'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { ExchangeConfig } from '@/data/offers'
import type { Label } from '@/engine'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'

/**
 * A null card counts as ending at 0 and so doesn't run. At exactly `nextRewardTime` the reward is
 * still claimed; it becomes claimable only after it. Days are rounded down: two and a half left
 * give 2, the last day gives 0. `daysLeft` is meaningful only while the card runs, and `countdown`
 * only while the reward is claimed.
 */
export function stateOf(card: TimeCard | null, now = DATA.ServerTime) {
  const { endTime = 0, nextRewardTime = 0 } = card ?? {}
  const runs = now < endTime
  return {
    runs,
    isClaimable: runs && now > nextRewardTime,
    isClaimed: runs && now <= nextRewardTime,
    daysLeft: Math.floor((endTime - now) / DAY),
    countdown: GameTools.getSimpleTimeShow(nextRewardTime - now),
  }
}

/** Claims today's reward and shows it. `settled` runs however the request ends. */
export function claimCard({ cardId }: TimeCard, settled: (isPaid: boolean) => void): void {
  NET.send(RequestId.GET_TIMECARD_REWARD, { cardId }, ({ data }) => {
    if (data) UI.OpenUI('CommonRewardPanel', { serverReward: data })
    // A reply without data opens no panel and reports false.
    settled(!!data)
  })
}

export function showPrices(offer: ExchangeConfig, price: Label, oldPrice: Label, buyCaption: Label): void {
  const offers = service('exchange')
  price.text = offers.getPriceWithUnit(offer)
  oldPrice.text = LOCAL.getText('100587') + offers.getPriceTextWithExchageConfigForeignPriceId(offer.price)
  // Reads the text set above, so the price label must be filled first.
  buyCaption.text = LOCAL.getText('purchase_btn002', price.text)
}
