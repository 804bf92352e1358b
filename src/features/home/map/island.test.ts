/*
 * Checks that the items on the player's island follow his data. The tests push messages as the
 * server would, or emit the client's events, wait for the frames that the change needs, and then
 * compare items, places and drawing order. They share one game and run in order: a cell that one
 * test has used must be free again before the next one needs it.
 */
import { beforeAll, expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { GameTools } from '@/core/tools'
import type { BaseItem } from '../items/BaseItem'
import type { HomeMap } from './HomeMap'

const HOUSE = 1701
/** The only bare ground in the town of the ready-made player that takes a house, and where its node stands. */
const [FREE, PLACE] = [
  { x: 31, y: 23 },
  { x: 2176, y: -1163 },
]
/**
 * One row further down than FREE, so that a move has to change the drawing order as well.
 */
const [OTHER, OTHER_PLACE] = [
  { x: 12, y: 24 },
  { x: 884, y: -1212 },
]

let game: Game
const map = () => game.client.service('ui').HomeMap as unknown as HomeMap
const user = () => game.client.DATA.UserData
const place = ({ node }: BaseItem) => ({ x: Math.round(node.x), y: Math.round(node.y) })

/**
 * Building and unit take the same cell, which works because the building is dropped before the
 * first unit comes.
 */
const building = { id: 900, buildingId: HOUSE, ...FREE, state: 3, proTime: 0, broken: 0 }
const unit = { id: 901, armyId: 10_001, ...FREE, state: 0, march: 0, warehouseId: '0' }

beforeAll(async () => {
  game = await play({ player: 'finished' })
  await game.wait(3)
})

test('everything that the player owns has its item on the island, apart from obstacles where he fights', () => {
  const { Buildings, Armys, MapData } = user()
  // Obstacles on these cells get no item, so their records are left out of the expected count.
  const fought = map().NeedBattleArea()
  const { BuildingItems, ArmyItems, ObstacleItems, HomeOpenComplete } = map()
  expect([BuildingItems.length, ArmyItems.length, ObstacleItems.length]).toEqual([
    Buildings.length,
    Armys.length,
    [...MapData.keys()].filter(pos => !fought.has(pos)).length,
  ])
  expect([HomeOpenComplete, map().ifSceneOpened()]).toEqual([true, true])
})

test('a building comes, moves and goes with its record', async () => {
  const count = map().BuildingItems.length
  game.push('PUSH_BUILDING', building)
  // A repeated record must update the item that is there: the count below grows by one, not by
  // two.
  game.push('PUSH_BUILDING', building)
  await game.wait(0.1)
  const item = map().getBuildingItemById(building.id)!
  // At first a status node stands in for the building's own picture; two seconds later they have
  // changed places.
  const site = () => [item.node.find('status') !== null, item.ItemNode.active]
  expect(site()).toEqual([true, false])
  await game.wait(2)
  expect(site()).toEqual([false, true])
  // The drawing order is ten times the row: 230 for row 23, and 240 after the move to row 24.
  expect([map().BuildingItems.length, place(item), item.node.zIndex]).toEqual([count + 1, PLACE, 230])
  // The building covers more than the cell of its record, so a cell two rows further down finds it
  // too.
  expect(map().getBuildingItemByMapPos({ x: FREE.x, y: FREE.y + 2 })).toBe(item)

  game.push('PUSH_BUILDING', { ...building, ...OTHER })
  await game.wait(1)
  expect([place(item), item.node.zIndex]).toEqual([OTHER_PLACE, 240])
  expect(map().getBuildingItemByMapPos(FREE)).toBeNull()

  game.push('DROP_BUILDING', { id: building.id })
  await game.wait(0.1)
  expect([map().getBuildingItemById(building.id), item.isValid, map().BuildingItems.length]).toEqual([
    null,
    false,
    count,
  ])
})

test('a new unit is there at once, while its figure still walks up from the barracks', async () => {
  game.push('PUSH_ARMY', { ...unit, bx: 24, by: 16 })
  await game.wait(0.1)
  const item = map().getArmyItemByID(unit.id)!
  // Looked up at each call, because the node is gone once the walk is over.
  const walker = () => map().BuildingNode.find('walker')
  // The walk starts at the cell (bx, by): column 24 lies at 24 * 68 + 68 = 1700, just as column 31
  // of PLACE lies at 2176.
  expect([place(item), map().getArmyItemByMapPos(FREE), walker()?.x]).toEqual([PLACE, item, 1700])
  await game.wait(2)
  expect(walker()!.x).toBeGreaterThan(1700)
  await game.wait(7)
  expect(walker()).toBeNull()

  // An item that is deleted while the player holds it must not stay behind as the held one.
  map().HoldingItem = item
  game.push('DELETE_ARMY', { id: unit.id })
  await game.wait(0.1)
  expect([map().getArmyItemByID(unit.id), map().HoldingItem, item.isValid]).toEqual([null, null, false])
})

test('units stand on floor tiles too, houses on bare land, and nothing on things or in woods', async () => {
  // The test before has deleted this unit; it comes back to make FREE the manned cell.
  game.push('PUSH_ARMY', unit)
  await game.wait(0.1)
  const { GroundPoints, HomeFreePoints, HomeItemPoints, HomeObstaclePoints, MapPoints } = user()
  const isTaken = (cell: number) => HomeItemPoints.has(cell) || HomeObstaclePoints.has(cell)
  const find = (fits: (cell: number) => boolean) => [...HomeFreePoints].find(fits)!
  const cells = {
    bare: find(cell => !isTaken(cell) && !GroundPoints.has(cell) && MapPoints.get(cell) === 1),
    paved: find(cell => !isTaken(cell) && GroundPoints.has(cell)),
    water: find(cell => !isTaken(cell) && !MapPoints.get(cell)),
    manned: GameTools.getPosIdByMapPos(FREE.x, FREE.y),
    tree: find(cell => HomeObstaclePoints.has(cell)),
    locked: [...MapPoints.keys()].find(cell => !HomeFreePoints.has(cell))!,
  }
  // Puts the item on each cell in turn and returns the names of those that accept it, in the order
  // of `cells`.
  const verdicts = (item: BaseItem) =>
    Object.entries(cells)
      .filter(([, cell]) => {
        item.Pos = cell
        item.checkItemPutEnable()
        return item.PutEnable
      })
      .map(([name]) => name)
  const house = map().BuildingItems.find(item => item.ItemMPType === -1)!
  const paving = map().BuildingItems.find(item => item.IsGround)!
  const [tank] = map().ArmyItems
  // With a single cell to cover, only the chosen cell decides, not its neighbours.
  house.Width = house.Height = 1
  expect([tank!, house, paving].map(verdicts)).toEqual([['bare', 'paved'], ['bare'], ['bare', 'manned']])
  // The box stays enabled over water although the cell is refused, and the tip follows from the
  // need that the check has just noted in the item.
  tank!.Pos = cells.water
  tank!.checkItemPutEnable()
  expect([tank!.BoxEnable, map().itemPutDisableTips(tank!.ItemNeedType)]).toEqual([
    true,
    game.client.service('local').getText('100208'),
  ])
})

test('obstacles show once their land is unlocked', () => {
  const [locked, free] = [false, true].map(
    isFree => map().ObstacleItems.find(item => user().HomeFreePoints.has(item.Pos) === isFree)!,
  )
  const row = ({ Pos }: BaseItem) => Pos % 1000
  // Locked obstacles are transparent and lie 100 lower, which is ten rows further back: in row 20
  // that makes 100 instead of 200.
  expect([locked!.ItemNode.opacity, locked!.node.zIndex]).toEqual([0, 10 * row(locked!) - 100])
  expect([free!.ItemNode.opacity, free!.node.zIndex]).toEqual([255, 10 * row(free!)])
  // The cell has to be among the free ones before the event, as the obstacle shows itself while
  // the event is being handled.
  user().HomeFreePoints.add(locked!.Pos)
  game.client.EVENT.emit('Area_Update')
  expect([locked!.ItemNode.opacity, locked!.node.zIndex]).toEqual([255, 10 * row(locked!)])
})

test('the collector’s harvest flies, whatever else is in the list', () => {
  const { Harvester, Buildings } = user()
  const flights: unknown[] = []
  game.client.service('resFly').FlyFromPos = (_, reward) => void flights.push(reward)
  const house = Buildings.find(({ BuildingId }) => BuildingId > 1700 && BuildingId < 1710)!
  // The first entry names a collector that isn't the player's; it must be skipped without ending
  // the loop, so that the second still flies.
  game.client.EVENT.emit('Auto_Collect', [
    { collectorid: 'gone', buildingid: house.Id, reward: { energy: 1 } },
    { collectorid: Harvester!.Id, buildingid: house.Id, reward: { energy: 2 } },
  ])
  expect(flights).toEqual([{ energy: 2 }])
})

test('an area tile is let go by the touch after the one that selected it', () => {
  const told: unknown[] = []
  const { EVENT } = game.client
  EVENT.on('SelUnlockTile', ({ tid }) => told.push(tid))
  EVENT.emit('SelUnlockTile', { tid: 806, selFlag: true })
  // The first touch is the one that selected the tile, the second lets go with an empty id, and
  // the third finds nothing left to do.
  for (let touch = 0; touch < 3; touch++) map().CloseUnlockingTile()
  expect(told).toEqual([806, ''])
})
