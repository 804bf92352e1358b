/*
 * Plays requests of the home island through a raw line to the server and checks the answers, the
 * messages pushed along with them and the server's own records. Before each test a new clock and a
 * new line are made, and the small helpers look up whatever line is current, so a test may put a
 * rich or a new player in its place. Time passes only when a test advances the clock, which makes
 * harvests, training and energy exact to the second. Many tests prepare a situation by changing
 * the live records directly and then send requests as a client would.
 */
import { beforeEach, expect, test } from 'vitest'
import { experienceAt } from '#/content/tables/curves'
import { SIZES } from '#/content/tables/goods/ids'
import item from '#/content/tables/goods/item'
import area_unlock from '#/content/tables/island/area_unlock'
import building from '#/content/tables/island/building'
import { START } from '#/content/tables/island/start'
import vip from '#/content/tables/shop/vip'
import type { Id } from '#/protocol/core'
import { areaAttack, weakenGuards } from '#/tests/areaAttack'
import { newClock, rawLine } from '#/tests/rawLine'
import { ArmyState } from '@/data/home'
import type { FakeHost } from '@/engine'
import type { RequestName } from '@/net/ids'
import { stockOf, store } from '../bag/stock'
import { seconds } from '../core/time'
import { admit } from '../hospital/wards'
import { meansOf } from '../player/means'
import { progressOf } from '../player/progress'
import { kingdomOf } from '../throne/Kingdom'
import { vipOf } from '../vip/standing'
import { coinsFor, coinsIn } from './income'
import { islandOf } from './islands'

/**
 * The wording is written out here, so the tests compare what a player reads.
 */
const CHANGED = 'That has just changed. Take another look.'

/** The king's title that brings 5 % more coins. */
const COINS_TITLE = 6
/** Cells of the finished town: free for a house, under a house, under a tree, in the bay, and still locked. */
const FREE = { x: 12, y: 24 }
/**
 * A house of row 1717 stands here, which the test of the visit looks up by this cell.
 */
const TAKEN = { x: 24, y: 12 }
const TREE = { x: 35, y: 23 }
const WATER = { x: 12, y: 16 }
/**
 * Lies in area 604: the test that wins this area puts a unit on the same cell afterwards.
 */
const LOCKED = { x: 20, y: 8 }

let clock: FakeHost
let line: ReturnType<typeof rawLine>
// The clock comes before the line, because the island gives its houses times that are counted from
// the current second.
beforeEach(() => {
  clock = newClock()
  line = rawLine()
})

const ask = (name: RequestName, params?: object) => line.ask(name, params)
/**
 * These are the server's live records and no copies. What a test writes into them counts for the
 * next request, and a value that is needed for a later comparison has to be read out beforehand.
 */
const island = () => islandOf(line.player)
const resources = () => meansOf(line.player).resources
const buildings = (row: number) => [...island().buildings.values()].filter(one => one.buildingId === row)
/** The first of them. */
const own = (row: number) => buildings(row)[0]!.id
const units = (row: number) => [...island().units.values()].filter(one => one.armyId === row)
/** Everything that a client is told at a login. */
const everything = () => ask('LOGIN', { token: line.player.account })

test('a house is bought, makes coins and is harvested', () => {
  const { coin } = resources()
  const { exp } = progressOf(line.player)
  ask('BUILD_BUILDING', { buildingId: 1701, ...FREE })
  const [house] = line.told('PUSH_BUILDING')
  // The house costs 50 coins and brings 10 experience.
  expect([resources().coin, progressOf(line.player).exp]).toEqual([coin - 50, exp + 10])
  expect(line.told('PUSH_STAR')).toEqual([{ power: island().power }])

  // In the second of its purchase the house has nothing to give yet; the first coins take a
  // minute.
  expect(ask('GET_ORDER', { id: house.id })).toBe(CHANGED)
  clock.advance(60)
  // The fountain makes it 10.6.
  expect(ask('GET_ORDER', { id: house.id })).toEqual({ crit: false, reward: { resource: { coin: 11 } } })
  expect(resources().coin).toBe(coin - 50 + 11)
  // The next minute counts from the moment when the last one was full, so the time moves on by
  // exactly 60.
  expect(line.told('PUSH_BUILDING')).toMatchObject([{ proTime: house.proTime + 60 }])
  // After a night it holds ten minutes' coins.
  clock.advance(8 * 3600)
  // Eight hours would be 480 minutes, but the house stops at ten: 10 × 10.6 = 106.
  expect(ask('GET_ORDER', { id: house.id }).reward.resource.coin).toBe(106)
})

