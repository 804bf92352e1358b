/** Width and height of a cell of the home map in pixels, before its scale `MS`. */
export const BW = 136
export const BH = 98
export const MS = 1

/** The battle's axis in degrees: half of the units sway along it, the others across it. */
export const ModelRotaion = 36

/** Added to the drawing order of a home item while it is held. */
export const HOLDING_ZINDEX_OFFSET = 10_000
/** Added to the drawing order of the item that a held one would merge with. */
export const DRAG_MERGE_ZINDEX_OFFSET = 9999
/** The worker above everything, and below everything while it is idle. */
export const WORKE_SHOW_ZINDEX = Number.MAX_SAFE_INTEGER
export const WORKE_HIDE_ZINDEX = Number.MIN_SAFE_INTEGER

/** A unit can merge up to this many levels above the player's level. */
export const MERGE_LEVEL_LIMIT_VARIABLE = 5

/** What the device remembers: the chosen loading background, and by player id and "_" the kind of tutorial. */
export const loadingBgType = 'loadingBgType'
export const newGuideType = 'newGuideType'

/** The hospital's further queues cost gold instead of items. */
export const HOSPITAL_ADD_QUEUE_USE_GOLD = false

/** How many icons fly for a change of a resource; gold has a rule of its own. */
export function GetResNum(value: number): number {
  if (value < 30) return 1
  if (value < 200) return 2
  if (value < 1000) return 3
  if (value < 10_000) return 4
  return value < 100_000 ? 5 : 7
}

export function GetGoldNum(value: number): number {
  if (value <= 5) return value
  if (value < 24) return 10
  if (value < 50) return 15
  return value < 100 ? 20 : 50
}
