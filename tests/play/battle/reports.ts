// Battles fought by the server's rule between armies that a seed chooses, for tests, the gallery and the bench.
import army from '#/content/tables/army/army'
import type { Battle, ReportSide } from '#/protocol/battle'
import { type Fighter, playOut, type Side, standing, survivors } from '#/server/battle/rule'
import { Dice } from '#/server/core/Dice'
import { NBattleFate, NBattleReportType, NBattleResult } from '@/core/const/battle'

/**
 * Keeps the army's id and the original number of soldiers beside the values the rule works with,
 * since the report needs both after the fight.
 */
interface Stack extends Fighter {
  armyId: number
  soldiers: number
}
interface Army extends Side {
  fighters: Stack[]
}

interface Setting {
  /** The player who attacks. */
  uid: number | string
  /** Stacks a side. */
  stacks?: number
  /** The most soldiers in a stack. */
  soldiers?: number
  /**
   * Handed on to playOut as it is; 20 when left out.
   */
  rounds?: number
}

/**
 * Indexed by side, then by slot: the attacker has heroes in slots 0 and 1, the defender in slot 0.
 * Further slots find undefined and get no hero.
 */
const HEROES = [[101, 109], [104]]
const NAMES = ['Vera', 'Old Iron']

export function seededBattle(
  seed: number,
  { uid, stacks = 5, soldiers: most = 5, rounds = 20 }: Setting,
): Battle {
  // One Dice serves the two armies and then the fight. An additional draw anywhere shifts all
  // draws after it, so the same seed would then give a different battle.
  const dice = new Dice(seed)
  const muster = (side: number): Army => ({
    slots: Math.max(stacks, 5),
    fighters: Array.from({ length: stacks }, (_, slot): Stack => {
      // Land, air and artillery lines.
      const {
        id: armyId,
        power,
        type: kind,
      } = army.row([10_000, 30_000, 40_000][dice.below(3)]! + 6 + dice.below(2))
      const soldiers = 1 + dice.below(most)
      const hero = HEROES[side]![slot]
      const heroes = hero ? [{ id: hero, skill: hero }] : []
      // Side 1, slot 2 gives "20200", and its soldiers count on from there. The next slot begins
      // at "20300", so ids stay distinct up to 100 soldiers a stack.
      const uuid = String(10_000 * (side + 1) + 100 * slot)
      return { uuid, slot, armyId, kind, power, soldiers, life: power * soldiers, attack: power, heroes }
    }),
  })
  const armies: [Army, Army] = [muster(0), muster(1)]
  // Has to run before describe and survivors, which read from these same armies who is left
  // standing.
  const process = playOut(armies, rounds, dice)
  const describe = (side: number, owner: number | string): ReportSide => ({
    uid: owner,
    attackPointNum: armies[side]!.slots,
    players: [
      {
        uid: owner,
        playerInfo: { username: NAMES[side] },
        heroList: HEROES[side]!.map(id => ({ id, level: 12, star: 1 })),
      },
    ],
    units: armies[side]!.fighters.map((stack: Stack) => ({
      uid: owner,
      armyId: stack.armyId,
      uuid: stack.uuid,
      maxPower: stack.power * stack.soldiers,
      uuids: Array.from({ length: stack.soldiers }, (_, i) => ({
        uuid: String(Number(stack.uuid) + i),
        isDead: i < standing(stack) ? NBattleFate.Live : NBattleFate.Wounded,
      })),
    })),
  })
  // The attacker wins only when no defender is left. If the rounds run out with one still
  // standing, the defender has won.
  return {
    ver: 1,
    fightType: NBattleReportType.PvP,
    result: survivors(armies[1]).length === 0 ? NBattleResult.AttackerWon : NBattleResult.DefenderWon,
    attacker: describe(0, uid),
    defender: describe(1, 1),
    process,
  }
}
