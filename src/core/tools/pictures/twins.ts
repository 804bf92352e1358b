import { assets, SpriteFrame } from '@/engine'

/** What the names of a picture's twins end in. */
const ENDS = ['', '_b', '_c', '_d']

/**
 * The picture of a building, or one of its twins where it has some: a hundred equal houses would be no town. A building
 * keeps its look while it stands, because `key` is its id. Others' islands name none: there it is its place.
 */
export function twinOf(path: string, key: string | number): string {
  const twin = path + ENDS[lot(String(key)) % ENDS.length]
  return assets.has(twin, SpriteFrame) ? twin : path
}

/** A number that differs for ids in a row and for neighbouring places, which a sum of their digits would not. */
function lot(key: string): number {
  let mixed = 0x811c9dc5
  for (const digit of key) mixed = Math.imul(mixed ^ digit.charCodeAt(0), 0x01000193)
  return mixed >>> 6
}
