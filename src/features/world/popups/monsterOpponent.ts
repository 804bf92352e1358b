import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { Opponent } from '@/features/battle/start/setUp'
import { tip } from '@/ui'

/** What the player reads, as a bare code, when the monster has left the map or a row is missing. */
export const NO_MONSTER = 1
export const NO_LEVEL = 2
const NO_GROUP = 3

type Found =
  { opponent: Opponent; energy: number; error?: undefined } | { opponent?: undefined; error: number }

/** The defending side for a row of "monster" and what attacking it costs; or, after a tip, the error's code. */
export function monsterOpponent(levelId: number | string): Found {
  const army = TABLE.getTableDataById('pve_monster', levelId)
  const monster = TABLE.getTableDataById('monster', levelId)
  if (!army || !monster) return fail(NO_LEVEL)
  const group = TABLE.getTableDataById('monster_group', monster.group_id)
  if (!group) return fail(NO_GROUP)
  return {
    opponent: {
      name: LOCAL.getText(group.name),
      scene: army.enemy_type,
      icon: group.icon,
      enemies: army.enemy_config,
    },
    energy: group.cost_energy ?? 0,
  }
}

export function fail(error: number): Found {
  tip('world_error_code', error)
  return { error }
}
