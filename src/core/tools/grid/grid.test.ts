/*
 * Checks the arithmetic of the home and world maps and the rules for placing things. Cells are
 * converted to numbers and positions and back, and placement is asked against a made-up `userData`
 * service. The expected lists also fix the order in which cells and neighbours are returned.
 */
import { expect, test } from 'vitest'
import { GameDefine } from '@/core/const'
import { purgeServices, replaceService } from '@/framework/service'
import { GameTools } from '..'

const { Board, Decorations, Army, Building } = GameDefine.MapPointType

test('cells have numbers, footprints and places', () => {
  expect([GameTools.getPosIdByMapPos(24.9, 36.1), GameTools.getMapPosByPosId(24036)]).toEqual([
    24036,
    { x: 24, y: 36 },
  ])
  expect(GameTools.getMapPosList(10, 20, 2, 2)).toEqual([10020, 11021, 9021, 10022])
  expect(GameTools.getMapPosList(10, 20, 0, 2)).toEqual([])
  expect(GameTools.getNodePos({ x: 0, y: 0 })).toEqual({ x: 68, y: -49 })
})

test('every point of a tile leads to its cell, and edges to the cell of their box', () => {
  for (const cell of [
    { x: 4, y: 6 },
    { x: 3, y: 7 },
    { x: -3, y: -5 },
  ]) {
    const { x, y } = GameTools.getNodePos(cell)
    const around = [
      [0, 0],
      [-66, 0],
      [66, 0],
      [0, 48],
      [0, -48],
      [33, 24],
      [-33, -24],
    ] as const
    // The offsets stay just inside a diamond 68 wide and 49 high from its centre: for (33, 24),
    // 33/68 + 24/49 is about 0.98, below the limit of 1.
    for (const [dx, dy] of around) expect(GameTools.getMapPos({ x: x + dx, y: y + dy })).toEqual(cell)
  }
  expect(GameTools.getMapPos({ x: 136, y: -98 })).toEqual({ x: 1, y: 1 })
  expect(GameTools.getMapPos({ x: 136, y: -49 })).toEqual({ x: 2, y: 0 })
})

test('what may stand where', () => {
  const held = (itemType: number) => ({ itemType, ownerPos: 0 })
  const [bare, locked, blocked, decorated, manned, built, paved, both] = [1, 2, 3, 4, 5, 6, 7, 8]
  purgeServices()
  replaceService('userData', {
    HomeFreePoints: new Set([bare, blocked, decorated, manned, built, paved, both]),
    HomeObstaclePoints: new Map([[blocked, held(3)]]),
    HomeItemPoints: new Map([
      [decorated, held(Decorations)],
      [manned, held(Army)],
      [built, held(Building)],
      [both, held(Decorations)],
    ]),
    GroundPoints: new Map([
      [paved, held(Board)],
      [both, held(Board)],
    ]),
    MapPoints: new Map([
      [10020, 2],
      [11021, 2],
    ]),
  })
  // `locked` never passes, as it is missing from the free points, and neither does `both`:
  // whichever kind is shared, the other one is in the way.
  const cells = [bare, locked, blocked, decorated, manned, built, paved, both]
  const free = (shared?: number) => cells.filter(cell => GameTools.checkPointLegal(cell, shared))
  expect([free(), free(Decorations), free(Army), free(Board)]).toEqual([
    [bare],
    [bare, decorated],
    [bare, manned],
    [bare, paved],
  ])
  expect(GameTools.checkBoxTypeLegal(10, 20, 2, 1, 2)).toBe(true)
  // The second row adds cell 9021, which has no entry and so counts as 0.
  expect(GameTools.checkBoxTypeLegal(10, 20, 2, 2, 2)).toBe(false)
  expect(GameTools.getHomePointType(1)).toBe(0)
})

test('points and districts of the world map', () => {
  const places = [1, 256, 257, 258].map(GameTools.getWorldPosByServerPointId)
  expect(places.map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [510, 0],
    [1, 1],
    [3, 1],
  ])
  // Left, right, above, below; places outside the 8 by 8 square are skipped, so corners have two
  // neighbours.
  expect([1, 8, 10, 64].map(GameTools.getNeighborAreas)).toEqual([
    [2, 9],
    [7, 16],
    [9, 11, 2, 18],
    [63, 56],
  ])
})
