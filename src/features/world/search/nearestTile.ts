import { type Coord, Tile_Count_X, Tile_Count_Y } from '@/core/world'

const within = (value: number, count: number) => Math.max(0, Math.min(Math.floor(value), count - 1))

/** The tile for any pair of numbers: both are brought onto the grid, and y moves by one where their sum is odd. */
export function nearestTile(anyX: number, anyY: number): Coord {
  const [x, y] = [within(anyX, Tile_Count_X), within(anyY, Tile_Count_Y)]
  if ((x + y) % 2 === 0) return { x, y }
  return { x, y: y + 1 < Tile_Count_Y ? y + 1 : y - 1 }
}
