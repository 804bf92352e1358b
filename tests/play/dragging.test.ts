/*
 * Moves buildings with a finger across the town's grid and checks where they end when the server
 * agrees, refuses, answers late or isn't heard. Each test takes its helpers from `island()`:
 * `press`, `drag` and `drop` move the finger, `placesOf` gives three places of an item, and
 * `heard` collects the requests. While an item is in the hand only the first place follows the
 * finger; at rest all three must be equal, which `everywhere` expresses.
 */
import { expect, test } from 'vitest'
import { island } from './island'

// In the lived-in town.
const HOUSE = 14026
/**
 * A place packs a cell as x * 1000 + y: 12024 is x 12, y 24, two less than the house's 14 and 26
 * in both directions.
 */
const GRASS = 12024
const ROAD = 16028
const ROCKS = 16036

const everywhere = (pos: number) => [pos, pos, pos]

test('a dropped item waits where it was let go, and glides to its cell when the server agrees', async () => {
  const { game, at, press, carry, placesOf } = await island()
  const house = at(HOUSE)
  const { ItemNode, node } = house
  const rest = ItemNode.y
  // The step of 8 is long enough to lift the house, which then floats 5 above its rest. The slow
  // drag further down uses shorter steps and never lifts it.
  const finger = press(HOUSE).move(2, 0).move(8, 0)
  await game.wait(0.2)
  expect(ItemNode.y).toBe(rest + 5)
  await carry(finger, HOUSE, GRASS)
  await game.wait(0.1)
  expect([house.GreenNode?.active, house.RedNode?.active]).toEqual([true, false])
  // The delay has to be set before the finger lifts. Half a second later the answer is still out:
  // `Pos` already names the new cell, while the node stays where it was let go. After another
  // second it has glided to the cell.
  game.server.faults.delay('BUILD_MOVE', 1)
  const { x, y } = node.position
  finger.lift()
  await game.wait(0.5)
  expect([node.position, ItemNode.y, house.Pos]).toEqual([{ x, y }, rest, GRASS])
  await game.wait(1)
  expect(placesOf(house)).toEqual(everywhere(GRASS))
  expect([node.x, node.y]).not.toEqual([x, y])
  await game.reload()
  const { UserData } = game.client.DATA
  expect(UserData.getBuildingByBuildingUuid(house.ID)?.Pos).toBe(GRASS)
})

test('an item that fits nowhere glides home, and nobody is asked', async () => {
  const { game, at, drag, placesOf, heard } = await island()
  const house = at(HOUSE)
  for (const place of [ROAD, ROCKS]) {
    const finger = await drag(HOUSE, place)
    await game.wait(0.1)
    expect([house.GreenNode?.active, house.RedNode?.active]).toEqual([false, true])
    finger.lift()
    // Right after the release the item still counts as being over the wrong cell; the way home
    // takes up to 0.4 seconds.
    expect(placesOf(house)[0]).toBe(place)
    await game.wait(0.4)
    expect(placesOf(house)).toEqual(everywhere(HOUSE))
  }
  expect(heard).toEqual([])
})

test.each(['refuse', 'fail', 'loseRequest', 'loseAnswer'] as const)(
  'whatever becomes of a move, the item stands where the server has it (%s)',
  async fault => {
    const { game, at, drop, placesOf } = await island()
    const house = at(HOUSE)
    game.server.faults[fault]('BUILD_MOVE', '100206')
    await drop(HOUSE, GRASS)
    // The client takes the new place at once, before any answer. The long wait then lets it settle
    // with the server: refused or failed moves end at HOUSE, those with a lost request or answer
    // at GRASS.
    expect(house.Pos).toBe(GRASS)
    await game.wait(60)
    expect(placesOf(house)).toEqual(everywhere(fault.startsWith('lose') ? GRASS : HOUSE))
  },
)

