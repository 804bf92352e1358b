// A second height of grass, in all 15 combinations of corners. The game names no picture keys for it yet;
// a second layer of land would pick them by the same corners as the coast.
import type { Point } from '../core'
import { blend } from '../core/colour'
import { place, polygon, shape } from '../core/svg'
import { cornerRegion, filled, shoreStripes } from './corners'

const HEIGHT = 24
const lifted = (points: Point[]) => points.map(([x, y]) => [x, y - HEIGHT])

/** Cliffs below the shores that face the viewer; the lower right lies in the shade. */
const cliffs = (shore: Point[]) =>
  shore
    .slice(1)
    .map((b, i) => {
      const a = shore[i]
      const dx = b[0] - a[0]
      const dy = b[1] - a[1]
      return dx > -0.01
        ? ''
        : filled([a, b, ...lifted([b, a])], blend('#86bd45', '#46803a', (dy / Math.hypot(dx, dy) + 1) / 2))
    })
    .join('')
/** One tile; odd columns get the second tone, as on the low grass. */
export function hill(corners: number, odd: boolean) {
  const { region, shores } = cornerRegion(corners)
  const shadow = (shore: Point[]) =>
    shape(
      polygon([...shore, ...shore.map(([x, y]) => [x + 16, y + 7]).reverse()]),
      '#3c6a2a',
      'opacity=".28"',
    )
  return (
    shores.map(shadow).join('') +
    shores.map(cliffs).join('') +
    filled(lifted(region), odd ? '#b0dd55' : '#bbe660') +
    place(0, -HEIGHT, shoreStripes(shores, ['#ecfbb0', 4]))
  )
}
