// The park around the throne: a lawn, paved squares for the throne and its four towers, and avenues between them.
import { THRONE_FILE } from '@/core/world'
import { type Covers, eachTile, LAND, landByte } from './lands'

/** The throne's tile, and how far its towers stand from it; the table "throne" says the same. */
const THRONE = { x: 256, y: 512 }
const TOWERS = { x: 20, y: 40 }

// Both shapes take coordinates relative to the throne. Buildings rise from their host tile, so squares lie above it.
export const isPaved: Covers = (x, y) => {
  const square = (atX: number, atY: number, radius: number) => Math.abs(x - atX) + Math.abs(y - atY) <= radius
  const across = Math.abs(y + 1) <= 1 && Math.abs(x) <= TOWERS.x
  const down = Math.abs(x) <= 1 && Math.abs(y + 1) <= TOWERS.y
  const towers = [-1, 1].some(side => square(side * TOWERS.x, -1, 4) || square(0, side * TOWERS.y - 1, 4))
  return square(0, -2, 7) || across || down || towers
}

/** Below 1 on the lawn. */
export const parkDistance = (x: number, y: number) => Math.abs(x) / 33 + Math.abs(y + 1) / 55
const isLawn: Covers = (x, y) => parkDistance(x, y) < 1

export function throneFile(): Uint8Array {
  const { columns, rows, pages, left, top } = THRONE_FILE
  const bytes = new Uint8Array(columns * rows * pages)
  eachTile(THRONE_FILE, (pageX, pageY, index) => {
    const [x, y] = [left + pageX - THRONE.x, top + pageY - THRONE.y]
    bytes[index] = landByte(LAND.paving, isPaved, x, y)
    bytes[index + columns * rows] = landByte(LAND.lawn, isLawn, x, y)
  })
  return bytes
}