// The parameters are functions because this table is built before any line exists; own and others
// can find their ids only once the test runs. The last column is just the beginning of the
// expected answer, so '1' accepts whatever starts with that digit.
test.each<[string, RequestName, () => object, string]>([
  ['ground under a house', 'BUILD_BUILDING', () => ({ buildingId: 1701, ...TAKEN }), 'It doesn’t fit here'],
  ['ground under a tree', 'BUILD_BUILDING', () => ({ buildingId: 4001, ...TREE }), 'It doesn’t fit here'],
  ['a house on water', 'BUILD_BUILDING', () => ({ buildingId: 1701, ...WATER }), 'It doesn’t fit here'],
  ['a locked area', 'BUILD_BUILDING', () => ({ buildingId: 1701, ...LOCKED }), 'It doesn’t fit here'],
  ['what has to be researched', 'BUILD_BUILDING', () => ({ buildingId: 1730, ...FREE }), CHANGED],
  ['what is too dear', 'BUILD_BUILDING', () => ({ buildingId: 1707, ...FREE }), 'Not enough coins'],
  [
    'what opens at a later level',
    'BUILD_BUILDING',
    () => ({ buildingId: 4201, ...FREE }),
    'Opens at level 16',
  ],
  ['a second academy', 'BUILD_BUILDING', () => ({ buildingId: 2601, ...FREE }), 'You have all of these'],
  ['a box that he has not', 'Build_ByBox', () => ({ buildId: 1709, ...FREE }), CHANGED],
  ['a move onto another', 'BUILD_MOVE', () => ({ id: own(1709), ...TAKEN }), '22 1'],
  ['somebody else’s house', 'BUILD_MOVE', () => ({ id: others(1709), ...FREE }), '23 1'],
  ['somebody else’s merge', 'BUILDING_MERGE', () => ({ targetId: own(1709), delId: others(1709) }), '23 1'],
  ['a merge of two kinds', 'BUILDING_MERGE', () => ({ targetId: own(1709), delId: own(1708) }), '1'],
  ['a merge with itself', 'BUILDING_MERGE', () => ({ targetId: own(1709), delId: own(1709) }), '1'],
  ['the last collector', 'DELETE_BUILDING', () => ({ id: own(1801) }), 'This building stays'],
  ['an area without neighbours', 'UNLOCK_AREA_WAR', () => ({ id: 410 }), 'Open an area next to it first'],
  ['an area of his own', 'UNLOCK_AREA_WAR', () => ({ id: 806 }), '1'],
  ['a stranger’s island', 'VISIT', () => ({ uid: 5 }), 'You can only visit friends'],
])('refused is %s, and nothing has changed', (_, name, params, answer) => {
  // Enough for a house of 50 coins but not for row 1707, so each of the other cases is refused for
  // its own reason and not for want of money.
  resources().coin = 1000
  // The whole login answer serves as the picture of the player's state. The clock stands still
  // between the two, so no time in it can differ by itself.
  const before = everything()
  expect(ask(name, params())).toMatch(new RegExp(`^${answer}`))
  expect(everything()).toEqual(before)
})

/** A building that belongs to another player of the same server. */
function others(row: number) {
  // Joins the server of the asking player, so that the id is known there and only the owner is
  // wrong.
  const { player } = rawLine('finished', line.server)
  return [...islandOf(player).buildings.values()].find(one => one.buildingId === row)!.id
}

