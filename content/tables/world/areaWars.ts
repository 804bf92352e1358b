import { LINES, unitId } from '../army/lines'
import { unitPrice } from '../curves'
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
const land = (level: number) => unitId(LINES[0], level)
/** Enemies stay some levels behind what a player of the area's level can merge. */
const strength = (unlock: number) => Math.max(1, Math.ceil(0.6 * unlock) - 1)

function war(unlock: number): AreaWar {
  // The tutorial fights the first, and its reward shows how merging goes on.
  const first = unlock === 1
  const stages = range(1, Math.min(5, 1 + Math.floor(unlock / 3)), stage => {
    const count = Math.min(5, 1 + stage)
    const squad = Array(count)
      .fill(land(strength(unlock)))
      .join(',')
    return {
      enemy_config: first ? '90002,90003' : squad,
      enemy_type: GROUND,
      player_type: GROUND,
      player_number: 5,
      cost_energy: unlock <= 3 ? 0 : 1,
      coin: first ? 0 : unitPrice(strength(unlock)),
    }
  })
  return {
    icon: 'army_raider_1',
    stages,
    armyList: [{ armyId: land(strength(unlock)), armyNum: 2 }],
  }
}

/** Areas are fought for by the number of unlocks so far, as they are paid for: the first is `areaWars[0]`. */
export const areaWars: readonly AreaWar[] = range(1, 47, war)
