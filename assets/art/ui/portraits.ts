// Heads in their frames, and the cards of heroes.
import { clipped, rect } from '../core/svg'
import type { Recipe } from '../families/family'
import { hatHeight, portrait } from '../people/people'
import { down, INK, QUALITY, vertical } from './enamel'
import { sunburst } from './marks'
import { fixed, ink } from './part'

/** A head as large as its field allows: tall hats make it smaller and lower, so that they are never cut. */
export function headIn(
  x: number,
  top: number,
  foot: number,
  who: string,
  look: { size: number; middle: number },
) {
  const hat = hatHeight(who)
  const chin = 0.56
  const size = Math.min(look.size, (foot - top) / (hat + chin))
  return portrait(who, x, Math.max(look.middle, top + hat * size), size)
}
/** A head before the sky, s × s, with round corners. */
export function headPicture(who: string, s: number) {
  const sky = rect(0, 0, s, s, 0, down('#bdf0ff', '#4fb4f0')) + sunburst(s / 2, s * 0.6, s, 8)
  const head = headIn(s / 2, s * 0.05, s * 0.98, who, { size: s * 0.7, middle: s * 0.58 })
  return clipped(rect(0, 0, s, s, s * 0.2, ''), sky + head)
}

/** A brass frame with a hole for a head of s × s. */
function headFrame(s: number, rim: number) {
  const r = s * 0.2 + rim
  const inside = (inset: number, fill: string, extra = '') =>
    rect(inset - rim, inset - rim, s + 2 * (rim - inset), s + 2 * (rim - inset), r - inset, fill, extra)
  const ring = (inset: number, width: number, colour: string) =>
    inside(inset + width / 2, 'none', `stroke="${colour}" stroke-width="${width}"`)
  return (
    ring(-3, 3, INK) +
    ring(0, rim - 1, vertical(['#fff0a8', '#ffc93f', '#c9741a'], 0.3)) +
    ring(rim - 1.6, 2, '#7a3d1c')
  )
}
const CARD = { w: 128, h: 174 }
/** The frame of a hero's card; the hero shows through it, his name stands on its foot. */
function cardFrame(q: number) {
  const [light, rim, dark] = QUALITY[q]
  const { w, h } = CARD
  const hole = clipped(
    rect(7, 7, w - 14, h - 20, 14, ''),
    rect(0, h - 40, w, 50, 0, down(rim, dark)) + rect(0, h - 40, w, 3, 0, '#fff', 'opacity=".5"'),
  )
  const outline = (x: number, y: number, width: number, height: number, r: number) =>
    `M${x + r} ${y}h${width - 2 * r}q${r} 0 ${r} ${r}v${height - 2 * r}q0 ${r} ${-r} ${r}h${2 * r - width}q${-r} 0 ${-r} ${-r}v${2 * r - height}q0 ${-r} ${r} ${-r}z`
  const band = (x: number, y: number, width: number, height: number, r: number, fill: string) =>
    `<path d="${outline(x, y, width, height, r)}${outline(7, 7, w - 14, h - 20, 14)}" fill="${fill}" fill-rule="evenodd"/>`
  return (
    band(-3, -3, w + 6, h + 6, 23, INK) +
    band(0, 0, w, h, 20, dark) +
    band(0, 0, w, h - 6, 20, vertical([light, rim, rim], 0.4)) +
    hole
  )
}

export const PORTRAITS: Record<string, Recipe> = {
  head_frame: fixed(80, 80, ink(10), () => headFrame(80, 7)),
  ...Object.fromEntries(
    QUALITY.map((_, q) => [`hero_card_${q + 1}`, fixed(CARD.w, CARD.h, ink(3), () => cardFrame(q))]),
  ),
}
