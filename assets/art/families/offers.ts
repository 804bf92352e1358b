// offers/card_QUALITY: the field behind a pack; offers/stage_QUALITY: the wide one behind a featured offer.
import { clipped, radial, rect } from '../core/svg'
import { icon } from '../icons/icons'
import { down, INK, QUALITY, vertical } from '../ui/enamel'
import { sunburst } from '../ui/marks'
import { centred, type Family, numbered, type Recipe } from './family'
import { tagged } from './items'

/** Rays in the paint of a quality, from `sun`, within an enamel rim. */
function field(w: number, h: number, quality: number, sun: [x: number, y: number], shade = '') {
  const [light, rim, dark] = QUALITY[quality - 1]
  const plate = (by: number, fill: string, lip = 0) =>
    rect(by - w / 2, by - h / 2, w - 2 * by, h - 2 * by - lip, 24 - by, fill)
  const stops: [number, string][] = [
    [0, '#fffbe8'],
    [0.4, light],
    [1, rim],
  ]
  const glow = radial(stops, 0.5 + sun[0] / w, 0.5 + sun[1] / h, 0.8)
  return (
    plate(0, INK) +
    plate(3, dark) +
    plate(3, vertical([light, rim, rim], 0.4), 5) +
    clipped(plate(9, '', 5), plate(9, glow) + sunburst(...sun, w + h, 12, 0.26) + shade)
  )
}

const CARD = [172, 236] as const
const STAGE = [544, 300] as const

/** Darkens the foot of the stage, where rewards and the price stand. */
function foot() {
  const [w, h] = STAGE
  return rect(-w / 2, 0, w, h / 2, 0, down('#5a2a6e00', '#5a2a6eb0'))
}

export const stage = (quality: number): Recipe => ({
  ...centred(...STAGE, () => field(...STAGE, quality, [130, -20], foot())),
  scale: 1,
})

const BRASS = '#ffc93f'

/** A line of this width, so far inside the edge. */
function ring(w: number, h: number, inset: number, width: number, paint: string) {
  const by = inset + width / 2
  const stroke = `stroke="${paint}" stroke-width="${width}"`
  return rect(by - w / 2, by - h / 2, w - 2 * by, h - 2 * by, 18 - by, 'none', stroke)
}

export const offers: Family = {
  name: 'offers',
  scale: 1.5,
  pictures: () => ({
    // Rounds the corners of a banner of 516 × 258 that lies under it.
    'offers/window': centred(528, 270, () => ring(528, 270, 0, 11, INK) + ring(528, 270, 3, 5, BRASS)),
    'offers/shop_with_gift': tagged('chest3', () => icon('gift', 22, 20, 50)),
    'offers/timed_gift': tagged('chest2', () => icon('clock', 22, 20, 50)),
    ...numbered(5, 'offers/card_', n => centred(...CARD, () => field(...CARD, n, [0, -8]))),
    ...numbered(5, 'offers/stage_', stage),
  }),
}
