import type { Feature } from '../core/Feature'
import { openIdOf, payWithCoins } from './wallet'

export default {
  login: player => (player.platform === 'wx' ? { deviceId: openIdOf(player) } : {}),
  answers: {
    // The game's own profile comes with `UpdatePlayerInfo`; the local server has no use for the platform's.
    SubmitPlatformProfile: () => ({}),
    SendPayToServer({ player, params: { guid, exchangeId, price } }) {
      payWithCoins(player, { transId: guid, goodsId: exchangeId, price })
      return {}
    },
  },
} satisfies Feature
