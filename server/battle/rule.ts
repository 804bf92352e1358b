import type { ReportStep } from '#/protocol/battle'
import { NBattleActType, NBattlePvPDataProcessType as Step } from '@/core/const/battle'
import { getPosID, getPositionCols } from '@/core/tools/rules/slots'
import type { Dice } from '../core/Dice'

/** A stack in its slot. Its soldiers share one life, and fall one by one as it drains. */
export interface Fighter {
  uuid: string
  slot: number
  /** The row of "army_class". */
  kind: number
  /** The life of one soldier, and of all that is left. */
  power: number
  life: number
  /** The damage of one soldier, before chance and the kinds count. */
  attack: number
  /** Heroes who use their skill through this stack, one a round. */
  heroes: { id: number; skill: number }[]
}

export interface Side {
  slots: number
  fighters: Fighter[]
}

/** A shot takes this share of its shooter's attack, so that an even battle lasts about three rounds. */
const SHOT = 0.55
/** Land beats sea, sea beats air, air beats land. */
const BEATS: Record<number, number> = { 101: 201, 201: 301, 301: 101 }
const ADVANTAGE = 1.25
const MISS_CHANCE = 0.05
const CRIT = { chance: 0.15, factor: 1.5 }
/** A hero's skill hits several stacks at once. */
const SKILL = { targets: 3, factor: 0.6 }
const STEP_MS = 100

export const standing = ({ life, power }: Fighter) => Math.ceil(life / power)
export const survivors = (side: Side) => side.fighters.filter(({ life }) => life > 0)

/** The sides shoot in turns, front slots first, until one is gone or the rounds are over. Drains their `life`. */
export function playOut(sides: [Side, Side], rounds: number, dice: Dice): ReportStep[] {
  const steps: ReportStep[] = []
  let tl = 0
  for (const [i, { fighters, slots }] of sides.entries()) {
    for (const { uuid, slot, heroes } of fighters) {
      steps.push({ t: Step.Enter, tl, source: uuid, val: getPosID(slot, slots) })
      for (const { id } of heroes) steps.push({ t: Step.EnterHero, tl, hero: id, skill: i + 1 })
    }
  }

  function shoot(shooter: Fighter, own: Side, enemy: Side) {
    const source = shooter.uuid
    const hero = shooter.heroes.shift()
    const targets = byNearness(shooter, own, enemy).slice(0, hero ? SKILL.targets : 1)
    tl += STEP_MS
    if (hero) steps.push({ t: Step.Skill, tl, source, val: hero.skill, hero: hero.id })
    // What a skill can't spread over several targets goes to the few that are left.
    const share = hero ? (SKILL.factor * SKILL.targets) / targets.length : 1
    for (const target of targets) {
      const { actType, damage } = roll(shooter, target, share, dice)
      const val = Math.min(target.life, damage)
      target.life -= val
      steps.push({
        t: Step.Attack,
        tl,
        source,
        target: target.uuid,
        val,
        selfVal: 0,
        actType,
        skill: hero?.skill,
      })
    }
  }

  const goesOn = () => sides.every(side => survivors(side).length > 0)
  const turns = Math.max(...sides.map(({ fighters }) => fighters.length))
  for (let round = 0; round < rounds && goesOn(); round++) {
    tl += STEP_MS
    steps.push({ t: Step.Round, tl })
    for (let turn = 0; turn < turns; turn++) {
      for (const [i, side] of sides.entries()) {
        const shooter = side.fighters[turn]
        if (shooter?.life && goesOn()) shoot(shooter, side, sides[1 - i]!)
      }
    }
  }
  return steps
}

function roll(shooter: Fighter, target: Fighter, share: number, dice: Dice) {
  const luck = dice.next()
  if (luck < MISS_CHANCE) return { actType: NBattleActType.Miss, damage: 0 }
  const isCrit = luck > 1 - CRIT.chance
  const advantage = BEATS[shooter.kind] === target.kind ? ADVANTAGE : 1
  const factor = SHOT * share * advantage * (isCrit ? CRIT.factor : 1) * dice.between(0.9, 1.1)
  return {
    actType: isCrit ? NBattleActType.Crit : NBattleActType.Hit,
    damage: Math.ceil(standing(shooter) * shooter.attack * factor),
  }
}

/** The front row first, and in it the stack across from the shooter. The sides' columns run against each other. */
function byNearness(shooter: Fighter, own: Side, enemy: Side): Fighter[] {
  const cols = getPositionCols(enemy.slots)
  const across = cols - 1 - (shooter.slot % getPositionCols(own.slots))
  const distance = ({ slot }: Fighter) => 10 * Math.floor(slot / cols) + Math.abs((slot % cols) - across)
  return survivors(enemy).sort((a, b) => distance(a) - distance(b))
}
