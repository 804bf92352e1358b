// offers/card_QUALITY: the field behind a pack; offers/stage_QUALITY: the wide one behind a featured offer.
import { clipped, radial, rect } from '../core/svg'
import { down, INK, QUALITY, vertical } from '../ui/enamel'
import { sunburst } from '../ui/marks'
import { centred, type Family, numbered } from './family'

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

export const offers: Family = {
  name: 'offers',
  scale: 1.5,
  pictures: () => ({
    ...numbered(5, 'offers/card_', n => centred(...CARD, () => field(...CARD, n, [0, -8]))),
    ...numbered(5, 'offers/stage_', n => ({
      ...centred(...STAGE, () => field(...STAGE, n, [130, -20], foot())),
      scale: 1,
    })),
  }),
}
