// Ground tiles of the shared world map: meadow everywhere, other lands laid over it by their corners
import { cornerRegion, filled, shoreStripes } from '../terrain/corners'

// two tones for the checks, the lit rim of the patch, and what lies along its edge
interface Land {
  tones: string[]
  rim?: string
  edge?: string
}
const LANDS: Record<string, Land> = {
  meadow: { tones: ['#a9db58', '#a1d650'] },
  desert: { tones: ['#ffdf9c', '#f9d68e'], rim: '#fff0c4', edge: '#d9b065' },
  snow: { tones: ['#f4f8ff', '#e9f0fd'], rim: '#ffffff', edge: '#b3c3ea' },
  moor: { tones: ['#7fc06a', '#77b863'], rim: '#a6dc86', edge: '#5a9a52' },
  lake: { tones: ['#4fcbe4', '#4fcbe4'], rim: '#f4fffb', edge: '#ffe3a4' },
}
/** One tile of a land; corners as in terrain/corners.mjs, 15 is the whole diamond. */
export function ground(land: string, corners = 15, odd = 0) {
  const { tones, rim, edge } = LANDS[land]
  const { region, shores } = cornerRegion(corners)
  return (
    (edge ? shoreStripes(shores, [edge, 16]) : '') +
    filled(region, tones[odd & 1]) +
    (rim ? shoreStripes(shores, [rim, 5]) : '')
  )
}