test('a slow finger drags without lifting, and the item ends on the cell below it', async () => {
  const { game, at, press, placesOf, map } = await island()
  const house = at(HOUSE)
  const finger = press(HOUSE)
  // The way is measured in screen units and so grows with the zoom. At a zoom of 1 the loop makes
  // 46 steps, 138 across and about 99 in y.
  const { zoomRatio } = map.camera!
  // Two cells to the left, in steps that are too small to lift the house.
  for (let way = 0; way < 136 * zoomRatio; way += 3) finger.move(-3, (3 * 98) / 136)
  expect([house.GroundShow, house.GreenNode?.active]).toEqual([false, false])
  finger.lift()
  await game.wait(0.6)
  expect(placesOf(house)).toEqual(everywhere(GRASS))
})

test('an answer that comes late moves nothing back', async () => {
  const { game, at, drop, placesOf } = await island()
  const house = at(HOUSE)
  // The house is carried back before the first answer has to be there. That answer belongs to the
  // move to GRASS and may not overrule the later drop.
  game.server.faults.delay('BUILD_MOVE', 2)
  await drop(HOUSE, GRASS)
  await drop(GRASS, HOUSE)
  await game.wait(3)
  expect(placesOf(house)).toEqual(everywhere(HOUSE))
})

test('what the server tells of an item doesn’t take it out of the hand', async () => {
  const { game, at, drag, placesOf } = await island()
  const house = at(HOUSE)
  const finger = await drag(HOUSE, GRASS)
  // The pushed record still has the house at HOUSE, as the finger hasn't let go yet. The first
  // place must stay GRASS all the same.
  game.push('PUSH_BUILDING', game.island.buildings.get(Number(house.ID))!)
  await game.wait(0.5)
  expect(placesOf(house)).toEqual([GRASS, HOUSE, HOUSE])
  finger.lift()
  await game.wait(0.5)
  expect(placesOf(house)).toEqual(everywhere(GRASS))
})

// In the first case the partner goes to a third cell, 17033, and two requests are heard. In the
// second it gets the mover's old cell, 18032, and one request covers both.
test.each([
  { name: 'takes its place, and that one steps aside', from: 17029, onto: 18032, spot: 17033, asks: 2 },
  { name: 'changes places with its neighbour', from: 18032, onto: 19031, spot: 18032, asks: 1 },
])('an item that is dropped on another one $name', async ({ from, onto, spot, asks }) => {
  const { game, at, drag, placesOf, heard } = await island()
  const [mover, partner] = [at(from), at(onto)]
  const finger = await drag(from, onto)
  await game.wait(0.3)
  // It shows that it would.
  expect(partner.ItemNode.position).toEqual({ x: -40, y: 20 })
  finger.lift()
  await game.wait(0.7)
  expect(partner.ItemNode.position).toEqual({ x: 0, y: 0 })
  expect([placesOf(mover), placesOf(partner)]).toEqual([everywhere(onto), everywhere(spot)])
  expect(heard).toHaveLength(asks)
})

test('the idle worker goes along when the collector moves, steps aside for a house, or is moved on another phone', async () => {
  const { game, map, at, press, drop, placesOf } = await island()
  const collector = map.getBuildingItemByItemId(1801)!
  // Three values are compared as one string: the worker has to stand exactly on the collector's
  // centre, with a negative zIndex.
  const isBehind = () => {
    const { node } = map.Worker!
    const { x, y } = collector.getCenterPointPosInMap()
    return [node.x, node.y, node.zIndex < 0].join() === [x, y, true].join()
  }
  press(collector.Pos).lift()
  await game.wait(0.5)
  await drop(collector.Pos, GRASS)
  await game.wait(5)
  expect([placesOf(collector), isBehind()]).toEqual([everywhere(GRASS), true])
  const house = at(HOUSE)
  await drop(HOUSE, GRASS)
  await game.wait(5)
  expect([placesOf(house), collector.Pos !== GRASS, isBehind()]).toEqual([everywhere(GRASS), true, true])
  // The line is cut before the island changes, so the client has to find out about the move by
  // itself. The cell 14, 26 is HOUSE, free since the house was dropped on GRASS.
  game.loseLine()
  const record = game.island.buildings.get(Number(collector.ID))!
  game.island.move([record, { x: 14, y: 26 }])
  await game.wait(20)
  expect([placesOf(collector), isBehind()]).toEqual([everywhere(HOUSE), true])
})
