import * as homeGrid from './grid/homeGrid'
import * as placement from './grid/placement'
import * as worldGrid from './grid/worldGrid'
import * as dates from './time/dates'
import * as durations from './time/durations'
import * as valid from './valid'
import * as names from './values/names'
import * as numbers from './values/numbers'
import * as textHeight from './values/textHeight'
import * as texts from './values/texts'

/**
 * Where every feature looks for the game's small helpers: `GameTools.GetLargeNumberShow(coins)`. What a module of
 * this folder exports becomes a member here.
 */
export const GameTools = {
  ...dates,
  ...durations,
  ...homeGrid,
  ...names,
  ...numbers,
  ...placement,
  ...textHeight,
  ...texts,
  ...valid,
  ...worldGrid,
}

// For the developer's console.
Object.assign(globalThis, { GameTools })
