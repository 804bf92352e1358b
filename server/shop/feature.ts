import type { Feature } from '../core/Feature'
import { buyingAnswers, limitedShelf, timesBought } from './buying'
import { purchasesOf } from './purchases'

export default {
  login(player) {
    const { online } = purchasesOf(player)
    return {
      shoplimit: timesBought(player),
      timeLimitShop: limitedShelf(player),
      timeLimitShopFreeRefresh: 0,
      timeLimitShopTotalRefresh: 0,
      timeReward: online,
    }
  },
  answers: buyingAnswers,
} satisfies Feature
