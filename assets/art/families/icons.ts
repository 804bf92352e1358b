// icon/NAME: every icon of the kit by its own name, for prefabs and for the icon columns of the tables.
import { ICON_NAMES, icon } from '../icons/icons'
import { centred, each, type Family } from './family'

const SIZE = 96

export const icons: Family = {
  name: 'icons',
  pictures: () =>
    each(
      ICON_NAMES,
      name => `icon/${name}`,
      name => centred(SIZE, SIZE, () => icon(name, 0, 0, SIZE - 6)),
    ),
}
