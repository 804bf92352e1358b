// All families of pictures. A new one is a file beside this one and a line here.
import { account } from './account'
import { activities } from './activities'
import { allianceScience } from './allianceScience'
import { areas } from './areas'
import { armies } from './armies'
import { backdrops } from './backdrops'
import { boxes } from './boxes'
import { buildings } from './buildings'
import { chat } from './chat'
import { effects } from './effects'
import { eventGames } from './eventGames'
import type { Family } from './family'
import { figures } from './figures'
import { formation } from './formation'
import { gifts } from './gifts'
import { heroes } from './heroes'
import { icons } from './icons'
import { items } from './items'
import { kit } from './kit'
import { looks } from './looks'
import { marches } from './marches'
import { mining } from './mining'
import { obstacles } from './obstacles'
import { offers } from './offers'
import { panels } from './panels'
import { puzzle } from './puzzle'
import { replay } from './replay'
import { scenery } from './scenery'
import { story } from './story'
import { homeSea, homeTerrain, marchLine, worldTerrain } from './terrain'
import { title } from './title'
import { world } from './world'
import { worldOverlay } from './worldOverlay'
import { meadow, worldSigns } from './worldScene'

/**
 * Gathers the families of pictures into one list: the interface first, then the home island, then
 * the world map. An import alone adds nothing; a family belongs to the list only once it stands in
 * the array. One module can give several entries, as terrain gives homeTerrain, homeSea,
 * worldTerrain and marchLine. The entries are the very objects that the modules export, so loading
 * this module loads theirs too, yet in families such as items and looks the recipes are built only
 * when pictures is called.
 */
export const FAMILIES: Family[] = [
  // the interface
  kit,
  icons,
  items,
  heroes,
  panels,
  boxes,
  activities,
  looks,
  puzzle,
  eventGames,
  allianceScience,
  offers,
  gifts,
  mining,
  chat,
  account,
  title,
  backdrops,
  // the home island
  homeTerrain,
  homeSea,
  buildings,
  obstacles,
  areas,
  armies,
  figures,
  story,
  effects,
  replay,
  formation,
  // the world map
  meadow,
  worldTerrain,
  worldSigns,
  worldOverlay,
  scenery,
  world,
  marches,
  marchLine,
]
