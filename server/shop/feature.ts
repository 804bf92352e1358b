import type { Feature } from '../core/Feature'
import { buyingAnswers, limitedShelf, timesBought } from './buying'
import { purchasesOf } from './purchases'

export default {
  login(player) {
    const { vip, cards, fund, online } = purchasesOf(player)
    return {
      shoplimit: timesBought(player),
      vipExp: vip.exp,
      vipLevel: vip.level,
      alreadyBuys: vip.packs,
      timecards: cards,
      growFund: fund,
      timeLimitShop: limitedShelf(player),
      timeLimitShopFreeRefresh: 0,
      timeLimitShopTotalRefresh: 0,
      timeReward: online,
    }
  },
  answers: buyingAnswers,
} satisfies Feature
