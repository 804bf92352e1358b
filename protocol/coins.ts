import { type Described, describeRequests, request } from './core'

export interface CoinTreeRecord {
  /** Shakes of today: free ones, and those for gold. */
  moneyTreeUseFreeTime: number
  moneyTreeUseBuyTime: number
  /** Shakes since the last tenfold result. */
  moneyTreeCritPoint: number
  /** Coins of the next shake, before its multiplier. */
  nowBaseCoin: number
  /** Not every server counts these. */
  currentClickNum?: number
  totalNum?: number
  moneyTreeJackpotNum?: number
  treeSwitch?: number | string
}

export const requests = describeRequests({
  GET_ShakeMoneyTreeData: request().reply<CoinTreeRecord>(),
  /** `nowGold` is the coins won, in spite of its name. */
  ShakeMoneyTreeData: request().reply<CoinTreeRecord & { nowGold: number; nowMultiple: number }>(),
  AUTO_COLLECT_GOLD_LEVEL_UP: request(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
