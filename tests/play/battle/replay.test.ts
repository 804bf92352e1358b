/*
 * Plays battle reports in the client and compares the units, panels and messages with what the
 * reports say. The reports come from seededBattle, for a spread of whole battles, or from duel,
 * where the steps are written by hand and the outcome can be worked out on paper. A report goes
 * into start, until polls for the result panel, and standing or unitAt read the field before leave
 * closes it. Since start empties the list of heard messages, whatever dataOf returns belongs to
 * the latest replay.
 */
import { expect, test } from 'vitest'
import type { Battle, ReportSide, ReportStep } from '#/protocol/battle'
import { NBattleFate, NBattleResult, NBattleUnitAction } from '@/core/const/battle'
import type { Node } from '@/engine'
import { seededBattle } from './reports'
import { watching } from './watching'

/**
 * One number per stack, in the order of the report, so it can be compared slot by slot with
 * standing. A side without units gives an empty list, and a unit without uuids counts as 0.
 */
const survivors = ({ units = [] }: ReportSide) =>
  units.map(({ uuids = [] }) => uuids.filter(({ isDead }) => isDead === NBattleFate.Live).length)

/**
 * The sum starts at 1 for the node itself, so a node without children counts as 1.
 */
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1)

test('what stands at the end of twenty battles is what their reports say, and they leave nothing behind', async () => {
  const { game, client, uid, until, result, start, leave, standing } = await watching()
  // The island below goes on living, so only the nodes of the interface are counted.
  const leftovers = () => ({
    nodes: countNodes(client.service('ui').popLayer!.parent!),
    timers: game.pendingTimers,
  })
  // Collects the names of the result panels. Its size must be 2 at the end, which proves that the
  // twenty seeds contain both a victory and a defeat.
  const seen = new Set<string>()
  let afterFirst = { nodes: 0, timers: 0 }
  for (let seed = 1; seed <= 20; seed++) {
    // The number of stacks runs through 2, 3, 4, 1 as the seed grows: seed 3 gives 4, seed 4 gives
    // 1.
    const stacks = 1 + (seed % 4)
    // Seeds 5, 10, 15 and 20 fight with a limit of one round, the others with 20, so that short
    // battles are covered too.
    const battle = seededBattle(seed, { uid, stacks, rounds: seed % 5 ? 20 : 1 })
    await start(battle)
    // Tapped in the first replay alone. The next line runs for all twenty, so the chosen speed has
    // to carry over from one replay to the next.
    if (seed === 1) game.tap('speedBtn')
    expect(game.text('speedBtn')).toBe('X2')
    await until(result)
    await game.wait(1.5)
    expect([standing(0, stacks), standing(1, stacks)]).toEqual([
      survivors(battle.attacker),
      survivors(battle.defender),
    ])
    expect(result()).toBe(battle.result === NBattleResult.AttackerWon ? 'BattleWinPanel' : 'BattleLosePanel')
    expect(client.screen.find('skipBtn')).toBeUndefined()
    seen.add(result()!)
    await leave()
    // The baseline is taken after the first replay has been left, not before it, so nodes that the
    // first replay creates and the client keeps don't count as leftovers. The nineteen replays
    // after it may add nothing to that.
    if (seed === 1) afterFirst = leftovers()
  }
  expect(seen.size).toBe(2)
  expect(client.screen.find('NBattleMain')).toBeUndefined()
  expect(leftovers().nodes).toBeLessThanOrEqual(afterFirst.nodes)
  expect(leftovers().timers).toBeLessThanOrEqual(afterFirst.timers)
  // The replays ran at X2, so a time scale of 1 shows that the last one has put the engine's clock
  // back.
  expect(client.engine.director.timeScale).toBe(1)
  expect(game.errors).toEqual([])
})

