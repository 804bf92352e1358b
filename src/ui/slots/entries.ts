import type { GameDefine } from '@/core/const'
import type { Sprite } from '@/engine'
import type { EventName } from '@/framework/events'
import type { Gate } from './gate'

/** The slots that line their entries up. A hidden entry leaves no hole in a column. */
export type ButtonSlot =
  /** "Bottom", the bar along the foot. It has six places, and all are taken: a new button goes into a column. */
  | 'foot'
  /** "rightIconsNode/Layout_Right2", on top of the right column. */
  | 'offers'
  /** "rightIconsNode/Layout_Right". */
  | 'right'
  /** "rightBottomIconsNode/all", which grows upwards from the foot. */
  | 'lowerRight'
  /** "leftIconsNode", on the island only. */
  | 'left'

/** The slots in which a prefab stands where its root says. */
export type AreaSlot =
  /** "Top/badges", 86 wide, right of the power counter. */
  | 'top'
  /** "QuestNode", 332 × 92 above the foot; it rises with the build bar. */
  | 'quest'
  /** "ChatNode", the strip that lies on the foot. */
  | 'chat'
  /** The whole screen, over the buttons. Its entries are children of the main screen's root. */
  | 'screen'

export type SlotName = ButtonSlot | AreaSlot

interface Refreshed extends Gate {
  /** Refresh the entry, as the level, the tutorial's steps and `MainUI_Update` always do. */
  events?: readonly EventName[]
  /** For a countdown, or a red point that depends on the time. */
  everySecond?: true
}

/** Lower orders come first. Columns count in tens, which leaves room between them; in the foot it is the place. */
type Placed =
  { slot: Exclude<ButtonSlot, 'foot'>; order: number } | { slot: 'foot'; order: 0 | 1 | 2 | 3 | 4 | 5 }

interface Described extends Refreshed {
  /** A picture's path, or what draws the picture at each refresh. */
  icon: string | ((sprite: Sprite) => void)
  /** A text id, or what gives the words at each refresh. */
  text: string | (() => string)
  /** True shows a red point, a number above 0 a count, 'new' the tag. */
  redPoint?: () => boolean | number | 'new'
  /** Rewards of these kinds fly to the button. */
  receives?: readonly GameDefine.ResourceType[]
  onTap?: () => void
}

export type ButtonEntry = Placed & Described

interface OwnPrefab extends Refreshed {
  /** Its path below `assets/ko_prefab/`. It loads when the entry first shows. */
  prefab: string
}

export interface PrefabEntry extends OwnPrefab {
  slot: SlotName
  order: number
}

/** A mark on the icon of a button, which may be another feature's. */
export interface BadgeEntry extends OwnPrefab {
  /** The button's name. */
  on: string
}

export type Entry = ButtonEntry | PrefabEntry | BadgeEntry

const entries = new Map<string, Entry>()

/**
 * Puts a feature's buttons, badges and strips on the main screen. Each key becomes the name of the entry's node:
 *
 *     addToMainScreen({
 *       growRoadNode: { slot: 'left', order: 30, icon: 'icon/flag', text: 'grow_003', level: 5, onTap: openRoad },
 *       MainQuestNode: { slot: 'quest', order: 0, prefab: 'quest/QuestBubble', clearedInTutorial: true },
 *     })
 */
export function addToMainScreen(added: Record<string, Entry>): void {
  for (const [name, entry] of Object.entries(added)) {
    if (entries.has(name)) throw new Error(`The main screen has two entries named "${name}"`)
    entries.set(name, entry)
  }
}

export const mainScreenEntries = (): ReadonlyMap<string, Entry> => entries
