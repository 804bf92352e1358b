import { beforeEach, expect, test } from 'vitest'
import { startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { ErrorUtils } from '@/framework/errors'
import { EVENT } from '@/framework/events'

const HOUSE = 1701
const PAVING = 4001
const building = (id: number, x: number, y: number, more = {}) => ({
  id,
  buildingId: HOUSE,
  x,
  y,
  state: 0,
  proTime: 0,
  ...more,
})
const army = (id: number, x: number, y: number, more = {}) => ({ id, armyId: 10001, x, y, ...more })
const user = () => DATA.UserData
/** Owner's position by cell, for those that the house at (10, 20) can reach. */
const owners = () =>
  Object.fromEntries([...user().HomeItemPoints].map(([cell, { ownerPos }]) => [cell, ownerPos]))
const at = (pos: number) => Object.fromEntries([0, 1001, -999, 2].map(step => [pos + step, pos]))

beforeEach(() => startAnew())

test('items that change places, overlap or go free exactly their own cells', () => {
  user().UpdateBuildings([building(1, 10, 20), building(2, 20, 20)])
  user().UpdateBuilding(building(1, 20, 20))
  expect(owners()).toEqual(at(20020))
  user().UpdateBuilding(building(2, 10, 20))
  expect(owners()).toEqual({ ...at(20020), ...at(10020) })
  // One cell further down, it overlaps itself.
  user().UpdateBuilding(building(2, 11, 21))
  expect(owners()).toEqual({ ...at(20020), ...at(11021) })
  user().DeleteBuilding({ id: 2 })
  expect(owners()).toEqual(at(20020))
})

test('a unit in a warehouse takes no ground; a floor tile lies under what stands on it', () => {
  user().UpdateArmys([army(1, 30, 30), army(2, 31, 31, { warehouseId: 7 })])
  user().UpdateBuilding(building(3, 30, 30, { buildingId: PAVING }))
  expect([owners(), [...user().GroundPoints.keys()]]).toEqual([{ 30030: 30030 }, [30030]])
  user().UpdateArmy(army(1, 30, 30, { warehouseId: '7' }))
  user().UpdateArmy(army(2, 32, 32, { warehouseId: '0' }))
  expect(owners()).toEqual({ 32032: 32032 })
  user().DeleteBuilding({ id: 3 })
  expect(user().GroundPoints.size).toBe(0)
})

test('a second login removes what its lists no longer name, from the map too', () => {
  const dropped: unknown[] = []
  EVENT.on('Building_Drop', id => dropped.push(id))
  EVENT.on('Army_Drop', ({ id }) => dropped.push(id))
  const points = [{ x: 40, y: 20, im: true, li: [{ i: 1, t: 3 }] }]
  user().UpdateData({
    buildings: [building(1, 10, 20), building(2, 20, 20)],
    armys: [army(5, 30, 30)],
    points,
  })
  user().UpdateData({ buildings: [building(2, 20, 20)], armys: [], points: [] })
  expect(dropped).toEqual(['1', 5])
  expect([owners(), user().Armys.length, user().HomeObstaclePoints.size]).toEqual([at(20020), 0, 0])
  user().UpdateData({})
  expect(user().Buildings.length).toBe(1)
})

test('a bad entry is left out and reported; the fill goes on', () => {
  const reports: unknown[] = []
  ErrorUtils.setupFunction(
    () => {},
    info => reports.push(info.customInfo),
  )
  user().UpdateData(<any>{
    buildings: [null, building(1, 10, 20, { buildingId: 77 }), building(2, 20, 20)],
    armys: [army(3, 1, 1, { armyId: 77 }), army(4, 2, 2)],
    areas: '805,77,806',
    friends: 5,
    level: 3,
  })
  expect(reports).toEqual(expect.arrayContaining(['building 1', 'army 3', 'area 77']))
  const { Buildings, Armys, Areas, Level } = user()
  expect([Buildings.length, Armys.length, Areas, Level]).toEqual([1, 1, [805, 806], 3])
  expect(user().HomeFreePoints.size).toBe(32)
})

test('levels of a group rise with its buildings and fall when the best one goes', () => {
  user().UpdateBuildings([
    building(1, 10, 20, { buildingId: 1703 }),
    building(2, 20, 20),
    building(3, 30, 20),
  ])
  expect([user().getBuildingMaxLevel(1700), user().getBuildingMaxLevel(9)]).toEqual([3, 0])
  user().DeleteBuilding({ id: 3 })
  expect(user().getBuildingMaxLevel(1700)).toBe(3)
  user().DeleteBuilding({ id: 1 })
  expect(user().getBuildingMaxLevel(1700)).toBe(1)
  user().DeleteBuilding({ id: 2 })
  expect(user().getBuildingMaxLevel(1700)).toBe(0)
})

test('research raises the levels up to which things merge', () => {
  expect(user().getMergeBuildingMaxLevel(1700)).toBe(9999)
  user().UpdateSwitchs([{ key: 'science', open: '1' }])
  const caps = () => [user().getMergeBuildingMaxLevel(1700), user().getMergeArmyMaxLevel(101)]
  expect(caps()).toEqual([5, 5])
  const [houses, land] = [310000, 320000].map(group => ({
    group,
    scienceId: user().getScienceMinIDByGroupId(group),
  }))
  user().UpdateSciences([houses!, land!])
  user().UpdateBuff({ id: 920500, val: 2 })
  expect([...caps(), user().getMergeArmyScieneMaxLevel()]).toEqual([6, 8, 6])
})

test('the ground comes from the map, and bounds follow the areas', () => {
  user().UpdateData({})
  expect([user().MapPoints.get(28000), user().HomeGround?.getResult(28, 0)]).toEqual([1, 511])
  expect(user().HomeGround?.getResult(0, 0)).toBe(0)
  expect(user().GetMoveRound()).toEqual([99_999_990, 99_999_992, 9, 15])
  user().AddArea({ areaId: 805 })
  expect(['804', 806, 705, 905, 704].map(id => user().checkAreaAround(id))).toEqual([
    true,
    true,
    true,
    true,
    false,
  ])
})
