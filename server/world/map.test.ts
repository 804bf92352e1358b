/*
 * Plays clients against a server on a fake clock and checks what the map shows and tells them.
 * `ask` hands back the answer, or the words of a refusal as a string; `told` hands back the pushes
 * that have come since that name was last read. A viewer hears of changes only between his look
 * and his leaving, so the order of looks, moves and reads matters.
 */
import { beforeEach, expect, test } from 'vitest'
import { PLAYER_LEVELS } from '#/content/tables/curves'
import { ITEM } from '#/content/tables/goods/ids'
import { terrain } from '#/content/terrain'
import type { MapPoint } from '#/protocol/worldPoints'
import { newClock, rawLine, settledLine } from '#/tests/rawLine'
import { SearchKind } from '@/core/const/SearchKind'
import { WorldMapEntityType } from '@/core/world'
import { seconds } from '../core/time'
import { meansOf } from '../player/means'
import { progressOf } from '../player/progress'
import { firstAround } from './map/places'
import { worldOf } from './World'
import { LEVEL_OFFSETS } from './wilds/Monster'

const { Blank, City, Monster, Resource } = WorldMapEntityType
/**
 * The server adds its own margin: 15 and 30 become 23 and 40 coordinates to either side of the
 * centre.
 */
const around = (centre: object) => ({ ...centre, k: 1, width: 15, height: 30 })
const count = (points: MapPoint[], type: number) => points.filter(one => one.pointType === type).length

beforeEach(() => void newClock())

test('the first look finds cities, monsters and mines on open ground', () => {
  const { ask, login } = rawLine('rich')
  const points: MapPoint[] = ask('GET_WORLD_INFO', around(login.worldPoint)).pointList
  for (const type of [City, Monster, Resource]) expect(count(points, type)).toBeGreaterThan(9)
  // Tiles exist only where x + y is even; (10, 11) names none. Comparing the offenders with an
  // empty list prints them on failure.
  expect(points.filter(({ x, y }) => (x + y) % 2 || !terrain.isOpenGround(x, y))).toEqual([])
  expect(points).toContainEqual(expect.objectContaining({ ...login.worldPoint, pointType: City }))
})

test.each([1, 2, 3, 4, 5, 6, 7, 8])('a new player has company in province %i, and chooses once', province => {
  const { ask, login, player } = rawLine('new')
  expect(login.worldPoint).toEqual({ x: -1, y: -1 })
  expect(ask('CHOOSE_WORLD_AREA', { province })).toBe('The world map opens at level 5')
  progressOf(player).level = 5
  const home = ask('CHOOSE_WORLD_AREA', { province })
  expect(count(ask('GET_WORLD_INFO', around(home)).pointList, City)).toBeGreaterThan(2)
  const near: MapPoint[] = ask('GET_WORLD_INFO', around(home)).pointList.filter(
    ({ x, y }: MapPoint) => Math.abs(x - home.x) <= 3 && Math.abs(y - home.y) <= 6,
  )
  for (const type of [Monster, Resource]) expect(count(near, type)).toBeGreaterThan(0)
  // 9 - province differs from the province for all eight, such as 6 for 3, so getting the old home
  // back shows that the second choice changed nothing.
  expect(ask('CHOOSE_WORLD_AREA', { province: 9 - province })).toEqual(home)
})

test('a city moves for an item or for gold, onto free ground only, and those who look are told', () => {
  const anna = settledLine()
  const ben = settledLine('finished', anna.server)
  const { home } = anna
  ben.ask('GET_WORLD_INFO', around(home))
  // The search starts at home itself, which her own city covers, so it has to go on to a ring with
  // open, unoccupied ground.
  const free = firstAround(home, place => worldOf(anna.server).tiles.isFree(place))
  const move = (to: object, isPurchase = 0) =>
    anna.ask('MOVE_CITY_POSITION', { itemId: ITEM.cityMove, amount: 1 - isPurchase, isPurchase, ...to })

  // Ben's city, her own, a place too near the edge, and one whose x + y is odd and which therefore
  // names no tile.
  for (const taken of [ben.home, home, { x: 0, y: 0 }, { x: free.x + 1, y: free.y }])
    expect(move(taken)).toBe('This place is taken')
  expect(move(free)).toEqual(free)
  expect(anna.told('PUSH_OWNER_WORLD_POINT_INFO')).toEqual([free])
  expect(ben.told('PUSH_TILEINFO').flatMap(push => push.pointInfos)).toMatchObject([
    { ...home, pointType: Blank },
    { ...free, pointType: City },
  ])

  ben.ask('LEAVE_WORLDMAP')
  // The one move that succeeded has used up her item; the refused ones before it had left it
  // alone.
  expect(move(home)).toBe('Not enough')
  const { gold } = meansOf(anna.player).resources
  expect(move(home, 1)).toEqual(home)
  expect(meansOf(anna.player).resources.gold).toBe(gold - 200)
  expect(ben.told('PUSH_TILEINFO')).toEqual([])
})

test('who looks at a band of monsters hears when another takes its place', () => {
  const clock = newClock()
  const { ask, told, login } = rawLine('rich')
  const seen = new Map<number, number>()
  const note = (points: MapPoint[]) => {
    // An id stands for a position, so a point without `m` at a known id means that the band there
    // is gone.
    for (const { id, m } of points) m ? seen.set(id, m.expireTime!) : seen.delete(id)
  }
  note(ask('GET_WORLD_INFO', around(login.worldPoint)).pointList)
  clock.advance(4 * 3600)
  for (const { pointInfos } of told('PUSH_TILEINFO')) note(pointInfos)
  expect(seen.size).toBeGreaterThan(9)
  // The client doesn't ask again during the four hours, so only pushes can have replaced the bands
  // whose time ran out.
  expect([...seen.values()].filter(time => time <= seconds())).toEqual([])
})

test('a player of the last level also finds the strongest monsters that his search offers', () => {
  const { ask, player } = settledLine()
  progressOf(player).level = PLAYER_LEVELS
  // Both ends of the range are this level, so no weaker monster can be found instead.
  const level = PLAYER_LEVELS + Math.max(...LEVEL_OFFSETS)
  const search = (groupType: number) =>
    ask('WORLD_SEARCH_MONSTER', {
      minLevel: level,
      maxLevel: level,
      groupType,
      pointType: SearchKind.Monster,
    })
  for (const group of [1, 2, 3]) expect(search(group)).toHaveProperty('point')
})
