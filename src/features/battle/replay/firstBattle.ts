import type { Battle, ReportStep, ReportUnit } from '#/protocol/battle'
import { NBattleActType, NBattleFate, NBattlePvPDataProcessType as Step } from '@/core/const/battle'

const { Miss, Hit, Crit } = NBattleActType
const SLOTS = 6
/** The ids of players' units lie above this. */
const LAST_SCRIPTED_ID = 1000
/** The script deals 10 to the player's unit, which must stand to fire the last shot. */
const LEAST_LIFE = 20

const extra = (uuid: string, armyId: number, maxPower: number) => ({
  uuid,
  armyId,
  maxPower,
  isDead: NBattleFate.Dead,
  uid: 0,
})
const sturdy = (unit: ReportUnit) => ({ ...unit, maxPower: Math.max(unit.maxPower ?? 0, LEAST_LIFE) })
const enter = (source: string, val: number): ReportStep => ({ t: Step.Enter, tl: 0, source, val, selfVal: 0 })
const attack = (
  tl: number,
  source: string,
  target: string,
  val: number,
  actType: NBattleActType,
): ReportStep => ({
  t: Step.Attack,
  tl,
  source,
  target,
  val,
  actType,
  selfVal: 0,
})

/**
 * The tutorial's first battle follows a script, whatever the server has computed: three helpers clear the front row,
 * the raiders' leader knocks them out, and the player's own unit finishes him.
 */
export function scriptFirstBattle(battle: Battle): Battle {
  const { attacker, defender, process = [] } = battle
  const own =
    process.findLast(({ t, source }) => t === Step.Enter && Number(source) > LAST_SCRIPTED_ID)?.source ?? ''
  const helpers = ['1', '2', '3']
  const leader = '7'
  // The server's own helpers have the same ids, and would never fall.
  const players = (attacker.units ?? []).filter(({ uuid }) => Number(uuid) > LAST_SCRIPTED_ID)
  return {
    ...battle,
    attacker: {
      ...attacker,
      attackPointNum: SLOTS,
      units: [...players.map(sturdy), ...helpers.map(uuid => extra(uuid, 90004, 20))],
    },
    defender: {
      ...defender,
      attackPointNum: SLOTS,
      units: [extra('5', 90003, 0), extra(leader, 90002, 0), extra('6', 90003, 0)],
    },
    process: [
      ...helpers.map((uuid, i) => enter(uuid, i + 1)),
      enter(own, 5),
      enter('5', 3),
      enter('6', 1),
      enter(leader, 5),
      attack(100, '1', '5', 15, Hit),
      attack(200, '2', '6', 15, Hit),
      attack(300, '3', leader, 15, Hit),
      attack(400, own, leader, 3, Miss),
      ...helpers.map(uuid => attack(500, leader, uuid, 20, Crit)),
      attack(500, leader, own, 5, Miss),
      attack(600, own, leader, 5, Hit),
      attack(700, leader, own, 5, Miss),
      attack(800, own, leader, 5, Hit),
    ],
  }
}
