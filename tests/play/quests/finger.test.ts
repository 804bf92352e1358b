/*
 * Checks where the guide's finger points, when it gives up and what ends it. The tests start a
 * guide through the client's taskGuide service, let game time pass, and compare its Target with
 * the map's items, or tap along until the guide is over. Several first rewrite client data, a
 * table row or the ids of buildings and units, so that just one answer is right.
 */
import { expect, test } from 'vitest'
import dailyTask from '#/content/tables/quests/dailyTask'
import task from '#/content/tables/quests/task'
import { startOfWay } from '#/content/tables/quests/ways'
import { play } from '#/tests/play'
import { Pupil } from '../tutorial/Pupil'
import { followFinger } from './followFinger'

const [PRODUCER, COLLECTOR, BARRACKS, ACTIVITY, MINE] = [4, 8, 12, 19, 20]
const [LAND, AIR] = [101, 301]
/** Conditions of quests. */
const [UNIT, TRAINED] = [102, 106]
/** The conditions of daily quests that count merged buildings and units. */
const [BUILDING_MERGES, MERGES] = [302, 303]

/** Starts a guide of one step, of a type that no row of our tables begins with. */
async function guided(player: 'rich' | 'new', type: number, para: number) {
  const game = await play({ player })
  const { service } = game.client
  await game.wait(2)
  // This changes the client's table row in place and keeps its other fields. It has to happen
  // before the guide starts, or the first step would run with the row's own type.
  Object.assign(service('table').getTableDataById('guide_free', 501)!, { type })
  service('taskGuide').StartSpecialGuide(501, para)
  await game.wait(1)
  return { game, finger: service('taskGuide'), map: service('ui').HomeMap as any }
}

test.each([
  [BARRACKS, LAND, (map: any) => map.getBuildingItemByArmyGroup(LAND)],
  [MINE, 0, (map: any) => map.getBuildingItemByBuildingGroup(3000)],
  [COLLECTOR, 0, (map: any) => map.getBuildingItemByBuildingGroup(1800)],
])('a step of type %i points at its building', async (type, para, building) => {
  const { finger, map } = await guided('rich', type, para)
  expect(finger.Target).toBe(building(map).node)
})

test.each([
  [BARRACKS, AIR, '100503'],
  [MINE, 0, 'public300'],
])('a step of type %i ends with a tip when its building is missing', async (type, para, tip) => {
  const { game, finger } = await guided('new', type, para)
  expect(finger.Guiding).toBe(false)
  expect(game.screenTexts()).toContain(game.client.service('local').getText(tip))
})

test('a step that finds nothing keeps searching, and the activity step opens the rally boss’s page', async () => {
  const { game, finger } = await guided('rich', PRODUCER, 1)
  expect([finger.Guiding, finger.Target]).toEqual([true, null])
  // The guide is still searching and isn't started again: it takes up the new type from the same
  // row, which is why the change alone brings it to an end.
  Object.assign(game.client.service('table').getTableDataById('guide_free', 501)!, { type: ACTIVITY })
  await game.wait(2)
  expect(finger.Guiding).toBe(false)
  expect(game.screenTexts()).toContain('Searches left today: 20')
})

test.each([
  ['task_daily', 'D/progress'],
  ['task_alliance', 'joinView'],
  ['task_equipment', 'slot301_2'],
])('the finger of %s leads into its feature', async (name, goal) => {
  const game = await play()
  const { service, screen, engine } = game.client
  await game.wait(2)
  service('taskGuide').StartTaskGuide(task.rows.find(row => row.mission_name === name)!.id)
  // Eight steps are the most that a way may take. A turn that finds neither hand nor tip only
  // waits, for instance while a panel is opening.
  for (let steps = 0; steps < 8 && service('taskGuide').Guiding; steps++) {
    await game.wait(2)
    const hand = screen.find('TipsGuide/Hand') ?? screen.find('TaskGuide/tip')
    if (hand) new engine.Finger(game.client.reach.spotOf(hand).point).lift()
  }
  await game.wait(1)
  expect(screen.find(goal)).toBeDefined()
})

test('the finger outlasts the next nudge for idle players', async () => {
  const game = await play()
  const finger = game.client.service('taskGuide')
  // A turn lasts 8 seconds, so the guides start at 3, 11, 19 and 27 seconds and are checked 5
  // seconds later. This way a nudge that comes at intervals meets them at different moments.
  for (let turn = 0; turn < 4; turn++) {
    await game.wait(3)
    finger.StartSpecialGuide(startOfWay('recruit'))
    await game.wait(5)
    expect(finger.Guiding).toBe(true)
  }
})

