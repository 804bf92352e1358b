/*
 * Holds back, refuses or loses answers and checks that the client still comes to the state that
 * the server has. Faults are planned by request name before the action that sends the request, and
 * then the clock runs past the late answer. The tests on the island end by comparing map, store
 * and server after a calm, or by looking at what is on the screen. The tests of panels watch which
 * of several pending answers decides what is shown.
 */
import { expect, test, vi } from 'vitest'
import { SIZES } from '#/content/tables/goods/ids'
import { islandFaults } from '#/tests/monkey/islandFaults'
import { storeFaults } from '#/tests/monkey/storeFaults'
import { type Game, play } from '#/tests/play'
import { openAt } from './bag/holding'
import { island } from './island'
import { enterWorld } from './world/travelling'

/** After a calm the map shows the store, and the store has the server's state. */
async function expectInStep(game: Game) {
  // Long enough for the delayed answers here to arrive; an earlier comparison could catch a state
  // that is only on its way.
  await game.wait(20)
  expect([...game.errors, ...islandFaults(game), ...storeFaults(game)]).toEqual([])
}

async function withBarracks() {
  const play = await island()
  const barracks = play.map.BuildingItems.find(item => item.isArmyBuilding && item.PointType === 1)!
  return { ...play, barracks }
}

test('the late answer to a move doesn’t put a ready unit back into training', async () => {
  const { game, map, barracks } = await withBarracks()
  barracks.orderUnit(barracks.BuildingData!)
  await game.wait(0.2)
  const unit = map.ArmyItems.at(-1)!
  // Two seconds more than the training takes, so the answer, written while the unit was in
  // training, arrives when it is ready. With 30 seconds of training it would come after 32.
  const seconds = barracks.BuildingData!.TotalTime + 2
  game.server.faults.delay('ARMY_MOVE', seconds)
  map.SendBuildingMoveToServer(unit, map.GetFreePosForArmy(barracks.Pos, unit.ItemId))
  await game.wait(seconds)
  await expectInStep(game)
})

test('a late move counts when the next one was refused', async () => {
  const { game, map, barracks } = await withBarracks()
  const unit = map.ArmyItems.find(item => item.PointType === 1)!
  game.server.faults.delay('ARMY_MOVE', 3)
  // The faults are used up in the order of the requests: the first move is delayed, the second
  // refused. The refusal arrives first and must not throw away the move that is still pending.
  game.server.faults.refuse('ARMY_MOVE', '100206')
  map.SendBuildingMoveToServer(unit, map.GetFreePosForArmy(barracks.Pos, unit.ItemId))
  map.SendBuildingMoveToServer(unit, barracks.Pos)
  await expectInStep(game)
})

test('an order that is refused without words is told, too', async () => {
  const { game, barracks } = await withBarracks()
  game.server.faults.plan('BUILD_ORDER', (session, { c, o }) => session.send({ c, o, s: 23, d: '17' }))
  barracks.orderUnit(barracks.BuildingData!)
  await game.wait(0.3)
  expect(game.screenTexts()).toContain('Can’t train that right now')
})

test('after a new login the map shows the area and the obstacles as they are now', async () => {
  const { game, map } = await island()
  await game.wait(2)
  const [areaId] = game.island.wars.keys()
  const [obstacle] = game.island.obstacles.values()
  // The war keeps its area clear, and then what grows there comes into sight.
  const shown = () => map.ObstacleItems.filter(item => item.ItemNode.opacity > 0).length
  const before = shown()
  // The line goes first, so no push can tell the client of the three changes below. Only the new
  // login brings them.
  game.loseLine()
  game.island.wars.clear()
  game.island.unlock(areaId!)
  game.island.clear(obstacle!)
  await game.wait(12)
  expect(shown()).toBeGreaterThan(before)
  await expectInStep(game)
})

test('an obstacle that is cleared while the scene changes stays away', async () => {
  const { game, client, map } = await island()
  await game.wait(2)
  const count = game.island.obstacles.size
  game.server.faults.delay('RemoveHomeObstaclePoint', 8)
  map.ObstacleItems.find(item => item.ItemNode.opacity > 0)!.sendClearObstacle()
  // The request is still unanswered when the map goes. The old map is dead at the end, and the
  // obstacle must be gone from the server and the new map alike.
  client.service('scenes').preloadScene('Home')
  await expectInStep(game)
  expect([map.isLive(), game.island.obstacles.size]).toEqual([false, count - 1])
})