test('no stored unit comes out at a cell that doesn’t exist, though its number is that of a free one', () => {
  const rich = rawLine('rich')
  // A warehouseId of '0' marks a unit that isn't stored, so this finds one that is.
  const { id } = islandOf(rich.player).troops.find(({ warehouseId }) => warehouseId !== '0')!
  const takeOut = (x: number, y: number) => rich.ask('MOVE_ARMY_OUT_WAREHOUSE', { id, x, y })
  // With cells numbered as 1000 × x + y, the cell 11, 1024 gets 12024, the same as 12, 24. Each
  // coordinate therefore has to be checked by itself before they are joined to a number.
  expect(takeOut(FREE.x - 1, FREE.y + 1000)).toBe('1 bad y')
  // The same unit then comes out at the real cell, which shows that the cell was free and that the
  // refusal has left the unit in store.
  expect(takeOut(FREE.x, FREE.y)).toEqual({})
})

test('things move, and change places', () => {
  const [house, fountain] = [buildings(1709)[0]!, buildings(4143)[0]!]
  // The cells are copied before anything moves, since house and fountain are live records.
  const [from, other] = [
    { x: house.x, y: house.y },
    { x: fountain.x, y: fountain.y },
  ]
  expect(ask('BUILD_MOVE', { id: house.id, ...FREE })).toMatchObject({ ...from, building: FREE })
  // The new house fits only if the move has really cleared the old ground.
  expect(ask('BUILD_BUILDING', { buildingId: 1701, ...from })).toEqual({})

  // The house stands on the free cell by now, so after the exchange it has the fountain's place
  // and the fountain has FREE. That is why building there is refused next.
  const swapped = ask('CHANGE_POSITION', { ida: house.id, atype: 1, idb: fountain.id, btype: 1 })
  expect(swapped).toMatchObject({ infos: [other, FREE], types: ['1', '1'] })
  expect(ask('BUILD_BUILDING', { buildingId: 1701, ...FREE })).toBe('It doesn’t fit here')
})

test('two merge, and of a row the middle one is left over', () => {
  const three = units(10006).map(({ id }) => id)
  const { exp } = progressOf(line.player)
  const merged = ask('ARMY_BATCH_MERGE', { armyIds: three })
  // The first takes in the third and becomes 10007, while the second stays as it was. Both remain,
  // so both ids are answered, in the order in which they were sent.
  expect(merged).toEqual({ res: 'suc', armyId: 10007, targetIds: three.slice(0, 2) })
  expect(
    [units(10007), units(10006), line.told('ARMY_DROP_LIST')[0].delArmys].map(({ length }) => length),
  ).toEqual([1, 1, 1])
  // Experience follows the upgrade price of the new row: 20 × 64 = 1280, and a fifth of it is 256.
  // Only one pair has merged, so it counts once.
  expect(progressOf(line.player).exp).toBe(exp + (20 * 2 ** 6) / 5)

  const [one, other] = buildings(1705).map(({ id }) => id)
  // One id goes out as a string and the other as a number; the server has to take both, and it
  // answers targetId as a string.
  const params = { targetId: String(one), delId: other, isNew: 0 }
  expect(ask('BUILDING_MERGE', params)).toEqual({ res: 'suc', buidingId: 1706, targetId: String(one) })
  // One request may tell the daily quests at most once, however many deeds it contains.
  expect(line.told('PUSH_DAILY_QUEST_INFO').length).toBeLessThan(2)
})

