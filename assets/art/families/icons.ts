// icon/NAME: every icon of the kit by its own name, for prefabs and for the icon columns of the tables.
import { ICON_NAMES, icon } from '../icons/icons'
import { centred, each, type Family, groupsOf } from './family'

const SIZE = 96
/** One request in place of thirty: what the main screen shows at every start, and what marks things on the island. */
const group = groupsOf('icon/', {
  'home-icons': [
    'coin|gold|bolt|crown|shield|trophy|flask|hammer|plaster|chest|gift|shardLegend|flag|globe|bag|cap|chat|key',
    'mail|tasks|check|luckyCoin|helmet',
  ],
  'home-signs': ['cross|bin|up|nut|crate|pickaxe|wrench|coins|clock|clockTrain|missile|chest3|map|pin'],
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
