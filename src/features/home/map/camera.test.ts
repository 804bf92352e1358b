/*
 * Checks the camera of the home map in one running game that the tests share: how far it goes, how
 * it zooms, when it flies or obeys fingers, and what it leaves undrawn. Place and zoom are reset
 * before each test. Switches, edges and scroll objections live on, so a test that changes them has
 * to put them back.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import type { HomeMap } from './HomeMap'

let game: Game
let map: HomeMap
const at = () => {
  const { x, y } = map.camera!.node
  return [Math.round(x), Math.round(y)]
}
/** Where the camera ends when it is sent as far as it goes: left, top, right, bottom. */
const bounds = () => {
  // The limits depend on the switches, so they are worked out anew before the view is pushed
  // against them.
  map.checkMoveRound()
  map.setViewport(-99_999, 99_999)
  const [left, top] = at()
  map.setViewport(99_999, -99_999)
  return [left, top, ...at()]
}

beforeAll(async () => {
  game = await play({ player: 'finished' })
  await game.wait(5)
  map = game.client.service('ui').HomeMap as unknown as HomeMap
})
beforeEach(() => {
  map.setViewport(1428, -1225, 1)
})

test('the view opens at the player’s own zoom, and creeps back from too far out', async () => {
  expect([map.checkScale(0.1), map.checkScale(9)]).toEqual([0.62, 1.4])
  map.camera!.zoomRatio = 0.62
  await game.wait(1)
  // 30 steps of 0.002 a second, at any frame rate.
  expect(map.camera!.zoomRatio).toBeCloseTo(0.68)
  // Two more seconds would add 0.12 and give 0.8, but the creep ends at 0.7.
  await game.wait(2)
  expect(map.camera!.zoomRatio).toBeCloseTo(0.7)
})

test('it shows the whole island, or the land that has been unlocked', () => {
  const { UserData } = game.client.DATA
  UserData.UpdateSwitchs([])
  expect(bounds()).toEqual([328, -508, 3556, -2236])
  UserData.UpdateSwitchs([{ key: 'area_round', open: 1 }])
  const [left, top, right, bottom] = bounds()
  expect([left! >= 328, top! <= -508, right! < 3556, bottom! > -2236]).toEqual([true, true, true, true])
  // Wider than all there is to see: the right and the upper edge win.
  Object.assign(map, { r_left: 1000, r_right: 1200, r_top: 0, r_bottom: -300 })
  // The result implies half a view of 320 by 568: 1200 - 320 = 880 and 0 - 568 = -568, while the
  // left edge would ask for 1320.
  map.setViewport(0, 0)
  expect(at()).toEqual([880, -568])
  UserData.UpdateSwitchs([])
  map.checkMoveRound()
})

test('it goes to a thing on the map, unless a finger stops it', async () => {
  const { node } = map.BuildingItems.find(item => item.Pos % 1000 === 24)!
  const arrived: string[] = []
  map.moveTo(node.position, () => arrived.push('there'))
  await game.wait(1)
  expect([at(), arrived]).toEqual([[Math.round(node.x), Math.round(node.y)], ['there']])
  map.moveTo({ x: 1428, y: -1225 }, () => arrived.push('again'))
  await game.wait(0.1)
  // The touch drops the callback along with the flight, so 'again' is missing below.
  game.client.engine.press(map.node).lift()
  await game.wait(1)
  expect(arrived).toEqual(['there'])
  map.MoveMapToItemCenter(node)
  await game.wait(1)
  expect(at()).toEqual([Math.round(node.x), Math.round(node.y)])
})

test('fingers move it while nobody objects', () => {
  const allowed = (...says: [boolean, string?][]) => {
    for (const [allow, reason] of says) map.SetEnableScrollMap(allow, reason)
    return map.allowMove
  }
  expect(allowed([true])).toBe(true)
  // An objection stays until its own reason is allowed again; a call without a reason doesn't lift
  // it.
  expect(allowed([false, 'new_guide'], [true])).toBe(false)
  expect(allowed([true, 'new_guide'])).toBe(true)
})

test('only what is near is drawn', () => {
  const drawn = () => map.BuildingItems.filter(({ node }) => node.opacity > 0).length
  const all = map.BuildingItems.length
  const here = drawn()
  map.setViewport(3500, -2200)
  const away = drawn()
  const [hidden] = map.BuildingItems
  // Culling raises only 0 to 255, so a building at opacity 1 keeps it on coming into view, and
  // still counts as drawn.
  hidden!.node.opacity = 1
  map.setViewport(1428, -1225)
  expect([here > all / 3, away, drawn()]).toEqual([true, 0, here])
  expect(hidden!.node.opacity).toBe(1)
})
