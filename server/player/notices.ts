import { slice } from '../core/Player'

/** Which notifications a player wants while offline: 1 or 0. */
export const noticesOf = slice(
  (): Record<string, number> => ({
    CoinCollect: 1,
    BeScouted: 1,
    BeAttacked: 1,
    AllianceChat: 1,
    PersonalChat: 1,
  }),
)
