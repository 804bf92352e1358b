import type { Feature } from '../core/Feature'
import { payWithCoins } from './wallet'

export default {
  answers: {
    SendPayToServer({ player, params: { guid, exchangeId, price } }) {
      payWithCoins(player, { transId: guid, goodsId: exchangeId, price })
      return {}
    },
  },
} satisfies Feature
