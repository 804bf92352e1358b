import shop_limit from '#/content/tables/shop/shop_limit'
import { slice } from '../core/Player'
import { seconds } from '../core/time'

const DAY = 86_400
const SHELF = 6

/** What a player has bought, and the gifts for coming every day. */
export const purchasesOf = slice(() => {
  return {
    /** How often each row was bought today. */
    bought: new Map<number, number>(),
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
