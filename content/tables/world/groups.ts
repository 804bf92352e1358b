import { PLAYER_LEVELS } from '../curves'
import { ITEM, researchItem, SIZES } from '../goods/ids'
import { GROUPS, huntedFor } from '../science/groups'

/** A kind of monster on the world map. */
export interface MonsterGroup {
  id: number
  /** Names its picture. */
  look: string
  model: string
  cost_energy: number
  /** The unit line it fights with, or the first of its own units. */
  line: number
  /** Levels that occur: first, last, and the step between them. */
  levels: [first: number, last: number, step: number]
  drops: readonly number[]
  search_show?: 1
}

const researchDrops = (hunted: number) =>
  GROUPS.filter(one => huntedFor(one) === hunted).map(({ group }) => researchItem(group))
/** The strongest monsters are a level above their hunter, also above one of the last level. */
const HIGHEST = PLAYER_LEVELS + 1
const COMMON = [SIZES.trainingSpeedup, SIZES.energy]

export const MONSTER_GROUPS: readonly MonsterGroup[] = [
  {
    id: 1,
    look: 'raider',
    model: 'PrefabWmEnemy1',
    cost_energy: 5,
    line: 1,
    levels: [1, HIGHEST, 1],
    drops: [...researchDrops(1), ITEM.treeCoin, ...COMMON],
    search_show: 1,
  },
  {
    id: 2,
    look: 'pirate',
    model: 'PrefabWmEnemy2',
    cost_energy: 5,
    line: 2,
    levels: [1, HIGHEST, 1],
    drops: [...researchDrops(2), SIZES.oil, ...COMMON],
    search_show: 1,
  },
  {
    id: 3,
    look: 'aviator',
    model: 'PrefabWmEnemy3',
    cost_energy: 5,
    line: 3,
    levels: [1, HIGHEST, 1],
    drops: [...researchDrops(3), SIZES.metal, ...COMMON],
    search_show: 1,
  },
  {
    id: 4,
    look: 'rally_boss',
    model: 'PrefabWmBoss2',
    cost_energy: 10,
    line: 1,
    levels: [10, 50, 10],
    drops: [ITEM.scienceBox, ITEM.treasureBox, ITEM.recruit, ITEM.enhancementBox],
  },
  {
    id: 5,
    look: 'event_boss',
    model: 'PrefabWmBoss2',
    cost_energy: 10,
    line: 1,
    levels: [10, 50, 10],
    drops: [ITEM.recruit, ITEM.treasureBox],
  },
  {
    id: 7,
    look: 'alliance_boss',
    model: 'PrefabWmBoss2',
    cost_energy: 10,
    line: 0,
    // Weaker bosses show the picture of level 10.
    levels: [10, 50, 1],
    drops: [ITEM.treasureBox, ITEM.recruitAdvanced],
  },
  {
    id: 13,
    look: 'camp',
    model: 'PrefabRefugeeCamp',
    cost_energy: 10,
    line: 1,
    levels: [1, 50, 1],
    drops: [ITEM.lotteryBox, ITEM.exchangeToken, ITEM.treasureBox, ITEM.goodSkillBox],
  },
  {
    id: 14,
    look: 'ice_cream_bandit',
    model: 'Effect_hagendasi_boss',
    cost_energy: 5,
    line: 1,
    levels: [10, 50, 10],
    drops: [ITEM.exchangeToken, SIZES.energy],
  },
]

export const RALLY_BOSS = 4
export const LURED_MONSTER = 5
export const ALLIANCE_BOSS = 7
export const REFUGEE_CAMP = 13
/** Of the world boss, who is described in the table `boss`. */
export const WORLD_BOSSES = 99

export const levelsOf = ({ levels: [first, last, step] }: MonsterGroup) =>
  Array.from({ length: Math.floor((last - first) / step) + 1 }, (_, i) => first + i * step)

/** Key of a monster's row in both `monster` and `pve_monster`. */
export const monsterId = (group: number, level: number) => 1000 * group + level

/** The world boss's row. */
export const WORLD_BOSS = monsterId(WORLD_BOSSES, 1)