// The numbers in the list are the minutes that each house has waited. The last column, when it is
// 1, adds a house from the build bar, which is bought during the merge.
test.each<[string, number, number[], isNew?: number]>([
  ['a ready house and one that has just begun', 1701, [1, 0]],
  ['three that have waited for different times', 1703, [2, 5, 9]],
  ['two that are full', 1708, [10, 600]],
  ['a full one and one from the build bar', 1701, [10], 1],
  ['a full one of level 5 and one from the build bar', 1705, [10], 1],
])('%s hold as many coins when they have merged', (_, buildingId, minutes, isNew = 0) => {
  // Called twice for two equal sets, one harvested singly and one merged. Both go onto the same
  // cells, which BUILD_BUILDING would refuse; the island is therefore called directly.
  const build = () =>
    minutes.map((waited, i) => {
      const place = { x: FREE.x + 2 * i, y: FREE.y }
      // proTime is the moment when the first minute's coins are ready: after 0 minutes of waiting
      // it lies 60 seconds ahead, after 1 it is now, and after 10 it is 540 seconds ago.
      return island().build({ id: buildingId, ...place }, { proTime: seconds() + 60 * (1 - waited) }).id
    })
  // A house that isn't ready answers with a text, which has no reward and counts as 0.
  const harvest = (ids: Id[]) =>
    ids.reduce<number>((sum, id) => sum + (ask('GET_ORDER', { id }).reward?.resource.coin ?? 0), 0)
  const apart = harvest(build())
  const buildingIds = build()
  const { coin } = resources()
  const { targetIds } = ask('BUILDING_BATCH_MERGE', { buildingIds, isNew })
  // Zero unless a house from the build bar had to be paid for.
  const price = coin - resources().coin
  const gain = harvest(targetIds) - apart
  // Merging must never lose coins that were waiting. It may bring a few more, but less than the
  // price of the added house, or else buying and merging would pay for itself. Without a price the
  // limit is one production of the next row and a tenth.
  expect(gain).toBeGreaterThanOrEqual(0)
  // Coins are counted in what the new house makes at a time.
  expect(gain).toBeLessThan(price || 1.1 * building.row(buildingId + 1).para)
})

test('a unit of a new level is shown, and brings another one once', () => {
  for (const _ of [1, 2]) island().station({ id: 10010, x: 0, y: 0 })
  const [one, other] = units(10010)
  ask('ARMY_MERGE', { targetId: one!.id, delId: other!.id })
  const due = (armyTips: string) => [{ shareTips: { buildingTips: '', armyTips } }]
  expect(line.told('PUSH_MAX_ITEM')).toEqual(due('10011'))
  // Once the client has reported the unit as seen, the hint is pushed again, now empty.
  ask('SetMaxItem', { type: 1, itemid: '10011' })
  expect(line.told('PUSH_MAX_ITEM')).toEqual(due(''))
  // A client that has missed the first answer must learn that there is no more to claim.
  expect([10011, 10011, 10012].map(armyid => ask('ShareDoubleArmy', { armyid }))).toEqual([{}, {}, '1'])
  // Two claims were both answered as a success, yet the box holds a single unit.
  expect(ask('LOGIN', { token: line.player.account }).armyBoxs).toContainEqual({ armyId: 10011, armyNum: 1 })
})

test('the first level 4 unit, too, brings another one of its kind', () => {
  const { ask, player } = rawLine('new')
  const ids = [1, 2].map(() => islandOf(player).station({ id: 10003, x: 0, y: 0 }).id)
  const [targetId, delId] = ids
  ask('ARMY_MERGE', { targetId, delId })
  // The claim names another id than that of the merged unit, and still the gift must be a 10004.
  ask('ShareDoubleArmy', { armyid: 30008 })
  expect(ask('LOGIN', { token: player.account }).armyBoxs).toEqual([{ armyId: 10004, armyNum: 1 }])
})

test('an army building trains one unit after the other', () => {
  const barracks = buildings(1045)[0]!
  const [near, far] = [
    { x: 17, y: 33 },
    { x: 16, y: 32 },
  ]
  const order = (place: object) => ask('BUILD_ORDER', { id: barracks.id, ...place })
  // Units are pushed in other states as well; only those in the normal state have finished their
  // training.
  const trained = () => line.told('PUSH_ARMY').filter(({ state }) => state === ArmyState.Normal)
  order(near)
  order(far)
  expect(barracks).toMatchObject({ curProductNum: 2 })
  clock.advance(barracks.proLastTime!)
  // Only the first unit is done after one training time, and it is told with the cell of its
  // barracks.
  expect(trained()).toMatchObject([{ ...near, bx: barracks.x, by: barracks.y }])
  clock.advance(barracks.proLastTime!)
  // The second began when the first had finished. A proTime of 0 means that the building is idle
  // again.
  expect([trained().length, barracks.proTime]).toEqual([2, 0])
})

