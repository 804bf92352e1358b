// Cotton clouds over land that is still locked, sizes 1 to 3
import { coords } from '../core'
import { disc, oval, radial } from '../core/svg'

// x, y and radius of each puff in pixels, back to front
const PUFFS = [
  coords('-22 -8 24, 16 -12 28, -40 8 18, 40 6 20, -8 10 24, 22 12 20'),
  coords('-30 -14 34, 24 -18 38, -58 10 26, 60 8 28, -24 14 32, 22 16 34'),
  coords('-44 -30 40, 12 -38 46, 64 -20 38, -86 6 32, 96 8 32, -50 18 40, 4 14 44, 56 20 38, -14 34 30'),
]
const COTTON = radial(
  [
    [0, '#ffffff'],
    [0.42, '#fffaf4'],
    [0.68, '#dfe1fb'],
    [1, '#93a3e2'],
  ],
  0.36,
  0.26,
  0.86,
)
/** Like toy(): a shadow, which lies low on the right, and a body. */
export function cloud(size = 1) {
  const puffs = PUFFS[size - 1]
  const shadow = puffs.map(([x, y, r]) => oval(x + 20, y + 44, r, r * 0.6, '#2a4a5a')).join('')
  return {
    shadow: `<g opacity=".22" filter="url(#blur4)">${shadow}</g>`,
    body: puffs.map(([x, y, r]) => disc(x, y, r, COTTON)).join(''),
  }
}