/** A tank against stacks of three soldiers with 100 life each; the stacks are named "20", "30" and "40". */
function duel(uid: number | string, steps: Partial<ReportStep>[], maxPower = 300): Battle {
  // The soldiers are numbered upwards from the stack's own id: stack "40" holds "40", "41" and
  // "42". The first soldier therefore shares his id with the stack.
  const stack = (id: number) => ({
    uid: 0,
    armyId: 10001,
    uuid: String(id),
    maxPower,
    uuids: [0, 1, 2].map(i => ({ uuid: String(id + i), isDead: NBattleFate.Live })),
  })
  // The opening steps put the units in place. Their val counts from 1, while the positions in the
  // tests count from 0: stack "30" gets val 2 and is found at position 1. The given steps are
  // spread over defaults, a blow from "10" at "20", so a key that is present with the value
  // undefined still removes its default.
  return {
    fightType: 2,
    result: NBattleResult.AttackerWon,
    attacker: { uid, attackPointNum: 5, players: [{ uid }], units: [{ uid, armyId: 10006, uuid: '10' }] },
    defender: { uid: 0, attackPointNum: 5, units: [20, 30, 40].map(stack) },
    process: [
      { t: 1, tl: 0, source: '10', val: 1 },
      ...[20, 30, 40].map((id, i) => ({ t: 1, tl: 0, source: String(id), val: i + 1 })),
      ...steps.map(step => ({ t: 2, tl: 100, source: '10', target: '20', ...step })),
    ],
  }
}

test('who was attacked defends in the upper half, and loses when the attacker wins', async () => {
  const { uid, until, result, start, standing } = await watching()
  // The sides are swapped but the result stays AttackerWon, carried along in the rest of the
  // report. The player now stands on the defender's side, so the same value has to bring up the
  // losing panel.
  const { attacker, defender, process, ...battle } = duel(uid, [{ source: '20', target: '10', val: 999 }])
  await start({ ...battle, process, attacker: defender, defender: attacker })
  await until(result)
  expect([result(), standing(0, 3), standing(1, 1)]).toEqual(['BattleLosePanel', [3, 3, 3], [0]])
})

test('a stack loses each soldier once, however the hits overlap', async () => {
  const { game, uid, dataOf, until, result, start, leave, unitAt } = await watching()
  // Each stack has three soldiers who share the total, so 300 means 100 each. A hit of 150 takes
  // one soldier and half of the next: 2 stand, and the front one has 50 left. With 250 a soldier
  // has 83; after a hit of 83 there remain 167, which is 2 x 83 + 1, so the third man still stands
  // with 1.
  const cases: [hits: number[], total: number, soldiers: number, life: number | undefined][] = [
    [[30], 300, 3, 70],
    [[100], 300, 2, 100],
    [[150], 300, 2, 50],
    [[150, 100], 300, 1, 50],
    [[100, 100, 100], 300, 0, undefined],
    [[600], 300, 0, undefined],
    // 250 over three soldiers leaves a rest of 1.
    [[83], 250, 3, 1],
  ]
  // The hits of one case share the same tl, so they overlap in time instead of following one
  // another.
  for (const [hits, total, soldiers, life] of cases) {
    await start(
      duel(
        uid,
        hits.map(val => ({ val })),
        total,
      ),
    )
    await until(result)
    await game.wait(1.5)
    const unit = unitAt(1, 0)
    // The hits are in both arrays so that a failure names its case. A stack that is wiped out has
    // no unit any more, which reads as 0 soldiers and an undefined life.
    expect([hits, unit?._army?.maxNum ?? 0, unit?.life]).toEqual([hits, soldiers, life])
    // One message for each fallen soldier, even when a hit is larger than the whole stack: 600
    // against 300 still gives 3, not 6.
    expect(dataOf('NBattle_PosDieArmy')).toHaveLength(3 - soldiers)
    await leave()
  }
  expect(game.errors).toEqual([])
})

