import { expect, test } from 'vitest'
import { island } from './island'

// In the lived-in town.
const HOUSE = 14026
const GRASS = 12024
const ROAD = 16028
const ROCKS = 16036

const everywhere = (pos: number) => [pos, pos, pos]

test('an item lands on the cells that light up, and stays there', async () => {
  const { game, at, drag, placesOf } = await island()
  const house = at(HOUSE)
  const finger = await drag(HOUSE, GRASS)
  const { GreenNode, RedNode, ItemNode } = house
  expect([GreenNode?.active, RedNode?.active, ItemNode.scale, ItemNode.angle]).toEqual([true, false, 1.12, 5])
  finger.lift()
  await game.wait(0.2)
  expect([placesOf(house), ItemNode.scale]).toEqual([everywhere(GRASS), 1])
  expect(RedNode!.parent!.y).toBeCloseTo(0)
  await game.reload()
  const { UserData } = game.client.DATA
  expect(UserData.getBuildingByBuildingUuid(house.ID)?.Pos).toBe(GRASS)
})

test('an item that fits nowhere glides home, and nobody is asked', async () => {
  const { game, at, drag, placesOf, heard } = await island()
  const house = at(HOUSE)
  for (const place of [ROAD, ROCKS]) {
    const finger = await drag(HOUSE, place)
    expect([house.GreenNode?.active, house.RedNode?.active]).toEqual([false, true])
    finger.lift()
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
    expect(house.Pos).toBe(GRASS)
    await game.wait(60)
    expect(placesOf(house)).toEqual(everywhere(fault.startsWith('lose') ? GRASS : HOUSE))
  },
)

test('an answer that comes late moves nothing back', async () => {
  const { game, at, drop, placesOf } = await island()
  const house = at(HOUSE)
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
  game.push('PUSH_BUILDING', game.island.buildings.get(Number(house.ID))!)
  await game.wait(0.5)
  expect(placesOf(house)).toEqual([GRASS, HOUSE, HOUSE])
  finger.lift()
  await game.wait(0.2)
  expect(placesOf(house)).toEqual(everywhere(GRASS))
})

test.each([
  { name: 'takes its place, and that one steps aside', from: 17029, onto: 18032, spot: 17033, asks: 2 },
  { name: 'changes places with its neighbour', from: 18032, onto: 19031, spot: 18032, asks: 1 },
])('an item that is dropped on another one $name', async ({ from, onto, spot, asks }) => {
  const { game, at, drag, placesOf, heard } = await island()
  const [mover, partner] = [at(from), at(onto)]
  const finger = await drag(from, onto)
  await game.wait(0.3)
  // It shows that it would.
  expect(partner.ItemNode.x).not.toBe(0)
  finger.lift()
  await game.wait(0.5)
  expect(partner.ItemNode.x).toBe(0)
  expect([placesOf(mover), placesOf(partner)]).toEqual([everywhere(onto), everywhere(spot)])
  expect(heard).toHaveLength(asks)
})
