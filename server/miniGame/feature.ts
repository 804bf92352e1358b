import type { Feature } from '../core/Feature'
import { payWithCoins } from './wallet'

export default {
  answers: {
    // The game's own profile comes with `UpdatePlayerInfo`; the local server has no use for the platform's.
    SubmitPlatformProfile: () => ({}),
    SendPayToServer({ player, params: { guid, exchangeId, price } }) {
      payWithCoins(player, { transId: guid, goodsId: exchangeId, price })
      return {}
    },
  },
} satisfies Feature
