import { int, picture, words } from '../columns'
import { table } from '../Table'

/** Places on the grid of 8 × 8, in a spiral from the first corner inwards. */
const SPIRAL = [
  1, 9, 17, 25, 33, 41, 49, 57, 58, 59, 60, 61, 62, 63, 64, 56, 48, 40, 32, 24, 16, 8, 7, 6, 5, 4, 3, 2, 10,
  18, 26, 34, 42, 50, 51, 52, 53, 54, 55, 47, 39, 31, 23, 15, 14, 13, 12, 11, 19, 27, 35, 43, 44, 45, 46, 38,
  30, 22, 21, 20, 28, 36, 37, 29,
]

/**
 * Rings of the spiral, outside first. The throne stands in the middle and leaves no room for a site. Sites rest while they
 * are fought for, half of the time, and still yield two to three times as much as a mine.
 */
const RINGS = [
  { last: 28, level: 1, yield: 40000 },
  { last: 48, level: 2, yield: 50000 },
  { last: 60, level: 3, yield: 60000 },
  { last: 64, level: -1, yield: 0 },
]

/** The fields of the world map, each with its site. */
export default table(
  'district',
  {
    id: int,
    display_id: int,
    /** 1 may be an alliance's first; −1 has none. */
    stronghold_level: int,
    /** Coins, per 10,000. */
    gather_multiplier: int,
    name_default: words,
    model: picture('image/world_unit2/'),
  },
  SPIRAL.map((display_id, i) => {
    const ring = RINGS.find(({ last }) => i < last)!
    return {
      id: i + 1,
      display_id,
      stronghold_level: ring.level,
      gather_multiplier: ring.yield,
      name_default: `site_name${i + 1}`,
      model: `site_${Math.max(1, ring.level)}`,
    }
  }),
)
