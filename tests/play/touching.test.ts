import { expect, test } from 'vitest'
import { GameTools } from '@/core/tools'
import { island, roofOf } from './island'

// In the lived-in town.
const [HOUSE, TANK, FOUNTAIN, GRASS] = [14026, 17029, 22024, 12024]

test('a touch picks an item, a touch elsewhere lets go of it', async () => {
  const { game, at, press } = await island()
  const tank = at(TANK)
  const finger = press(TANK)
  // While the finger is still down.
  expect([tank.Holding, tank.ItemNameNode?.active]).toEqual([true, true])
  finger.lift()
  await game.wait(0.3)
  expect([tank.Holding, game.screenTexts()]).toEqual([true, expect.arrayContaining(['Armoured car'])])
  press(GRASS).lift()
  await game.wait(0.4)
  expect([tank.Holding, game.screenTexts().includes('Armoured car')]).toEqual([false, false])
})

test('a long press offers to remove the item, unless the finger moves away', async () => {
  const { game, press } = await island()
  const finger = press(TANK)
  await game.wait(0.7)
  expect(game.screenTexts()).not.toContain('Remove')
  await game.wait(0.25)
  expect(game.screenTexts()).toContain('Remove')
  finger.lift()
  await game.wait(0.1)
  expect(game.screenTexts()).toContain('Remove')
  const second = press(TANK)
  await game.wait(1)
  second.move(6, 0)
  expect(game.screenTexts()).not.toContain('Remove')
})

test('a second finger drops the item, and the view stays', async () => {
  const { game, client, map, at, drag, placesOf } = await island()
  const house = at(HOUSE)
  const first = await drag(HOUSE, GRASS)
  const zoom = map.camera!.zoomRatio
  const second = new client.engine.Finger({ x: 100, y: 500 })
  second.move(60, 0)
  await game.wait(0.2)
  expect([placesOf(house), house.Holding, map.camera!.zoomRatio]).toEqual([
    [GRASS, GRASS, GRASS],
    false,
    zoom,
  ])
  for (const finger of [first, second]) finger.lift()
  expect([map.allowMove, map.HoldingItem]).toEqual([true, null])
})

test('what can’t be picked so easily lets the map move', async () => {
  const { map, at, press } = await island()
  const fountain = at(FOUNTAIN)
  const finger = press(FOUNTAIN)
  const { x } = map.camera!.node
  finger.move(-40, 0)
  finger.lift()
  expect([fountain.Holding, map.camera!.node.x > x]).toEqual([false, true])
})

test('near the edge of the screen the map follows the item under the finger', async () => {
  const { game, client, map, at, press } = await island()
  const house = at(HOUSE)
  const finger = press(HOUSE)
  const onScreen = () => map.convertContainerToWorldPos(house.node.position).x
  const { width } = client.engine.screen.visible
  finger.move(width - 20 - onScreen(), 0)
  const [view, place] = [map.camera!.node.x, onScreen()]
  await game.wait(0.5)
  expect(map.camera!.node.x).toBeGreaterThan(view + 50)
  expect(onScreen()).toBeCloseTo(place, 0)
  finger.lift()
})

test('a finger on a roof means that building, whatever lies behind it', async () => {
  const { client, map, at, game } = await island()
  const house = at(HOUSE)
  const spot = roofOf(house)
  const behind = map.getBaseItemByMapPos(GameTools.getMapPos(spot))
  map.moveTo(spot, null, null, false)
  const finger = new client.engine.Finger(map.convertContainerToWorldPos(spot))
  const before = house.node.position
  expect([behind === house, house.Holding]).toEqual([false, true])
  // Off the ground, but not away from under the finger.
  finger.move(0, 10)
  await game.wait(0.2)
  expect([house.GroundShow, house.Pos]).toEqual([true, HOUSE])
  expect([house.node.x - before.x, house.node.y - before.y]).toEqual([0, 10 / map.camera!.zoomRatio])
  finger.lift()
  await game.wait(0.3)
  // Above the ridge is what stands there.
  new client.engine.Finger(map.convertContainerToWorldPos({ x: spot.x, y: spot.y + 120 })).lift()
  expect(house.Holding).toBe(false)
})
