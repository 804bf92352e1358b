import { type Point, point } from '@/engine'

const POINTS_IN_ROW = 256
const DISTRICTS_IN_ROW = 8

/** The tile that an air drop's point id names: ids count every other column, in odd rows the odd ones. */
export function getWorldPosByServerPointId(id: number): Point {
  const y = Math.floor((id - 1) / POINTS_IN_ROW)
  return point(2 * ((id - 1) % POINTS_IN_ROW) + (y % 2), y)
}

/** The districts to the left and right of a district, above and below it. They count from 1, row by row. */
export function getNeighborAreas(id: number): number[] {
  const [x, y] = [(id - 1) % DISTRICTS_IN_ROW, Math.floor((id - 1) / DISTRICTS_IN_ROW)]
  const neighbors: number[] = []
  addNeighborPoints(x - 1, y, DISTRICTS_IN_ROW, neighbors)
  addNeighborPoints(x + 1, y, DISTRICTS_IN_ROW, neighbors)
  addNeighborPoints(x, y - 1, DISTRICTS_IN_ROW, neighbors)
  addNeighborPoints(x, y + 1, DISTRICTS_IN_ROW, neighbors)
  return neighbors
}

/** Adds the number of a place in a square of numbers, unless it lies outside. */
export function addNeighborPoints(x: number, y: number, side: number, list: number[]): void {
  if (Math.min(x, y) >= 0 && Math.max(x, y) < side) list.push(y * side + x + 1)
}
