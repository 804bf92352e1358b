// icon/NAME: every icon of the kit by its own name, for prefabs and for the icon columns of the tables.
import { ICON_NAMES, icon } from '../icons/icons'
import { centred, each, type Family, groupsOf } from './family'

const SIZE = 96
/** The main screen and the marks on the island ask for these at every start: one request in place of thirty. */
const group = groupsOf('icon/', {
  'home-icons': [
    'cross|check|bin|up|hammer|helmet|key|chest|nut|luckyCoin|plaster|flask|shield|cap|crate|pickaxe|wrench',
    'coin|coins|gold|bolt|clock|clockTrain|missile|crown|trophy|bag|mail|gift|chest3|tasks|globe',
    'chat|flag|map|pin|shardLegend',
  ],
})

export const icons: Family = {
  name: 'icons',
  group,
  pictures: () =>
    each(
      ICON_NAMES,
      name => `icon/${name}`,
      name => centred(SIZE, SIZE, () => icon(name, 0, 0, SIZE - 6)),
    ),
}
