// image/alliance/science_GROUP: the badge of each alliance science.
import type { IconName } from '../icons/icons'
import type { Family } from './family'
import { badge } from './heroes'

/** Development is green, war is red, and the second science of a kind is violet. */
const SIGNS: Record<'green' | 'red' | 'violet', Record<number, IconName>> = {
  green: {
    10100: 'home',
    10200: 'coins',
    10300: 'flask',
    10500: 'barrel',
    10600: 'bag',
    10700: 'clockTrain',
    10800: 'ore',
  },
  red: { 20100: 'tank', 20200: 'bolt', 20400: 'ship', 20500: 'bag', 20700: 'plane', 20800: 'clockTrain' },
  violet: { 20300: 'tank', 20600: 'ship', 20900: 'plane', 21000: 'compass' },
}

export const allianceScience: Family = {
  name: 'allianceScience',
  scale: 1.5,
  pictures: () =>
    Object.fromEntries(
      (['green', 'red', 'violet'] as const).flatMap(colour =>
        Object.entries(SIGNS[colour]).map(([group, sign]) => [
          `image/alliance/science_${group}`,
          badge(sign, colour, 96),
        ]),
      ),
    ),
}
