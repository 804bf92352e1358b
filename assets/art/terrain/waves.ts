// The open sea around the home island, as a tile that repeats on all sides, in a round of several pictures.
import type { Point } from '../core'
import { oval, radial, rect, stroke } from '../core/svg'

export const SEA = '#2aa8d8'
export const SEA_TILE = { width: 420, height: 300 }

/** Where the water is lighter or deeper: a middle, half its size, and the colour. None reaches an edge of the tile. */
const SPOTS: [at: Point, reach: Point, colour: string][] = [
  [[-95, -60], [110, 78], '#46c0e6'],
  [[110, 55], [96, 84], '#1f97cb'],
  [[-70, 92], [120, 54], '#229dd0'],
  [[95, -88], [100, 56], '#3ab6e0'],
]
/** Small waves: where each lies, its length, and when in the round it comes up. */
const WAVES: [at: Point, length: number, start: number][] = [
  [[-140, -96], 34, 0],
  [[30, -112], 24, 0.55],
  [[142, -34], 38, 0.3],
  [[-30, -8], 30, 0.8],
  [[-150, 46], 26, 0.4],
  [[64, 62], 36, 0.1],
  [[-44, 118], 30, 0.65],
  [[150, 122], 24, 0.9],
]

/** `time` goes from 0 to 1: each wave swells while it drifts to the right, and is gone again. */
export function openSea(time: number): string {
  const { width, height } = SEA_TILE
  const spots = SPOTS.map(([[x, y], [rx, ry], colour]) => {
    const soft = radial(
      [
        [0, colour, 0.7],
        [1, colour, 0],
      ],
      0.5,
      0.5,
      0.5,
    )
    return oval(x, y, rx, ry, soft)
  })
  const waves = WAVES.map(([[x, y], length, start]) => {
    const age = (time + start) % 1
    const height = Math.sin(Math.PI * age)
    const long = length * (0.5 + 0.5 * height)
    const from = x + 16 * age - long / 2
    const line = `M${from.toFixed(1)} ${y}q${long / 4} ${-7 * height} ${long / 2} 0t${long / 2} 0`
    return stroke(line, '#bdf0fa', 3.4, `opacity="${(0.85 * height).toFixed(2)}"`)
  })
  return (
    rect(-width / 2 - 2, -height / 2 - 2, width + 4, height + 4, 0, SEA) + spots.join('') + waves.join('')
  )
}