test('units that are ordered just before a new level and then cancelled bring no experience', () => {
  const progress = progressOf(line.player)
  // Ten short of the next level, so that the first order is enough to reach it.
  progress.exp = experienceAt(progress.level) - 10
  const { exp, level } = progress
  const order = () => ask('BUILD_ORDER', { id: own(1045), x: 17, y: 33 }).building.productIds[0]
  const armyid = order()
  const gained = progress.exp - exp
  expect(progress.level).toBe(level + 1)
  ask('ARMY_CANCEL_PRODUCE', { buildingid: own(1045), armyid })
  order()
  // Cancelling and ordering again must end exactly where the first order ended; otherwise a player
  // could repeat the two for experience.
  expect(progress).toMatchObject({ level: level + 1, exp: exp + gained })
})

test('speed-ups that were chosen while more time was left, and aren’t needed any more, stay in the bag', () => {
  const [training, healing] = [SIZES.trainingSpeedup, SIZES.healingSpeedup]
  const held = () => [training, healing].map(itemId => stockOf(line.player, 'items', itemId))
  // Far more than needed, so that the surplus shows. The count is taken only after this.
  for (const itemId of [training, healing]) store(line.player, 'items', itemId, 100)
  const before = held()
  ask('BUILD_ORDER', { id: own(1045), x: 17, y: 33 })
  // Read before the speed-ups are used, as the expected number is worked out from the full time.
  const trainingTime = buildings(1045)[0]!.proLastTime!
  expect(ask('USE_PROP_SPEED_ARMY', { buildId: '', armyid: '', itemId: training, itemNum: 100 })).toEqual({})
  admit(line.player, [island().troops[0]!])
  const { durationTime } = ask('ARMY_HEAL', { id: 1 })
  expect(ask('ITEM_USE', { itemid: healing, amount: 100 })).toEqual({})
  // Each item takes off a fixed time and the last may be used in part: for 250 seconds and items
  // of 60, five of the hundred would go.
  const needed = [trainingTime, durationTime].map((time, i) =>
    Math.ceil(time / Number(item.row([training, healing][i]!).para1)),
  )
  expect(held()).toEqual(before.map((count, i) => count - needed[i]!))
})

test('a bonus on the training speed shortens the training', () => {
  const barracks = buildings(1045)[0]!
  vipOf(line.player).points = vip.row(10).vip_point
  ask('BUILD_ORDER', { id: barracks.id, x: 17, y: 33 })
  // The bonus divides the time and isn't subtracted from it: at 10 %, 100 seconds become 91 and
  // not 90.
  expect(barracks.proLastTime).toBe(Math.ceil(building.row(1045).produce_time / 1.1))
})

test('work on the island takes energy, which returns with time', () => {
  const points = () => ask('LOGIN', { token: line.player.account }).energy[0].point
  expect(ask('RemoveHomeObstaclePoint', TREE).reward).toMatchObject({
    exp: 3,
    resource: { coin: expect.any(Number) },
  })
  expect(points()).toBe(99)
  // The wait for a new point has run since the first tree was removed. After 299 seconds the
  // energy is emptied by hand, the next tree is refused, and one second later the point is there.
  clock.advance(299)
  meansOf(line.player).energies[0]!.point = 0
  expect(ask('RemoveHomeObstaclePoint', { x: 34, y: 24 })).toBe('Out of energy. Take a breather!')
  clock.advance(1)
  expect(ask('RemoveHomeObstaclePoint', { x: 34, y: 24 }).reward.exp).toBe(3)
})