test('a button whose answer is long in coming shows that it waits; a refusal without a text has words', async () => {
  const game = await play({ player: 'finished' })
  await openAt(game, SIZES.coins)
  const waits = () => game.sees('tapWait')
  game.server.faults.delay('ITEM_USE', 3)
  game.tap('use')
  // The sign has a short grace: nothing at 0.2 seconds, shown at 1.2, and gone at 4.2, when the
  // answer delayed by 3 has come.
  await game.wait(0.2)
  expect(waits()).toBe(false)
  await game.wait(1)
  expect(waits()).toBe(true)
  await game.wait(3)
  expect(waits()).toBe(false)
  game.server.faults.plan('ITEM_USE', (session, { c, o }) => session.send({ c, o, s: 1, d: '' }))
  game.tap('use')
  await game.wait(0.3)
  expect(game.screenTexts()).toContain('That didn’t work. Try again.')
})

test('impatient taps on Alliance don’t put off its opening, and of two alliances in a ranking the last one shows', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  const slowly = async (target: string, pause: number) => {
    game.server.faults.slow('ALLIANCE_GET_INFO', 2)
    game.tap(target)
    await game.wait(pause)
  }
  // Taps at 0, 1.1 and 2.2 seconds, each answered 2 seconds later, and a look at 3.3. The panel is
  // open if the first answer counts; if each tap began anew, it would open at 4.2.
  for (let taps = 0; taps < 3; taps++) await slowly('allianceBtn', 1.1)
  expect(game.isOpen('AllianceMainPanel')).toBe(true)

  game.client.service('ui').CloseAllUI()
  await game.press('btnPowerRank', 'Alliances')
  const opened = vi.spyOn(game.client.service('analytics'), 'PostOpenUI')
  for (const row of ['[BrassAnchors]', '[BrassAnchors]', '[ClockworkCrew]']) await slowly(row, 0.6)
  await game.wait(2)
  // Three taps but two openings: the repeated tap on the same row adds none.
  expect(opened.mock.calls).toEqual([['AllianceMainOtherPopup'], ['AllianceMainOtherPopup']])
  expect(game.text('AllianceMainOtherPopup')).toContain('ClockworkCrew')
})

test('of the alliances in a ranking the one that he has tapped last shows, also if he had tapped it before', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  await game.press('btnPowerRank', 'Alliances')
  // The first row is tapped again at 1.2 seconds. If that tap merely relied on the first request,
  // due at 2, the answer for the second row, due at 2.6, would have the last word.
  for (const row of ['[BrassAnchors]', '[ClockworkCrew]', '[BrassAnchors]']) {
    game.server.faults.slow('ALLIANCE_GET_INFO', 2)
    game.tap(row)
    await game.wait(0.6)
  }
  await game.wait(3)
  expect(game.text('AllianceMainOtherPopup')).toContain('BrassAnchors')
})

test('who shakes the coin tree and opens it again on a slow line sees that the next shake costs gold', async () => {
  const game = await play({ player: 'finished' })
  const ui = game.client.service('ui')
  game.client.DATA.UserData.silence('SharkMoneyTreeLevelTip')
  const open = async () => {
    ui.OpenUI('CoinTreePanel')
    await game.wait(0.6)
  }
  await open()
  await game.press('shake', 'shake')
  ui.CloseAllUI()
  await game.wait(1)
  // From here on each request is slow. The third shake is answered after about 1.6 seconds, but
  // the panel is opened again after 0.4, and must still end up counting that shake.
  game.server.faults.onRequest = name => game.server.faults.slow(name, 1.6)
  await open()
  game.tap('shake')
  await game.wait(0.1)
  ui.CloseAllUI()
  await game.wait(0.3)
  await open()
  await game.wait(3)
  expect([game.text('times'), game.sees('shakeForGold')]).toEqual([expect.stringContaining('Today 3/'), true])
})
