import type { Feature } from '../core/Feature'
import { purchasesOf } from './purchases'

export default {
  login(player) {
    const { bought, vip, cards, fund, limited, signs, online } = purchasesOf(player)
    const { startTime, endTime, goods, paid } = limited
    return {
      shoplimit: [...bought].map(([shopId, buyTimes]) => ({ shopId, buyTimes })),
      vipExp: vip.exp,
      vipLevel: vip.level,
      alreadyBuys: vip.packs,
      timecards: cards,
      growFund: fund,
      timeLimitShop: { startTime, endTime, shopIds: goods.join(), paidShopIds: paid.join() },
      timeLimitShopFreeRefresh: 0,
      timeLimitShopTotalRefresh: 0,
      signs: Object.fromEntries(signs.map((state, i) => [i + 1, state])),
      timeReward: online,
    }
  },
} satisfies Feature
