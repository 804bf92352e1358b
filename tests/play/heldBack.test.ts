import { expect, test } from 'vitest'
import { festivalFragment } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { inRow, openActivity } from './activities/hub'
import { held, hold } from './bag/holding'
import { island } from './island'

const [FESTIVAL, RALLY_BOSS] = [65, 77]
const ON_ITS_WAY = 'One moment, the last one is on its way …'

test('a page that opens again before its answer has come asks anew, without a word', async () => {
  const game = await play({ player: 'rich' })
  game.server.faults.delay('ACTIVITY_WATHAMMER_COUNT', 4)
  await openActivity(game, RALLY_BOSS)
  game.client.service('ui').CloseAllUI()
  await game.wait(1)
  await openActivity(game, RALLY_BOSS)
  await game.wait(1)
  expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
  expect(game.screenTexts()).toContain('Boss rewards left today: 5')
})

test('one recipe doesn’t wait for another', async () => {
  const game = await play({ player: 'rich' })
  for (const n of [1, 2, 3]) await hold(game, festivalFragment(n), 20)
  await openActivity(game, FESTIVAL, 'activity1BtnNode')
  game.server.faults.delay('GET_CONVERT_REWARD', 3)
  await game.press('foot/make', inRow(game, 1, ''), 'foot/make')
  expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
  expect([1, 2, 3].map(n => held(game, festivalFragment(n)))).toEqual([0, 0, 10])
})

test('barracks take one order after the other on a slow line, until the first answer is late', async () => {
  const { game, map, heard } = await island()
  const barracks = map.BuildingItems.find(item => item.isArmyBuilding && item.PointType === 1)!
  for (let unit = 0; unit < 4; unit++) {
    game.server.faults.slow('BUILD_ORDER', 3)
    barracks.orderUnit(barracks.BuildingData!)
    await game.wait(0.4)
  }
  expect(heard.filter(name => name === 'BUILD_ORDER')).toHaveLength(0)
  expect(game.screenTexts()).toContain(ON_ITS_WAY)
  await game.wait(4)
  expect(heard.filter(name => name === 'BUILD_ORDER')).toHaveLength(3)
})

test('a letter’s reward that is long in coming is on its way', async () => {
  const game = await play()
  await game.press('mailBtn', 'Harbour festival')
  game.server.faults.delay('MAIL_GETREWARD', 3)
  await game.press('claim', 'claim')
  expect(game.screenTexts()).toContain(ON_ITS_WAY)
})
