import { slice } from '../core/Player'

/** Which notices a player wants while he is away: 1 or 0. */
export const noticesOf = slice(
  (): Record<string, number> => ({
    CoinCollect: 1,
    BeScouted: 1,
    BeAttacked: 1,
    AllianceChat: 1,
    PersonalChat: 1,
  }),
)
