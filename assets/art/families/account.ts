// UI/ko_common/promotion_NAME: the icons of promoted games.
import { rect } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { down, INK } from '../ui/enamel'
import { centred, each, type Family } from './family'

const GAMES: [name: string, thing: IconName, light: string, dark: string][] = [
  ['darts', 'darts', '#9fdcff', '#3f8ff0'],
  ['garden', 'rose', '#d4f7a0', '#5cbf4a'],
  ['dice', 'dice', '#e2b8ff', '#8f55e0'],
]

/**
 * The dark square is 98 wide and the coloured one 92, so a rim of 3 shows all round. The corner
 * radius shrinks by the same 3, from 24 to 21, which keeps the rim equally thick around the
 * corners.
 */
const tile = (light: string, dark: string) =>
  rect(-49, -49, 98, 98, 24, INK) + rect(-46, -46, 92, 92, 21, down(light, dark))

export const account: Family = {
  name: 'account',
  pictures: () =>
    each(
      GAMES,
      ([name]) => `UI/ko_common/promotion_${name}`,
      ([, thing, light, dark]) => centred(98, 98, () => tile(light, dark) + icon(thing, 0, 0, 72)),
    ),
}
