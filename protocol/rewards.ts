interface Counted {
  /** The row of its table. */
  itemId: number
  itemCount: number
}

/** What a player was given, as the server tells it. What is missing was not given. */
export interface Reward {
  resource?: {
    coin?: number
    gold?: number
    wood?: number
    oil?: number
    oila?: number
    metal?: number
    soil?: number
    coal?: number
    honor?: number
  }
  energy?: number
  exp?: number
  items?: Counted[]
  /** Units and buildings to be placed, out of the bag. */
  armys?: Counted[]
  build?: Counted[]
}