test('the hand leaves the barracks after five seconds or once the quest is done, and a merge ends its guide', async () => {
  const game = await play({ player: 'new' })
  const { service, screen } = game.client
  const finger = service('taskGuide')
  await game.wait(2)
  const asksFor = (asked: number) => task.rows.find(({ condition }) => condition === asked)!.id
  finger.StartTaskGuide(asksFor(TRAINED))
  await game.wait(2)
  expect([finger.Target?.name, screen.find('TipsGuide/Hand') !== undefined]).toEqual(['ProductingNode', true])
  // With the 2 seconds before, 6 have passed since the start, just over the five that the hand
  // stays.
  await game.wait(4)
  expect([finger.Guiding, screen.find('TipsGuide/Hand')]).toEqual([false, undefined])

  finger.StartTaskGuide(asksFor(TRAINED))
  await game.wait(2)
  game.push('PUSH_QUEST', { questId: asksFor(TRAINED), num: 3, state: 1 })
  // Only 2.5 seconds have passed since this start, so it is the pushed state and not the time
  // limit that ends the guide.
  await game.wait(0.5)
  expect([finger.Guiding, screen.find('TipsGuide/Hand')]).toEqual([false, undefined])

  // The quest asks for more merges, but each of them is asked for anew.
  finger.StartTaskGuide(asksFor(UNIT))
  const pupil = new Pupil(game)
  // Asking for a move first keeps the pupil from stopping before he has done anything, should the
  // guide not be running yet.
  await pupil.followUntil(() => pupil.moves.length > 0 && !finger.Guiding)
  await game.wait(2)
  expect([pupil.moves, screen.find('TipsGuide/Hand')]).toEqual([['drag'], undefined])
})

test('without two equal houses, the way to a merge builds one', async () => {
  const game = await play({ player: 'new' })
  const { DATA, service } = game.client
  // Each house gets an id of its own, 1702, 1703 and so on, so no two of them can merge.
  for (const [i, house] of DATA.UserData.getBuildingArrayByBuildingGroup(1700).entries())
    house.BuildingId = 1702 + i
  await game.wait(2)
  service('taskGuide').StartSpecialGuide(startOfWay('mergeBuildings'))
  // followFinger stops at the step without a next_id and returns its target untapped, so this is
  // the button that would confirm the new house.
  expect(await followFinger(game)).toBe('BtnSure')
})

test('the way to a merge of buildings leads to the lowest pair of houses', async () => {
  const game = await play()
  const { DATA, service } = game.client
  // The ids become 1701, 1702, 1702, 1703, 1703, and 1705 for any further house. The lowest id has
  // no twin, so a search for the lowest house would fail here, while one for the lowest pair finds
  // 1702.
  for (const [i, house] of DATA.UserData.getBuildingArrayByBuildingGroup(1700).entries())
    house.BuildingId = 1700 + ([1, 2, 2, 3, 3][i] ?? 5)
  await game.wait(2)
  const finger = service('taskGuide')
  for (const go of [
    () => finger.StartSpecialGuide(startOfWay('mergeBuildings')),
    () => finger.StartDailyTaskGuide(dailyTask.rows.find(row => row.condition === BUILDING_MERGES)!.id),
  ]) {
    // Clears what the round before has left, so that an old target can't pass for the new one.
    finger.ResetGuide()
    go()
    await game.wait(1)
    const shown = service('ui').HomeMap!.BuildingItems.find(({ node }) => node === finger.Target)
    expect(shown?.BuildingData?.BuildingId).toBe(1702)
  }
})

test('the way to a merge leads to the best pair that research lets merge, not to a better one', async () => {
  const game = await play()
  const { DATA, service } = game.client
  const units = DATA.UserData.Armys.filter(unit => unit.ArmyId < 20_000)
  const limit = 10_000 + DATA.UserData.getMergeArmyMaxLevel(LAND)
  // Two units at the limit would merge into one above it, which research doesn't allow yet. With a
  // highest level of 8 the limit is 10008, and the pair to show is 10007, not the better 10008 nor
  // the lower 10006.
  for (const [i, unit] of units.entries()) unit.ArmyId = [limit, limit, limit - 1, limit - 1][i] ?? limit - 2
  await game.wait(2)
  service('taskGuide').StartDailyTaskGuide(dailyTask.rows.find(({ condition }) => condition === MERGES)!.id)
  await game.wait(1)
  const shown = service('ui').HomeMap!.ArmyItems.find(({ node }) => node === service('taskGuide').Target)
  expect(shown?.ArmyData?.ArmyId).toBe(limit - 1)
  // The \w before the colon makes sure that a name has been filled in there.
  expect(game.screenTexts()).toContainEqual(expect.stringMatching(/\w: drag one onto its twin/))
})
