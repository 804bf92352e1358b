// Wide pictures for offers and activities: a field with rays, and in it the things that it is about. Their words are
// the screen's own and stand on the left or at the foot.
import { clipped, disc, linear, place, rect } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { FIELD, type Field, INK } from '../ui/enamel'
import { star, sunburst } from '../ui/marks'
import { headIn } from '../ui/portraits'

export interface Banner {
  colour: Field
  /** From back to front. */
  things: IconName[]
  /** Who presents it. */
  who?: string
}
export function banner(w: number, h: number, { colour, things, who }: Banner) {
  const [light, mid, dark] = FIELD[colour]
  const field = linear([
    [0, light],
    [0.45, mid],
    [1, dark],
  ])
  const middle = [w * (who ? 0.66 : 0.5), h * 0.54]
  const size = Math.min(w * 0.3, h * 0.62)
  const spread = things.map((name, i) => {
    const k = i - (things.length - 1) / 2
    const lift = Math.abs(k) * size * 0.1
    return icon(name, middle[0] + k * size * 0.62, middle[1] + lift, size * (1 - Math.abs(k) * 0.14), {
      tilt: k * 7,
    })
  })
  const glow = disc(middle[0], middle[1], size * 0.9, '#fff6c0', 'opacity=".35" filter="url(#blur20)"')
  const sparks = [0, 1, 2, 3, 4].map(i =>
    star(w * (0.12 + 0.19 * i), h * (i % 2 ? 0.16 : 0.1), 5 + (i % 3) * 2),
  )
  const person = who
    ? headIn(w * 0.2, h * 0.06, h * 1.02, who, { size: Math.min(h * 0.62, w * 0.36), middle: h * 0.5 })
    : ''
  return clipped(
    rect(0, 0, w, h, 0, ''),
    rect(0, 0, w, h, 0, field) +
      sunburst(middle[0], middle[1], Math.max(w, h), 18, 0.16) +
      glow +
      sparks.join('') +
      spread.join('') +
      place(0, 0, person),
  )
}

/** The height of a poster's dark foot, on which the screen writes. */
const FOOT = 64

/** A banner as a card of its own, with round corners and an ink line. */
export function poster(w: number, h: number, look: Banner) {
  const face =
    banner(w, h - FOOT, look) + rect(0, h - FOOT, w, FOOT, 0, '#4d3580') + rect(0, h - FOOT, w, 3, 0, INK)
  return rect(0, 0, w, h, 24, INK) + clipped(rect(3, 3, w - 6, h - 6, 21, ''), face)
}
