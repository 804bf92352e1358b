import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { type Point, point, type Size } from '@/engine'

const { Army, Board, Decorations } = GameDefine.MapPointType
const BARE = -1

/** The item to place: its size in cells, the ground it needs, and its `MapPointType`, or −1. */
export interface Footprint {
  width: number
  height: number
  ground: number
  kind: number
}

/** What may already stand on its cells. Floor tiles go under units, or under decorations. */
const companionsOf = (kind: number) =>
  kind === Board ? [Army, Decorations] : kind === Army || kind === Decorations ? [Board] : [BARE]

/** The cells that requests on their way ask for. */
const awaited = new Set<number>()

/**
 * Keeps these cells from the next search, which would find them free until the answer has come. Run what it returns when
 * the request has ended, in whatever way.
 */
export function awaitSpot({ x, y }: Point, { width, height }: Size): () => void {
  const cells = GameTools.getMapPosList(x, y, width, height)
  for (const cell of cells) awaited.add(cell)
  return () => {
    for (const cell of cells) awaited.delete(cell)
  }
}

/** Whether the footprint fits with its top cell at the point. */
function fitsAt({ x, y }: Point, { width, height, ground, kind }: Footprint): boolean {
  return (
    !GameTools.getMapPosList(x, y, width, height).some(cell => awaited.has(cell)) &&
    GameTools.checkBoxTypeLegal(x, y, width, height, ground) &&
    companionsOf(kind).some(other => GameTools.checkBoxLegal(x, y, width, height, other))
  )
}

const shifted = ({ x, y }: Point, by: Point) => point(x + by.x, y + by.y)

/** The four offsets at distance `far` along the grid's axes; preferred because they look tidy. */
const aligned = (far: number) => [point(far, far), point(-far, far), point(far, -far), point(-far, -far)]

/** All cells that are so far away, from the left corner over the upper one. */
function ring(far: number): Point[] {
  const cells: Point[] = []
  const side = 2 * far
  for (let j = 0; j <= side; j++) cells.push(point(j - side, -j))
  for (let j = 1; j <= side; j++) cells.push(point(j, j - side))
  for (let j = 1; j <= side; j++) cells.push(point(side - j, j))
  for (let j = 1; j <= side; j++) cells.push(point(-j, side - j))
  return cells
}

/** The nearest free place, less than `range` cells away. */
export function freeSpotNear(centre: Point, footprint: Footprint, range = 20): Point | null {
  for (let far = 0; far < range; far++)
    for (const step of far === 0 ? [point()] : [...aligned(far), ...ring(far)]) {
      const spot = shifted(centre, step)
      if (fitsAt(spot, footprint)) return spot
    }
  return null
}

const NEIGHBOURHOOD = 14

/** A free place in line with a building nearby. `buildingAt` gives the top cell and the width of the one on a cell. */
export function freeSpotBeside(
  centre: Point,
  footprint: Footprint,
  buildingAt: (cell: Point) => { top: Point; width: number } | null,
): Point | null {
  for (let far = 0; far <= NEIGHBOURHOOD; far++)
    for (const step of far === 0 ? [point()] : ring(far)) {
      const building = buildingAt(shifted(centre, step))
      const spots = building ? aligned(building.width).map(by => shifted(building.top, by)) : []
      const spot = spots.find(one => fitsAt(one, footprint))
      if (spot) return spot
    }
  return null
}
