import type { ActivityPlace } from './activities'
import { count, type Described, describeRequests, id, int, page, request } from './core'
import type { Reward } from './rewards'

/** Any part of a player's card flip. The client merges it into what it knows. */
export interface CardsUpdate {
  /** Resets left today; the last ones cost gold. */
  reset_times?: number
  /** `combine_index` is a card's position, from 1 to 9, and `icon_id` its face. */
  open_positions?: { combine_index: number; icon_id: number }[]
  /** Purchases of ammunition left today. */
  surplus_buy_times?: number
}

export interface Flip {
  /** The card to flip; only for a single flip. */
  position?: number
  /** The card's face, or after a flip of all the nine faces joined by commas. */
  cardId?: number | string
  /** A JSON list of the lines that pay: three positions and a row of "turn_card_reward", as "1,5,9,2". */
  lines?: string
  /** A JSON list with the reward of each line. */
  rewards?: string
}

/** `power` is the player's real power here, and `score` counts roses. */
export interface RoseRank extends ActivityPlace {
  /** Only in the rankings of all servers. */
  serverId?: number
}

export const requests = describeRequests({
  /** `user_turn_card` is a `CardsUpdate` as a JSON text. */
  ACTIVITY_REVERSECARD_DATA: request({ id }).reply<{ user_turn_card?: string }>(),
  /** `turnType` 1 flips the card at `index`, 2 all that lie face down. */
  ACTIVITY_REVERSECARD: request({ index: int.min(0).max(9), turnType: count.max(2) }).reply<Flip>(),
  ACTIVITY_REVERSECARD_RESET: request().reply<CardsUpdate>(),
  /** `buyType` 1 buys one item of ammunition, 2 buys ten. */
  ACTIVITY_REVERSECARD_BUY: request({ buyType: count.max(2) }).reply<CardsUpdate & { item_count: number }>(),
  ACTIVITY_VALENTINE_GIVE: request({ friendUid: id, count }).reply<{ count: number }>(),
  /** `ttype` 0 ranks by roses received, 1 by roses given. */
  GET_ACTIVITY_ALLSEVER_RANK: request({ aid: id, ttype: int, ...page }).reply<{ list?: RoseRank[] }>(),
  PUZZLE_ACTIVITY_REWARD: request().reply<{ reward?: Reward }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
