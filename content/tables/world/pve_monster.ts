import { LINES, unitId } from '../army/lines'
import { int, key, keys } from '../columns'
import { gift, type Reward } from '../goods/gift'
import { ITEM } from '../goods/ids'
import { range, table } from '../Table'
import { ALLIANCE_BOSS, levelsOf, MONSTER_GROUPS, type MonsterGroup, monsterId, WORLD_BOSS } from './groups'

const bossReward = (level: number) => 6000 + level
export const bossRewards: Reward[] = range(10, 50, level =>
  gift(bossReward(level), { gold: level, items: [[ITEM.treasureBox, Math.ceil(level / 10)]] }),
)

/** The units of a monster that takes a rally are so many levels better. */
const RALLY_LEAD = 3

/** A player's units have about half his level. So have those of a monster that he fights alone. */
const squad = ({ line, search_show }: MonsterGroup, level: number) =>
  Array(Math.min(5, 2 + Math.floor(level / 5)))
    .fill(unitId(LINES[line - 1]!, Math.ceil(level / 2) + (search_show ? 0 : RALLY_LEAD)))
    .join(',')

/** Who stands there, by the monster's own id. */
export default table(
  'pve_monster',
  {
    id: int,
    enemy_config: keys('army', ','),
    /** 0 land, 1 sea, 2 air. */
    enemy_type: int,
    reward: key('reward'),
  },
  [
    ...MONSTER_GROUPS.flatMap(group =>
      levelsOf(group).map(level => {
        const boss = group.id === ALLIANCE_BOSS
        return {
          id: monsterId(group.id, level),
          enemy_config: boss ? String(91000 + level) : squad(group, level),
          enemy_type: Math.max(0, group.line - 1),
          reward: boss ? bossReward(level) : 0,
        }
      }),
    ),
    { id: WORLD_BOSS, enemy_config: '92001' },
  ],
)