test('steps become shots, bullets and hits in their groups, with rounds, crits, misses and a hero', async () => {
  const { game, client, uid, heard, dataOf, until, result, start, unitAt } = await watching()
  // The tl values 100, 200 and 300 make the three groups that are expected below. The step with
  // the unknown kind 9 has to pass without a trace and without an error.
  const battle = duel(uid, [
    { t: 3, val: 101, hero: 101, target: undefined },
    { val: 10, skill: 101, actType: 3 },
    { val: -20, target: '30' },
    // A soldier's id stands for his stack.
    { tl: 200, source: '41', target: '10', val: 0, actType: 1 },
    { t: 9 as never },
    { tl: 300, val: 5 },
  ])
  // The buff names stack "30", which stands at position 1, and that is the one unit expected to
  // have a different model.
  battle.defender.buffs = [{ bufid: 921006, data: ['30'] }]
  await start(battle)
  await until(() => dataOf('NBattle_UnitSkill').length)
  await until(() => unitAt(1, 2))
  expect([0, 1, 2].map(pos => unitAt(1, pos)?.node.name)).toEqual([
    'army_land_1_up',
    'zsw_xiaojinzhu_up',
    'army_land_1_up',
  ])
  // Both texts have to be on the screen in the same poll, since they belong to the same hit.
  await until(() => client.screen.find('CRIT!') && client.screen.find('-10'))
  await until(() => client.screen.find('MISS'))
  await until(result)
  // Turns the messages into one readable line, with a bar wherever a group ends. Returning an
  // empty list makes flatMap drop the other messages.
  const course = heard.flatMap(({ key, data }) => {
    if (key === 'NBattle_ActionGroup') return '|'
    return key === 'NBattle_UnitAction'
      ? `${NBattleUnitAction[data.action]}:${data.toForce}.${data.toPos}`
      : []
  })
  expect(course.join(' ')).toBe(
    'Fire:1.0 Fire:1.1 BulletToTarget:1.0 Hit:1.0 BulletToTarget:1.1 Hit:1.1 | ' +
      'Fire:0.0 BulletToTarget:0.0 Hit:0.0 | Fire:1.0 BulletToTarget:1.0 Hit:1.0 |',
  )
  const hits = dataOf('NBattle_UnitAction').filter(({ action }) => action === NBattleUnitAction.Hit)
  // The sign of the damage is left out of the comparison. The second hit of the first group is
  // told apart by its 0.15, where the other three have 0, and the skill's hit is the one that is
  // marked as merged.
  expect(
    hits.map(({ args, MERGE_ATTACK }) => [args[0], Math.abs(args[1]), args[2], args[7], MERGE_ATTACK]),
  ).toEqual([
    ['Effect_hit_hero', 10, 4, 0, true],
    ['Effect_hit_hero', 20, 1, 0.15, undefined],
    ['Effect_hit_small', 0, 2, 0, undefined],
    ['Effect_hit_big', 5, 1, 0, undefined],
  ])
  expect(dataOf('NBattle_SetRoundNum')).toEqual([1, 2])
  expect(dataOf('NBattle_Shock')).toHaveLength(1)
  expect(client.engine.assets.missingPictures).toEqual(new Set())
  expect(game.errors).toEqual([])
})

test('leaving in the middle ends the timers and the speed; a question that the result overtakes goes away', async () => {
  const { game, client, uid, heard, until, result, start } = await watching()
  await start(seededBattle(3, { uid }))
  game.tap('speedBtn')
  await game.wait(3)
  game.tap('BattleingPanel/back')
  await game.wait(0.5)
  game.tap('ConfirmPanel/button_yes')
  await game.wait(0.6)
  // Empties the array in place, because the listener goes on pushing into this same array.
  // Whatever is heard from here on was sent after the replay had been left.
  heard.length = 0
  await game.wait(3)
  expect(heard.filter(({ key }) => key.startsWith('NBattle'))).toEqual([])
  expect([client.screen.find('NBattleMain'), result(), client.engine.director.timeScale]).toEqual([
    undefined,
    undefined,
    1,
  ])

  // Two light blows make a replay so short that its result arrives while the question about
  // leaving is still open.
  await start(duel(uid, [{ val: 1 }, { tl: 200, val: 1 }]))
  await game.wait(0.4)
  game.tap('BattleingPanel/back')
  await until(() => client.screen.find('ConfirmPanel'))
  await until(result)
  await game.wait(1)
  expect(client.screen.find('ConfirmPanel')).toBeUndefined()
  expect(game.errors).toEqual([])
})
