/*
 * Tests battles from the mustering of a march to the report, partly by direct calls of `fight`,
 * `muster` and `defenceOf`, partly by requests over a player's line. Each test gets a new clock
 * and a new line. Direct fights use made-up units from `troops`, because `fight` marks the fallen
 * as injured. Seeds are passed where chance could tip the result.
 */
import { beforeEach, expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import type { Battle } from '#/protocol/battle'
import { areaAttack } from '#/tests/areaAttack'
import { newClock, rawLine } from '#/tests/rawLine'
import { NBattleFate, NBattleReportType, NBattlePvPDataProcessType as Step } from '@/core/const/battle'
import { ArmyType } from '@/core/const/GameDefine'
import { ArmyState } from '@/data/home'
import { stockOf, store } from '../bag/stock'
import type { Player } from '../core/Player'
import { heroesOf } from '../heroes/heroes'
import { islandOf } from '../home/islands'
import { attackBonus } from './bonuses'
import { defenceOf } from './defence'
import { fight } from './fight'
import { type Force, muster, unitsIn, wildForce } from './forces'

let line: ReturnType<typeof rawLine>
beforeEach(() => {
  newClock()
  line = rawLine()
})

/**
 * Fixed seeds keep the tests repeatable; sixty of them let a small advantage show in the number of
 * wins.
 */
const SEEDS = Array.from({ length: 60 }, (_, seed) => seed)
const guardedArea = () => [...islandOf(line.player).wars.keys()][0]!

/** Fresh units that stand nowhere: stacks as [army id, soldiers]. */
let lastId = 10_000
/**
 * Ids run on through all calls, so units of different forces never share one and the wounded can
 * be matched with the report by id.
 */
const troops = (player: Player, ...stacks: [number, number][]): Force => ({
  player,
  slots: 5,
  heroes: [],
  stacks: stacks.map(([armyId, count], slot) => ({
    slot,
    armyId,
    units: Array.from({ length: count }, () => ({
      id: ++lastId,
      armyId,
      x: 0,
      y: 0,
      state: ArmyState.Normal,
    })),
  })),
})

/** The soldiers that fall when a report's steps are played. */
function fallenBySteps({ attacker, defender, process }: Battle): string[] {
  return [...attacker.units!, ...defender.units!].flatMap(({ uuid, uuids, maxPower }) => {
    const hits = process!.filter(({ t, target }) => t === Step.Attack && target === uuid)
    const lost = hits.reduce((sum, { val }) => sum + val!, 0)
    expect(lost).toBeLessThanOrEqual(maxPower!)
    // Damage is shared by the whole stack, and only full soldiers' worth of it fells anyone, from
    // the end of the list. If 3 soldiers have a `maxPower` of 300 and lose 250, floor(250 / 100) =
    // 2 fall, and `slice(1)` names the last two.
    return uuids!.slice(uuids!.length - Math.floor(lost / (maxPower! / uuids!.length))).map(one => one.uuid)
  })
}

test('with several players on a side, the steps add up to the losses, and the losses are wounded', () => {
  // Both join the server of the first player, with islands of their own.
  const [ally, enemy] = [rawLine('finished', line.server).player, rawLine('finished', line.server).player]
  for (const seed of SEEDS) {
    // Built anew for each seed, since the fight before has left injured units behind.
    const own = {
      ...troops(line.player, [10006, 3], [20006, 2]),
      heroes: [...heroesOf(line.player).heroes.values()],
    }
    const forces = [own, troops(ally, [30006, 4]), troops(enemy, [10007, 2], [30006, 3], [40005, 5])]
    const { battle, won } = fight(NBattleReportType.PvP_Team, forces.slice(0, 2), forces.slice(2), { seed })
    const soldiers = [...battle.attacker.units!, ...battle.defender.units!].flatMap(({ uuids }) => uuids!)
    const reported = soldiers.filter(({ isDead }) => isDead === NBattleFate.Wounded).map(({ uuid }) => uuid)
    // `troops` makes every unit `Normal`, so another state can only come from this fight.
    const wounded = forces.flatMap(unitsIn).filter(({ state }) => state !== ArmyState.Normal)
    // The lists are compared in order: steps, unit records and report must name the same soldiers
    // in the same sequence.
    expect([fallenBySteps(battle), wounded.map(({ id }) => String(id))]).toEqual([reported, reported])
    // A battle that ran out of rounds with attackers still standing would fail here too.
    expect(battle[won ? 'defender' : 'attacker'].allStandings!.survival).toBe(0)
  }
})

test('levels, numbers, kinds and heroes each tip an even fight; one seed is one battle', () => {
  // Takes a function, not a force, so that every battle starts with unhurt units.
  const play = (force: () => Force, seed: number) =>
    fight(NBattleReportType.PvM, [force()], [wildForce('20006,20006,20006,20006')], { seed })
  const wins = (force: () => Force) => SEEDS.filter(seed => play(force, seed).won).length
  // `first` enlarges the first stack only, so `four(20006, 2)` has five soldiers against four.
  const four = (armyId: number, first = 1) =>
    troops(line.player, [armyId, first], [armyId, 1], [armyId, 1], [armyId, 1])
  const heroes = [...heroesOf(line.player).heroes.values()]
  // The yardstick: the same four units on both sides, without heroes.
  const even = wins(() => four(20006))
  const better = [
    () => four(20007),
    () => four(20006, 2),
    () => four(10006),
    () => ({ ...four(20006), heroes }),
  ]
  expect(better.map(force => wins(force) > even)).toEqual([true, true, true, true])
  expect(wins(() => four(30006))).toBeLessThan(even)
  // Wild units are numbered from 1 again in each battle. Forces from `troops` would get new ids
  // the second time, and the two reports would differ.
  const guards = () => wildForce('10006,10006,10007')
  expect(play(guards, 7)).toEqual(play(guards, 7))
})

test('a hero’s own skill raises the units of his class by what its text says, and the report names it', () => {
  const [ranger] = heroesOf(line.player).heroes.values()
  // Without talents and books, only the hero's own skill and his stats can raise anything.
  const hero = { ...ranger!, id: 102, level: 1, star: 0, starExp: 0, skills: [], talents: [] }
  const [land, sea] = [ArmyType.Land, ArmyType.Sea].map(kind => attackBonus([hero], kind))
  const force = { ...troops(line.player, [10006, 1]), heroes: [hero] }
  const [attacker] = fight(NBattleReportType.PvM, [force], [wildForce('10001')]).battle.attacker.players!
  // His `war` stat adds the same share to both kinds, so the difference leaves what the skill
  // gives to land units alone. Shares of 0.08 and 0.05 would make 3 per cent.
  const raise = 100 * (land! - sea!)
  expect(raise).toBeGreaterThanOrEqual(3)
  expect(attacker!.effectBuffs).toContainEqual({ id: 190001, val: expect.closeTo(raise) })
})

// Each row holds the case, the stacks, the heroes and the expected message. `muster` checks a
// slot's capacity before it draws units, so the second row is refused for its number whatever the
// player owns.
test.each([
  ['no unit', [], [], '100013'],
  ['more than a slot holds', [{ pos: 1, armyId: 10006, armyNum: 2 }], [], 'battle_121514'],
  ['a unit that he has not', [{ pos: 1, armyId: 10040, armyNum: 1 }], [], 'battle_units_away'],
  ['a wounded unit', [{ pos: 1, armyId: 40005, armyNum: 1 }], [], 'battle_units_away'],
  ['a slot that he has not', [{ pos: 21, armyId: 10006, armyNum: 1 }], [], ''],
  ['a hero that he has not', [{ pos: 1, armyId: 10006, armyNum: 1 }], [109], ''],
])('a march with %s is refused', (_, armyList, heroList, message) => {
  // Compares the whole message; a plain string given to `toThrow` would also accept a longer one
  // that contains it.
  expect(() => muster(line.player, { armyList, heroList })).toThrow(expect.objectContaining({ message }))
})

test('a stage is fought once: its request does not start the next one', () => {
  // Built once and sent twice, so the second request still names the stage that the first has won.
  const attack = areaAttack(line.player, guardedArea())
  expect(line.ask('NBATTLE_START_PVE_OBSTACLE', attack).battle.result).toBe(1)
  expect(line.told('PUSH_TILE_PVE')[0].nowAreaWar.pveId).toBe(attack.pveId + 1)
  expect(line.ask('NBATTLE_START_PVE_OBSTACLE', attack)).toBe('That has just changed. Take another look.')
})

test('the chosen defence stands in its slots, and the strongest others fill the rest', () => {
  const { changedHeroes } = line.ask('SetDefenseArmy', { armyInfo: [{ pos: 1, armyId: 20004 }], heroIds: [] })
  // Hero 101 was the only defender, so an empty choice changes him and nobody else.
  expect(changedHeroes).toMatchObject([{ id: 101, def: 0 }])
  expect(defenceOf(line.player).stacks.map(({ armyId }) => armyId)).toEqual([
    10008, 20004, 10008, 10006, 10006,
  ])
})

test('a potion counts as the formation shows it, but not against the world boss; a piglet leads the best land unit', () => {
  const { player } = line
  const attackers = () => [troops(player, [20006, 1], [10006, 1], [10007, 2])]
  const side = (type: NBattleReportType) => fight(type, attackers(), [wildForce('10001')]).battle.attacker
  const powers = (type = NBattleReportType.PvM) => side(type).units!.map(({ maxPower }) => maxPower!)
  const [ship, tank] = powers()
  // Leaves exactly one tonic in the bag, whatever the player began with.
  store(player, 'items', ITEM.powerTonic, 1 - stockOf(player, 'items', ITEM.powerTonic))
  line.ask('ITEM_USE', { itemid: ITEM.powerTonic, amount: 1 })
  expect([powers()[0], powers()[1]! / tank!]).toEqual([ship, expect.closeTo(1.1, 1)])
  // Less, not equal: against the boss the bonuses that `tank` had before the potion are gone as
  // well.
  expect(powers(NBattleReportType.PvB)[1]).toBeLessThan(tank!)

  const { buildings } = islandOf(player)
  const [statue] = buildings.values()
  // Clears the island of building 4121 first, so that the report without buffs can be compared
  // with the one after it is put up.
  for (const one of buildings.values()) if (one.buildingId === 4121) one.buildingId = statue!.buildingId
  expect(side(NBattleReportType.PvM).buffs).toEqual([])
  Object.assign(statue!, { buildingId: 4121, broken: 0 })
  const { buffs, units } = side(NBattleReportType.PvM)
  // Both 10006 and 10007 are land units, yet only the third stack, the stronger, is named.
  expect(buffs).toEqual([{ bufid: 921006, data: [units![2]!.uuid] }])
})
