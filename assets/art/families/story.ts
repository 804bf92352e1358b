// story/NAME: the props of the tutorial. Its speakers are drawn with the heroes.
import { transport } from '../army'
import { PAINT } from '../core/parts'
import { disc, edge, linear, oval, place, radial, rect, shape, stroke } from '../core/svg'
import { cloud } from '../nature/clouds'
import { island } from '../scenes/loading'
import { INK, vertical } from '../ui/enamel'
import { centred, type Family } from './family'

const SEA = linear([
  [0, '#3fd0e0'],
  [1, '#1a86cf'],
])
const WAVES = Array.from({ length: 40 }, (_, i) => [((i * 373) % 1100) - 550, ((i * 587) % 1600) - 800])

/** The town before the attack, large enough to cover every screen while it shakes. */
const city = () =>
  rect(-620, -860, 1240, 1720, 0, SEA) +
  WAVES.map(([x, y]) => stroke(`M${x} ${y}q12 -10 24 0q12 10 24 0`, '#fff', 4, 'opacity=".4"')).join('') +
  island(0, -60, 1.05) +
  place(-230, -520, cloud(3).body, { k: 1.2 }) +
  place(270, -440, cloud(2).body, { k: 1.1 })

const CANOPY = 'M-62 -8a62 58 0 0 1 124 0q-20 -12 -38 0q-24 -14 -48 0q-18 -12 -38 0z'
const parachute = () =>
  stroke('M-60 -8L0 68L60 -8M-24 -8L0 68L24 -8', INK, 3) +
  shape(CANOPY, INK, edge(INK, 6)) +
  shape(CANOPY, vertical(['#ff9478', '#f55e43', '#d9452f'])) +
  shape('M0 -66q-24 16 -24 58q24 -14 48 0q0 -42 -24 -58z', vertical(['#fffaf0', '#fff0d2', '#f4c99a'])) +
  oval(-36, -42, 6, 9, '#fff', 'opacity=".6"')

const COTTON = radial(
  [
    [0, '#ffffff'],
    [0.55, '#f4ece6'],
    [1, '#a890a8'],
  ],
  0.36,
  0.28,
  0.86,
)
const smoke = () =>
  [0, 1, 2, 3, 4, 5].map(i => disc(95 * Math.cos(i), 80 * Math.sin(i), 62 + 8 * (i % 3), COTTON)).join('') +
  disc(0, 0, 88, COTTON)

const CHEVRON = 'M6 -9L-5 0L6 9'

export const story: Family = {
  name: 'story',
  ground: '#a3d84c',
  pictures: () => ({
    'story/city': { ...centred(1240, 1720, city), scale: 1 },
    'story/parachute': centred(136, 144, parachute),
    'story/smoke': { ...centred(360, 360, smoke), scale: 1.25 },
    'story/transport': centred(220, 220, () => transport(1, { rot: Math.PI / 2 }, PAINT.teal).body),
    /** One tile of the strip along a drag. The faint ground keeps the tile from being trimmed. */
    'story/arrows': centred(
      25,
      32,
      () =>
        rect(-12.5, -16, 25, 32, 0, '#fff', 'opacity=".3"') +
        stroke(CHEVRON, INK, 9) +
        stroke(CHEVRON, '#ffe14d', 5),
    ),
  }),
}
