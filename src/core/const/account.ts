// What client and server agree on about accounts, characters and promoted games.

export const DeleteResult = { Deleted: 0, Failed: -1, InAlliance: -4 } as const

export const PromotionOp = { List: 1, Claim: 2, Tried: 3 } as const

/** Only the client uses `Waiting`: the game was tried, and its time limit has not passed. */
export const PromotionStatus = { Waiting: -1, New: 0, Claimable: 1, Done: 2 } as const

export const BIND_REWARD_GOLD = 200

/** The share entry that rewards a start from the platform's list of the player's own apps. */
export const APP_LIST_SHARE = 950
