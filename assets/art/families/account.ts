// The server list's state lamps and flags, and the icons of promoted games.
import { clipped, disc, oval, place, rect, shape } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { down, INK } from '../ui/enamel'
import { centred, each, type Family, numbered } from './family'

/** Smooth, busy, full, closed. */
const LAMPS = [
  ['#9be85a', '#3fae3a'],
  ['#ffe27a', '#f5a81c'],
  ['#ff8f7a', '#e03a34'],
  ['#d3deee', '#8292b8'],
] as const

const lamp = ([light, dark]: readonly [string, string]) =>
  disc(0, 0, 19, INK) + disc(0, 0, 16, down(light, dark)) + oval(-5, -7, 6, 4, '#ffffff', 'opacity=".7"')

const [RED, WHITE, YELLOW] = ['#e8453c', '#fffdf6', '#ffd23e']
const cloth = (fill: string) => rect(-22, -15, 44, 30, 5, fill)
const STAR = 'M0 -8L4.7 6.5L-7.6 -2.5H7.6L-4.7 6.5z'

const FLAGS: Record<string, () => string> = {
  cn: () => cloth(RED) + place(-10, -4, shape(STAR, YELLOW)),
  jp: () => cloth(WHITE) + disc(0, 0, 8, RED),
  de: () => cloth(YELLOW) + rect(-22, -15, 44, 20, 0, RED) + rect(-22, -15, 44, 10, 0, INK),
  fr: () => cloth(RED) + rect(-22, -15, 29, 30, 0, WHITE) + rect(-22, -15, 15, 30, 0, '#2f5fc0'),
}

const GAMES: [name: string, thing: IconName, light: string, dark: string][] = [
  ['darts', 'darts', '#9fdcff', '#3f8ff0'],
  ['garden', 'rose', '#d4f7a0', '#5cbf4a'],
  ['dice', 'dice', '#e2b8ff', '#8f55e0'],
]

export const account: Family = {
  name: 'account',
  pictures: () => ({
    ...numbered(LAMPS.length, 'image/server/', i => centred(40, 40, () => lamp(LAMPS[i - 1]!))),
    ...each(
      Object.entries(FLAGS),
      ([country]) => `UI/ko_common/country/${country}`,
      ([, flag]) => centred(50, 36, () => rect(-25, -18, 50, 36, 8, INK) + clipped(cloth(''), flag())),
    ),
    ...each(
      GAMES,
      ([name]) => `UI/ko_common/promotion_${name}`,
      ([, thing, light, dark]) =>
        centred(98, 98, () => rect(-49, -49, 98, 98, 24, INK) + rect(-46, -46, 92, 92, 21, down(light, dark)) + icon(thing, 0, 0, 72)),
    ),
  }),
}
