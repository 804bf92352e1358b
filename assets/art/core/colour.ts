// Mixing colours, and what the sun makes of a painted surface.
import { dot, halfway, toLight, toViewer, type Vector } from './space'

/** [red, green, blue], 0 to 255. */
export type Rgb = number[]

export const clamp = (v: number, low = 0, high = 1) => Math.max(low, Math.min(high, v))
export const toRgb = (hex: string): Rgb => [1, 3, 5].map(i => Number.parseInt(hex.slice(i, i + 2), 16))
const HEX = Array.from({ length: 256 }, (_, v) => v.toString(16).padStart(2, '0'))
const hex = (v: number) => HEX[Math.round(clamp(v, 0, 255))]
export const toHex = (rgb: Rgb) => `#${hex(rgb[0])}${hex(rgb[1])}${hex(rgb[2])}`
export const mix = (a: Rgb, b: Rgb, share: number): Rgb => [
  a[0] + (b[0] - a[0]) * share,
  a[1] + (b[1] - a[1]) * share,
  a[2] + (b[2] - a[2]) * share,
]
export const multiply = (a: Rgb, b: Rgb): Rgb => [a[0] * b[0], a[1] * b[1], a[2] * b[2]]
/** Two hex colours → the hex colour between them. */
export const blend = (a: string, b: string, share: number) =>
  toHex(mix(toRgb(dyed(a)), toRgb(dyed(b)), share))

/** How a surface takes the light. */
export interface Material {
  /** How small its gloss is, and how strong. */
  sharp: number
  shine: number
  /** Share of the mirrored horizon. */
  mirror: number
  /** One round glint where it faces the light. */
  glint?: boolean
}
export const MAT: Record<'gloss' | 'roof' | 'metal' | 'matte' | 'soft' | 'glass', Material> = {
  gloss: { sharp: 52, shine: 1.15, mirror: 0.06 },
  roof: { sharp: 14, shine: 0.4, mirror: 0.05, glint: true },
  metal: { sharp: 34, shine: 0.95, mirror: 0.3 },
  matte: { sharp: 8, shine: 0.1, mirror: 0 },
  soft: { sharp: 12, shine: 0.25, mirror: 0 },
  glass: { sharp: 18, shine: 1, mirror: 0.45 },
}

// Shadows are never grey: they turn violet, and lit sides turn to the warm sun.
interface Ramp {
  deep: Rgb
  shade: Rgb
  paint: Rgb
  sunny: Rgb
}
let exchanged: Record<string, string> = {}
/** Draws with some paints exchanged for others: the same toy in new colours. */
export function repainted<T>(paints: Record<string, string>, draw: () => T): T {
  const before = exchanged
  exchanged = { ...before, ...paints }
  try {
    return draw()
  } finally {
    exchanged = before
  }
}
/** The paint that now stands in for another. */
export const dyed = (paint: string) => exchanged[paint] ?? paint

const ramps = new Map<string, Ramp>()
function ramp(original: string): Ramp {
  const paint = dyed(original)
  const known = ramps.get(paint)
  if (known) return known
  const plain = toRgb(paint)
  const made: Ramp = {
    deep: mix(multiply(plain, [0.52, 0.36, 0.52]), [54, 26, 104], 0.2),
    shade: mix(multiply(plain, [0.72, 0.56, 0.66]), [84, 36, 128], 0.12),
    paint: plain,
    sunny: mix(mix(plain, [255, 232, 140], 0.3), [255, 255, 255], 0.14),
  }
  ramps.set(paint, made)
  return made
}
/** The colour of a paint under the light, from 0 (turned away) to 1 (towards the sun). */
export function lit(paint: string, light: number): Rgb {
  const tone = ramp(paint)
  if (light < 0.22) return mix(tone.deep, tone.shade, light / 0.22)
  if (light < 0.62) return mix(tone.shade, tone.paint, (light - 0.22) / 0.4)
  return mix(tone.paint, tone.sunny, (light - 0.62) / 0.38)
}
// Tin mirrors a sky above, a dark line at the horizon and warm ground below it.
function mirrorHorizon(colour: Rgb, paint: string, normal: Vector, share: number): Rgb {
  const up = 2 * dot(normal, toViewer) * normal[2] - toViewer[2]
  if (up > 0.25) return mix(colour, [255, 255, 255], share * clamp((up - 0.25) * 1.1) * 0.55)
  if (up > -0.2)
    return mix(colour, ramp(paint).deep, share * 0.9 * Math.max(0, 1 - Math.abs(up - 0.02) / 0.25))
  return mix(colour, [255, 214, 150], share * 0.35)
}
/** The colour of a surface that looks along `normal`; open is 1 in the open and less in a corner or under eaves. */
export function shade(paint: string, normal: Vector, mat: Material = MAT.gloss, open = 1): Rgb {
  let colour = lit(paint, clamp(0.5 * dot(normal, toLight) + 0.5))
  if (mat.mirror) colour = mirrorHorizon(colour, paint, normal, mat.mirror)
  const gloss = Math.max(0, dot(normal, halfway)) ** mat.sharp * mat.shine
  colour = mix(colour, [255, 252, 238], clamp(gloss * 0.8))
  return open < 1 ? mix(multiply(colour, [0.5, 0.42, 0.62]), colour, open) : colour
}
