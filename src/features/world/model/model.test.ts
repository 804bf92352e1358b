/*
 * Runs the shared WMM against a fake clock and a stubbed network. Each test feeds it records,
 * either straight through updateTileInfo or as answers to the requests collected in `asked`, and
 * then reads the tiles or the view records back. The cases cover pixel lookup, the room that
 * cities need, the freshness of tiles, the spacing of loads, names and levels, and the terrain
 * data.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { tables, toWire } from '#/content/tables'
import { terrain } from '#/content/terrain'
import type { MapPoint } from '#/protocol/worldPoints'
import { TABLE } from '@/core/table'
import { footprint, WorldMapEntityType as Type } from '@/core/world'
import { DATA } from '@/data'
import { FakeHost, installHost } from '@/engine'
import { purgeServices } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { FloorMap, TerrainTileMap, tryReplaceWaterBorderTile } from '../terrain/frames'
import { WMM } from './WorldMapModel'

let clock: FakeHost
let asked: { x: number; answer: (pointList: MapPoint[]) => void }[]

beforeEach(() => {
  // The tests share one WMM, so the services are purged first; otherwise tiles and requests of one
  // test would reach the next.
  purgeServices()
  clock = new FakeHost()
  installHost(clock)
  asked = []
  // Only requests for the world's points are collected. They stay open until a test calls
  // `answer`, which lets it decide when a reply arrives; other requests get none.
  const send = (id: RequestId, { x }: any, answer: any) => {
    if (id === RequestId.GET_WORLD_INFO)
      asked.push({ x, answer: pointList => answer({ data: { pointList } }) })
  }
  vi.spyOn(NET, 'send').mockImplementation(send as any)
  // enemyInfo needs these rows: without them it returns undefined, and an expired monster wouldn't
  // count as gone.
  for (const name of ['monster', 'monster_group', 'pve_monster', 'army'])
    TABLE.parseTable(toWire(tables[name]!), name)
})

const at = (x: number, y: number) => ({ k: 1, id: 1, x, y })
const city = (x: number, y: number, more = {}): MapPoint => ({
  ...at(x, y),
  pointType: Type.City,
  p: { pid: 7, level: 3, ...more },
})
const monster = (x: number, y: number, more = {}): MapPoint => ({
  ...at(x, y),
  pointType: Type.Monster,
  m: { itemId: 1, level: 0, ...more },
})
const look = (x: number) => WMM.updateWorldMapData({ x, y: 100 }, 1, 4, 9)

// The first two rows are the points (80x + 80, -58y - 58) of their tiles: x 511 gives 40960 and y
// 1023 gives -59392. The last row is 80 pixels further right than column 511, off the map.
test.each([
  [80, -58, { x: 0, y: 0, flag: 0 }],
  [40960, -59392, { x: 511, y: 1023, flag: 0 }],
  [0, 0, { x: -1, y: -1, flag: 1 }],
  [40, -29, { x: 0, y: 0, flag: 0 }],
  [159, -115, { x: 1, y: 1, flag: 0 }],
  [41040, -58, { serverId: -1, flag: -1 }],
])('the pixel (%i, %i) lies on %o', (x, y, hit) =>
  expect(WMM.getCoordByWorldPos({ x, y })).toMatchObject(hit),
)

test('a city with a skin covers four tiles, and keeps other cities off them', () => {
  WMM.updateTileInfo(city(20, 20, { skinId: 5 }))
  expect(WMM.getTileInfoByCoord(20, 20)).toMatchObject({ tileArea: 4, screenY: -58 * 20 })
  for (const { x, y } of footprint({ x: 20, y: 20 }, 4)) {
    expect(WMM.getHostTile(x, y)).toMatchObject({ x: 20, y: 20 })
    expect(WMM.checkIsPlainTile(x, y)).toBe(false)
  }
  // The tile itself is free, but a city of 2 × 2 tiles there would need one that is taken.
  expect([WMM.checkIsPlainTile(21, 21), WMM.checkIsPlainTile4(21, 21)]).toEqual([true, false])
  DATA.UserData.updateWorldCoord({ x: 20, y: 20 })
  // Once the city is the player's own, its tiles are free for moving it, but only if the caller
  // includes it.
  expect([WMM.checkIsPlainTile4(20, 20, true), WMM.checkIsPlainTile4(20, 20)]).toEqual([true, false])
  // Nothing stands on these tiles, so the two refusals near the map's edges come from the ground
  // alone.
  expect([2, 4, 508, 510].map(x => WMM.checkIsPlainTile(x, 40))).toEqual([false, true, true, false])
})

test('a fresh tile is rebuilt by a forced record or a changed one; a broken one is ignored', async () => {
  const after = (point: MapPoint, forced = false) => {
    // A rebuild puts a new object into the map, so identity tells the two outcomes apart.
    const before = WMM.getTileInfoByCoord(4, 4)
    WMM.updateTileInfo(point, forced)
    return WMM.getTileInfoByCoord(4, 4) === before ? 'kept' : 'rebuilt'
  }
  after(city(4, 4))
  // A monster without its `m` sub-record: contentOf gives undefined, and the city must stay.
  const broken = { ...at(4, 4), pointType: Type.Monster }
  const results = [
    after(city(4, 4)),
    after(city(4, 4, { level: 4 })),
    after(broken),
    after(city(4, 4), true),
    after(monster(4, 4)),
  ]
  expect(results).toEqual(['kept', 'rebuilt', 'kept', 'rebuilt', 'rebuilt'])
  // Eleven seconds exceed the ten for which a tile is fresh, so even an identical record rebuilds
  // it.
  await clock.advance(11)
  expect(after(monster(4, 4))).toBe('rebuilt')
})

test('loads are spaced, the last place is never left out, and an answer sweeps what has gone', async () => {
  DATA.UpdateServerTime(1000)
  look(100)
  // The monster's time ended at 999, before the server's 1000, so only the city is left.
  asked[0]!.answer([city(100, 100), monster(102, 100, { expireTime: 999 })])
  expect(WMM.entities.size).toBe(1)
  for (const x of [104, 200, 300]) look(x)
  await clock.advance(7)
  // Of the three quick looks only the last is sent. The seven seconds also exceed the six after
  // which an unreported tile is stale, so the city at 100 can go.
  expect(asked.map(({ x }) => x)).toEqual([100, 300])
  asked[1]!.answer([])
  expect(WMM.entities.size).toBe(0)

  look(300)
  WMM.forgetView()
  // This answer belongs to a request made before forgetView, so it must add nothing. The same
  // place is then asked for again, which makes four requests.
  asked[2]!.answer([city(300, 100)])
  look(300)
  expect([WMM.entities.size, asked.length]).toEqual([0, 4])
})

test('names come from the profile, and a monster’s level from the player’s', () => {
  WMM.updateTileInfo(city(4, 4, { a_tag: 'AB', playerInfo: '{"username":"","nickname":"Bo","gender":2}' }))
  expect(WMM.getCityInfoByTileId(WMM.getTileIdByCoord(4, 4))).toMatchObject({
    name: '[AB]Bo',
    gender: 2,
    aid: 0,
  })
  DATA.UserData.Level = 3
  // The player's level is added: 3 - 5 is raised to 1, and 3 + 2 gives 5.
  const levels = [-5, 2].map(level => {
    WMM.updateTileInfo(monster(6, 6, { level }), true)
    return WMM.getEnemyInfoByTileId(WMM.getTileIdByCoord(6, 6))?.level
  })
  expect(levels).toEqual([1, 5])
})

test('the terrain has deserts, snow and scenery but no water, and leaves the throne’s buildings clear', () => {
  // The first 16384 bytes pick ground tiles, whose names carry the kind of floor as their third
  // part; the bytes after them are looked up in FloorMap.
  const floors = new Set(
    [...terrain.areaBytes.subarray(0, 16384)].map(byte => TerrainTileMap[byte]?.split('_')[2]),
  )
  expect(floors).toEqual(new Set([undefined, 'desert', 'snow']))
  const unnamed = [...new Set(terrain.areaBytes.subarray(16384))].filter(byte => !FloorMap[byte])
  expect(unnamed.sort()).toEqual([0, 100])
  for (const { pos_x, pos_y, width } of Object.values<any>(tables.throne!.rows))
    for (const { x, y } of footprint({ x: pos_x, y: pos_y }, width ** 2))
      expect([terrain.getLayerData(1, x, y), terrain.getThroneData(1, x, y) > 0]).toEqual([0, true])
})

// The 7 passed in comes back where the tile isn't replaced; 349 and 352 are border tiles.
test.each([
  [0, 0, 352],
  [3, 5, 7],
  [500, 510, 349],
  [501, 511, 352],
  [500, 256, 7],
])('the shore at row %i, column %i is %i', (row, col, tile) =>
  expect(tryReplaceWaterBorderTile(row, col, 7)).toBe(tile),
)
