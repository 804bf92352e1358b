import { LOCAL } from '@/core/local'
import { type Coord, Tile_Count_X, Tile_Count_Y } from '@/core/world'

const NUMBER = /^\s*\d+\s*$/

/** Whether something that another client wrote names a tile of the world map. */
export const isOnMap = (place: Partial<Coord> | null | undefined): place is Coord =>
  isBelow(place?.x, Tile_Count_X) && isBelow(place?.y, Tile_Count_Y)

const isBelow = (value: number | undefined, end: number) =>
  Number.isInteger(value) && value! >= 0 && value! < end

export interface WrittenPlace extends Coord {
  /** Its two numbers as the player wrote them. */
  words: string
}

/** The position that a message consists of, such as "120,340". */
export function canStringToPos(message: string): WrittenPlace | undefined {
  for (const separator of [',', LOCAL.getText('112165'), ':', LOCAL.getText('112164'), ' ']) {
    const parts = message.trim().split(separator)
    if (parts.length !== 2 || !parts.every(part => NUMBER.test(part))) continue
    const [x, y] = parts.map(Number) as [number, number]
    if (x > 0 && y > 0 && isOnMap({ x, y })) return { x, y, words: parts.join(':') }
  }
  return undefined
}
