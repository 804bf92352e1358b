import shop_limit from '#/content/tables/shop/shop_limit'
import vip from '#/content/tables/shop/vip'
import { type PlayerKind, slice } from '../core/Player'
import { seconds } from '../core/time'

const DAY = 86_400
const SHELF = 6
const VIP_LEVELS: Record<PlayerKind, number> = { new: 0, finished: 1, rich: 6 }

/** What a player has bought, and the gifts for coming every day. */
export const purchasesOf = slice(({ kind }) => {
  const level = VIP_LEVELS[kind]
  return {
    /** How often each row was bought today. */
    bought: new Map<number, number>(),
    vip: { level, exp: level ? vip.row(level).vip_point : 0, packs: [] as number[] },
    cards: [] as { cardId: number; endTime: number; nextRewardTime: number }[],
    fund: { isOpen: 0, hasGot: [] as number[] },
    /** Opens anew when a player logs in after its end. */
    limited: {
      startTime: seconds(),
      endTime: seconds() + DAY,
      goods: shop_limit.rows.slice(0, SHELF).map(({ id }) => id),
      paid: [] as number[],
    },
    /** Gifts for staying taken, and since when the next one is waited for. */
    online: { times: 0, rewardTime: seconds() },
  }
})
