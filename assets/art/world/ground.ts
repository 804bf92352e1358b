// Ground tiles of the shared world map: lands that are laid over the meadow by their corners.
import { cornerRegion, filled, shoreStripes } from '../terrain/corners'

interface Land {
  /** The colour of the checks and of the lighter squares in them. */
  tones: [string, string]
  /** The lit rim of the patch, and what lies along its edge. */
  rim: string
  edge: string
}
export const LANDS: Record<string, Land> = {
  desert: { tones: ['#ffdf9c', '#f9d68e'], rim: '#fff0c4', edge: '#d9b065' },
  snow: { tones: ['#f4f8ff', '#e9f0fd'], rim: '#ffffff', edge: '#b3c3ea' },
  /** The throne's paved square, and the lawn around it. */
  th1: { tones: ['#f8e3c4', '#f1d7b4'], rim: '#ffd75a', edge: '#b9711a' },
  th2: { tones: ['#a9db58', '#9dd24e'], rim: '#d6f384', edge: '#5a9a3c' },
  water: { tones: ['#4fcbe4', '#4fcbe4'], rim: '#f4fffb', edge: '#ffe3a4' },
}

const [LEFT, TOP, FOOT, RIGHT] = [1, 2, 4, 8]
/** Which corners of a tile the frames 01 to 15 of a land cover. */
export const FRAME_CORNERS = [
  TOP,
  RIGHT,
  FOOT,
  LEFT,
  LEFT + TOP,
  TOP + RIGHT,
  RIGHT + FOOT,
  FOOT + LEFT,
  LEFT + FOOT + RIGHT,
  LEFT + TOP + FOOT,
  LEFT + TOP + RIGHT,
  TOP + RIGHT + FOOT,
  LEFT + RIGHT,
  TOP + FOOT,
  LEFT + TOP + FOOT + RIGHT,
]
/** One tile of a land, 136 × 98, around its middle. */
export function ground(land: string, corners: number) {
  const { tones, rim, edge } = LANDS[land]
  const { region, shores } = cornerRegion(corners)
  const check =
    corners === 15
      ? filled(
          region.map(([x, y]) => [x * 0.5, y * 0.5]),
          tones[1],
        )
      : ''
  return shoreStripes(shores, [edge, 16]) + filled(region, tones[0]) + check + shoreStripes(shores, [rim, 5])
}
