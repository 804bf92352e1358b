import * as homeGrid from './grid/homeGrid'
import * as placement from './grid/placement'
import * as worldGrid from './grid/worldGrid'
import * as favoriteTip from './nodes/favoriteTip'
import * as flights from './nodes/flights'
import * as layout from './nodes/layout'
import * as nodes from './nodes/nodes'
import * as rewardCells from './nodes/rewardCells'
import * as buildingDesc from './pictures/buildingDesc'
import * as colors from './pictures/colors'
import * as headPictures from './pictures/headPictures'
import * as resources from './pictures/resources'
import * as sprites from './pictures/sprites'
import * as abTests from './player/abTests'
import * as storage from './player/storage'
import * as building from './rules/building'
import * as config from './rules/config'
import * as quests from './rules/quests'
import * as rights from './rules/rights'
import * as science from './rules/science'
import * as dates from './time/dates'
import * as durations from './time/durations'
import * as valid from './valid'
import * as names from './values/names'
import * as numbers from './values/numbers'
import * as random from './values/random'
import { seed } from './values/seed'
import * as textHeight from './values/textHeight'
import * as texts from './values/texts'

/**
 * Where every feature looks for the game's small helpers: `GameTools.GetLargeNumberShow(coins)`. What a module of
 * this folder exports becomes a member here.
 */
export const GameTools = {
  ...abTests,
  ...building,
  ...buildingDesc,
  ...colors,
  ...config,
  ...dates,
  ...durations,
  ...favoriteTip,
  ...flights,
  ...headPictures,
  ...homeGrid,
  ...layout,
  ...names,
  ...nodes,
  ...numbers,
  ...placement,
  ...quests,
  ...random,
  ...resources,
  ...rewardCells,
  ...rights,
  ...science,
  ...sprites,
  ...storage,
  ...textHeight,
  ...texts,
  ...valid,
  ...worldGrid,

  /** The state of `random`: what is drawn after setting it is always the same. */
  get randomSeed(): number {
    return seed.value
  },

  set randomSeed(value: number) {
    seed.value = value
  },
}

// For the developer's console.
Object.assign(globalThis, { GameTools })