test('an area is paid for, fought for, and then free ground', () => {
  resources().coin = 1_000_000
  const house = { buildingId: 1701, ...LOCKED }
  // The town opens with 13 areas, two of which every player starts with. That makes 11 unlocks, so
  // this one is the twelfth and is priced by row 12.
  expect(ask('UNLOCK_AREA_WAR', { id: 604 })).toEqual({ unlockArea: 12 })
  expect(resources().coin).toBe(1_000_000 - area_unlock.row(12).cost_coin)
  expect(line.told('PUSH_TILE_PVE')).toMatchObject([{ msgType: 1, nowAreaWar: { areaId: 604, finish: 0 } }])
  // To ask again costs nothing, and the next one is for a higher level.
  expect(ask('UNLOCK_AREA_WAR', { id: 604 })).toEqual({ unlockArea: 12 })
  expect(ask('UNLOCK_AREA_WAR', { id: 608 })).toBe('Your level is too low')
  // Paying alone opens nothing: until the guards are beaten the ground stays locked.
  expect(ask('BUILD_BUILDING', house)).toBe('It doesn’t fit here')

  weakenGuards(line.player, 604)
  ask('NBATTLE_START_PVE_OBSTACLE', areaAttack(line.player, 604))
  const [{ msgType, nowAreaWar }] = line.told('PUSH_TILE_PVE')
  expect([msgType, nowAreaWar.finish, line.told('PUSH_AREA')]).toEqual([2, 1, [{ areaId: 604 }]])
  const [{ armyId }] = nowAreaWar.pve_node.armyList
  // The unit won in the fight can now stand on the cell that refused a house above.
  expect(ask('ARMY_PUT', { armyId, x: 20, y: 8 })).toEqual({})
})

test('while the collector works, houses bring it their coins', () => {
  const collector = buildings(1801)[0]!
  ask('BUILD_BUILDING', { buildingId: 1701, ...FREE })
  const house = buildings(1701)[0]!
  // Puts the harvest of all other buildings out of reach, so that the collector finds coins in
  // this one house only.
  for (const one of island().buildings.values()) if (one !== house) one.proTime = Number.MAX_SAFE_INTEGER
  collector.proTime = 0
  ask('BUILD_ORDER', { id: collector.id })
  clock.advance(5 * 3600)
  // The collector works for four of the five hours: 240 × 10.6 = 2544 coins from the house. Its
  // own harvest adds 5 %, 2671.2, rounded up to 2672.
  const [{ collect }] = line.told('PUSH_AutoCollect')
  expect(collect).toEqual([
    {
      collectorid: collector.id,
      buildingid: house.id,
      reward: { resource: { coin: Math.ceil(240 * 10.6) } },
    },
  ])
  // For four of the five hours, 10.6 coins a minute and the collector's 5 %.
  expect(ask('GET_ORDER', { id: collector.id }).reward.resource.coin).toBe(Math.ceil(1.05 * 240 * 10.6))
  expect(ask('GET_ORDER', { id: collector.id })).toBe(CHANGED)
  // In the fifth hour nobody collects, so the house fills up to its ten minutes again.
  expect(ask('GET_ORDER', { id: house.id }).reward.resource.coin).toBe(106)
})

test('a merged house whose coins the collector has taken holds no more than others from then on', () => {
  line = rawLine('rich')
  const houses = [...island().buildings.values()].filter(one => building.row(one.buildingId).group === 1700)
  const [merged, twin, other] = houses.map(({ id }) => id)
  // The first two become 1708 and the rest 1709, so that the merged house ends on the same row as
  // the others. A proTime of 0 makes them long since full.
  for (const [i, house] of houses.entries())
    Object.assign(house, { buildingId: i < 2 ? 1708 : 1709, proTime: 0 })
  ask('BUILDING_BATCH_MERGE', { buildingIds: [merged, twin], isNew: 0 })
  const collector = [...island().buildings.values()].find(
    one => building.row(one.buildingId).group === 1800,
  )!.id
  ask('BUILD_ORDER', { id: collector })
  clock.advance(3 * 86_400)
  ask('GET_ORDER', { id: collector })
  // A merged house may hold more than usual for the coins it took over. Once these are collected,
  // the extra room must be gone, too.
  const [mergedCoins, otherCoins] = [merged, other].map(id => ask('GET_ORDER', { id }).reward.resource.coin)
  expect(mergedCoins).toBe(otherCoins)
})

