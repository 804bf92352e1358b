import type { Battle, ReportSide } from '#/protocol/battle'
import { NBattleReportType, NBattleResult } from '@/core/const/battle'
import { ArmyState } from '@/data/home'
import { host } from '@/engine'
import { Dice } from '../core/Dice'
import { admit } from '../hospital/wards'
import type { Force } from './forces'
import { type Line, lineUp } from './lineUp'
import { describeSide } from './report'
import { playOut, standing, survivors } from './rule'

export interface Outcome {
  battle: Battle
  /** No defender is left. */
  won: boolean
  /** All that the attackers have dealt. */
  damage: number
}

export interface FightOptions {
  /** After so many the defender has held out. */
  rounds?: number
  seed?: number
}

const ROUNDS = 20

/** Fights a battle. The fallen units of players are wounded, and their clients are told. */
export function fight(...setup: Parameters<typeof simulate>): Outcome {
  const { lines, ...outcome } = simulate(...setup)
  for (const [side, line] of lines.entries()) wound(line, lines[1 - side]!)
  return outcome
}

/** Computes a battle and changes nothing. */
export function simulate(
  fightType: NBattleReportType,
  attackers: readonly Force[],
  defenders: readonly Force[],
  { rounds = ROUNDS, seed = Math.floor(2 ** 32 * host().random()) }: FightOptions = {},
): Outcome & { lines: Line[] } {
  const nextId = counter()
  // Nothing raises an army's power against the world boss: the formation screen shows the plain one.
  const isRaised = fightType !== NBattleReportType.PvB
  const [attacker, defender] = [attackers, defenders].map(forces => lineUp(forces, nextId, isRaised)) as [
    Line,
    Line,
  ]
  const lifeBefore = lifeOf(defender)
  const process = playOut([attacker, defender], rounds, new Dice(seed))
  const won = survivors(defender).length === 0
  const battle = {
    ver: 1,
    fightType,
    result: won ? NBattleResult.AttackerWon : NBattleResult.DefenderWon,
    attacker: describeSide(attacker),
    defender: describeSide(defender),
    process,
  }
  return { battle, won, damage: lifeBefore - lifeOf(defender), lines: [attacker, defender] }
}

/** What a scout sees of a side. */
export const scouted = (forces: readonly Force[]): ReportSide => describeSide(lineUp(forces, counter()))

/** Small numbers, which no unit of a player has. */
function counter() {
  let last = 0
  return () => ++last
}

const lifeOf = ({ fighters }: Line) => fighters.reduce((sum, { life }) => sum + life, 0)

/** Wounds from another player's army are heavy: they go to the hospital as far as it has room. */
function wound({ forces, fighters }: Line, enemy: Line) {
  for (const force of forces) {
    const own = fighters.filter(fighter => fighter.force === force)
    const updateArmys = own.flatMap(fighter => fighter.stack.units.slice(standing(fighter)))
    for (const unit of updateArmys) unit.state = ArmyState.Injured
    if (force.player && enemy.forces.some(({ player }) => player)) admit(force.player, updateArmys)
    if (updateArmys.length > 0) force.player?.push('ARMY_INFO_LIST', { updateArmys })
  }
}
