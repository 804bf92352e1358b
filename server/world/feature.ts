import type { Feature } from '../core/Feature'
import { slice } from '../core/Player'

const OPEN_LEVEL = 5

/** Where a player's city stands, and what happens around it. */
export const cityOf = slice(({ kind, uid }) => ({
  /** New players have none yet. */
  point: kind === 'new' ? null : { x: 20 + (uid % 40) * 4, y: 20 + (Math.floor(uid / 40) % 40) * 4 },
  shieldTime: 0,
  marches: 0,
}))

export default {
  login(player) {
    const { point, shieldTime, marches } = cityOf(player)
    return {
      worldId: 1,
      ...(point && { worldPoint: point }),
      openWorldLevel: OPEN_LEVEL,
      shieldTime,
      marchNum: marches,
      marchMax: 1,
      allPvpAttack: [],
      rally_boss_search: 0,
    }
  },
  answers: {
    // None is on its way.
    GET_AIRDROP_INFO: () => ({}),
  },
} satisfies Feature