test('coins that the collector has made keep the bonus under which they were made', () => {
  const collector = buildings(1801)[0]!
  const kingdom = kingdomOf(line.server)
  const made = (title?: number) => {
    collector.proTime = collector.proCount = 0
    if (title) kingdom.appoint(title, line.player)
    ask('BUILD_ORDER', { id: collector.id })
    clock.advance(3600)
    // The title is taken away before the harvest, so its bonus can only come from the time of
    // production.
    if (title) kingdom.appoint(title)
    return ask('GET_ORDER', { id: collector.id }).reward.resource.coin
  }
  // The first time it also finds what has waited in the houses.
  const [, plain] = [made(), made()]
  // The 5 % join the bonus that is there already and don't multiply it: 1.065 / 1.015 is about
  // 1.049.
  expect(made(COINS_TITLE) / plain!).toBeCloseTo(1 + 0.05 / 1.015, 2)
})

test('a friend’s island can be visited', () => {
  const [{ targetUid }] = everything().friends
  const { areas, data } = ask('VISIT', { uid: targetUid })
  // The 27 areas are 13 of the town, 13 of the outskirts and the bay.
  expect([areas.length, data.find(({ x, y }: typeof TAKEN) => x === TAKEN.x && y === TAKEN.y)]).toEqual([
    27,
    { ...TAKEN, im: true, li: [{ i: 1717, t: 1 }] },
  ])
})

test('a new player has what the tutorial asks of him', () => {
  line = rawLine('new')
  // Before the tutorial ends, the first area is still locked and its houses are ruins.
  Object.assign(island(), { areas: [...START.areas], unlocks: 0 })
  for (const house of buildings(1701)) house.broken = 1
  const merge = (row: number) => {
    const [one, other] = units(row)
    return ask('ARMY_MERGE', { targetId: one!.id, delId: other!.id }).armyId
  }
  // The order matters: the third merge can use the two 10002 that the first two have made.
  expect([merge(10001), merge(10001), merge(10002)]).toEqual([10002, 10002, 10003])
  expect(line.told('PUSH_MAX_ITEM')).toEqual([])
  ask('SaveGuideStep', { text: '3' })
  expect(ask('UNLOCK_AREA_WAR', { id: 805 })).toEqual({ unlockArea: 1 })
  ask('NBATTLE_START_PVE_OBSTACLE', areaAttack(line.player, 805))
  const ruins = buildings(1701).map(({ id }) => ask('BUILD_REPAIR', { id }))
  // The ruins can be repaired only now that their area is won, and the saved step comes back at
  // the login.
  expect([ruins, everything().guide_info]).toEqual([[{}, {}, {}], '3'])
})

test('who begins after the tutorial can harvest, merge and repair at once', () => {
  line = rawLine('new')
  // Two of the ruins are repaired at the start, with coins ready at once; the third is still
  // broken.
  const [one, other, ruin] = buildings(1701).map(({ id }) => id)
  expect([ask('GET_ORDER', { id: one }), ask('BUILD_REPAIR', { id: ruin })]).toMatchObject([
    { reward: {} },
    {},
  ])
  expect(ask('BUILDING_MERGE', { targetId: one, delId: other })).toMatchObject({ buidingId: 1702 })
})

test('coins for a deed follow houses that are ahead of the player’s level, and less for a lower deed', () => {
  const { level } = progressOf(line.player)
  const usual = coinsFor(line.player, 5)
  const house = [...island().buildings.values()].find(one => building.row(one.buildingId).group === 1700)
  // Changes the row in place, which raises the income at once while the player's level stays the
  // same.
  house!.buildingId = 1730
  const rich = coinsFor(line.player, 5)
  expect(rich).toBeGreaterThan(10 * usual)
  // With a lead above 1 the usual income cancels out, and five minutes for a deed are just 300
  // seconds of the player's own income.
  expect(rich / coinsIn(line.player, 300)).toBeCloseTo(1)
  // The lead stays that of the player's own level; only the usual income is taken from the lower
  // one.
  expect(coinsFor(line.player, 5, level - 1)).toBeLessThan(rich)
})
