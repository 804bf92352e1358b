import { assets, SpriteFrame } from '@/engine'

/** What the names of a picture's twins end in. */
const ENDS = ['', '_b', '_c', '_d']

/**
 * The picture of a building, or one of its twins where it has some: a hundred equal houses would be no town. A building
 * keeps its look while it stands, because `key` is its id. Others' islands name none: there it is its turn.
 */
export function twinOf(path: string, key: string | number): string {
  const sum = [...String(key)].reduce((sum, digit) => sum + digit.charCodeAt(0), 0)
  const twin = path + ENDS[sum % ENDS.length]
  return assets.has(twin, SpriteFrame) ? twin : path
}
