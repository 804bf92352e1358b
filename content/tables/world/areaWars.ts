import { LINES, unitId } from '../army/lines'
import { income, weightOf } from '../curves'
import area_unlock, { unlockLevel } from '../island/area_unlock'
import { range } from '../Table'

export interface Stage {
  enemy_config: string
  enemy_type: number
  player_type: number
  /** The slots that the player may fill. */
  player_number: number
  cost_energy: number
  /** The prize for winning it. */
  coin: number
}

/** The fight for an area of the home island. Each stage is won once, in order. */
export interface AreaWar {
  /** Pictures and units as the client's record of the war has them. */
  icon: string
  stages: Stage[]
  /** Units that join the winner. */
  armyList: { armyId: number; armyNum: number }[]
}

const GROUND = 0
const land = (level: number) => unitId(LINES[0]!, level)

/**
 * The levels of the last stage's enemies, from the second fight on. Whoever has done what the chapters ask for beats
 * them all, at first unhurt; from the fourth on, whoever has left his units as they came loses, and is shown how to merge.
 */
const FIRST_SQUADS = [
  [1, 1],
  [1, 1, 1, 1],
  [4, 3, 3, 3],
  [4, 4, 3, 3],
  [5, 4, 3, 3],
  [5, 4, 4, 3],
  [5, 4, 4, 4],
]

/** Later enemies are somewhat better than what a player of that level can train: he has to merge. */
function squadOf(unlock: number): number[] {
  const first = FIRST_SQUADS[unlock - 2]
  if (first) return first
  const level = unlockLevel(unlock)
  const strength = 4.2 + 0.75 * (Math.min(level, 13) - 9) + 0.55 * Math.max(0, level - 13)
  const least = Math.floor(strength)
  const leaders = Math.round(5 * (strength - least))
  return range(1, 5, place => (place <= leaders ? least + 1 : least))
}

/** The level of the units that join the winner: at first as good as the enemies, later some levels below them. */
function joining(unlock: number): number {
  const level = unlockLevel(unlock)
  return Math.max(1, Math.ceil(0.6 * Math.min(level, 10)) - 1) + Math.floor(0.45 * Math.max(0, level - 10))
}

/** The coins for a stage, in minutes of income. The last one pays about as much as a chapter's task of that level. */
function prize(unlock: number, isLast: boolean): number {
  const level = unlockLevel(unlock)
  return Math.round(
    income(level) * (isLast ? Math.max(3, weightOf(level)) : Math.max(1, weightOf(level) / 4)),
  )
}

function war(unlock: number): AreaWar {
  // The tutorial fights the first, and its reward shows how merging goes on.
  const first = unlock === 1
  const count = Math.min(5, 1 + Math.floor(unlock / 3))
  const stages = range(1, count, stage => {
    // The leaders wait for the last stage.
    const squad = squadOf(unlock).slice(Math.min(count - stage, 3))
    return {
      enemy_config: first ? '90002,90003' : squad.map(land).join(','),
      enemy_type: GROUND,
      player_type: GROUND,
      player_number: 5,
      cost_energy: unlock <= 3 ? 0 : 1,
      coin: prize(unlock, stage === count),
    }
  })
  return {
    icon: 'army_raider_1',
    stages,
    armyList: [{ armyId: land(joining(unlock)), armyNum: 2 }],
  }
}

/** Areas are fought for by the number of unlocks so far, as they are paid for: the first is `areaWars[0]`. */
export const areaWars: readonly AreaWar[] = area_unlock.rows.map(({ id }) => war(id))
