import { expect, test } from 'vitest'
import task from '#/content/tables/quests/task'
import { startOfWay } from '#/content/tables/quests/ways'
import { play } from '#/tests/play'

const [PRODUCER, COLLECTOR, BARRACKS, ACTIVITY, MINE] = [4, 8, 12, 19, 20]
const [LAND, AIR] = [101, 301]

/** Starts a guide of one step, of a type that no row of our tables begins with. */
async function guided(player: 'rich' | 'new', type: number, para: number) {
  const game = await play({ player })
  const { service } = game.client
  await game.wait(2)
  Object.assign(service('table').getTableDataById('guide_free', 501)!, { type })
  service('taskGuide').StartSpecialGuide(501, para)
  await game.wait(1)
  return { game, finger: service('taskGuide'), map: service('ui').HomeMap as any }
}

test.each([
  [BARRACKS, LAND, (map: any) => map.getBuildingItemByArmyGroup(LAND)],
  [MINE, 0, (map: any) => map.getBuildingItemByBuildingGroup(3000)],
  [
    COLLECTOR,
    0,
    (map: any) => ({ node: map.getBuildingItemByBuildingGroup(1800).AutoCollectNode.find('Enter') }),
  ],
])('a step of type %i points at its building or the key above it', async (type, para, building) => {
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
  for (let turn = 0; turn < 4; turn++) {
    await game.wait(3)
    finger.StartSpecialGuide(startOfWay('recruit'))
    await game.wait(5)
    expect(finger.Guiding).toBe(true)
  }
})

test('the finger asks for no more units than the quest lacks', async () => {
  const game = await play()
  const { service, DATA, screen } = game.client
  await game.wait(2)
  const quest = task.rows.find(({ condition }) => condition === 106)!
  const ask = async () => {
    service('taskGuide').ResetGuide()
    service('taskGuide').StartTaskGuide(quest.id)
    await game.wait(2)
    return screen.find('TipsGuide/Hand') !== undefined
  }
  DATA.UserData.ChapterTaskList = []
  DATA.UserData.getQuestDataById(quest.id)!.Num = quest.condition_num - 1
  expect(await ask()).toBe(true)
  const barracks = service('ui').HomeMap!.getBuildingItemByArmyGroup(101)!
  barracks.orderUnit(barracks.BuildingData!)
  await game.wait(1)
  // It leaves by itself with the last order, and doesn't come back.
  expect(screen.find('TipsGuide/Hand')).toBeUndefined()
  expect(await ask()).toBe(false)
  expect(game.screenTexts()).toContain(service('local').getText('guide_training'))
})
