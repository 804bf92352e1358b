import { int, key } from '../columns'
import { table } from '../Table'
import { levelsOf, MONSTER_GROUPS, monsterId, WORLD_BOSS, WORLD_BOSSES } from './groups'

/** A monster without its row here has no popup and never goes away. */
export default table(
  'monster',
  { id: int, group_id: key('monster_group'), level: int, monster_level: key('pve_monster') },
  [
    ...MONSTER_GROUPS.flatMap(group =>
      levelsOf(group).map(level => ({
        id: monsterId(group.id, level),
        group_id: group.id,
        level,
        monster_level: monsterId(group.id, level),
      })),
    ),
    { id: WORLD_BOSS, group_id: WORLD_BOSSES, level: 1, monster_level: WORLD_BOSS },
  ],
)
