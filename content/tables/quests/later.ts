// Quests from the second day on: each player level has some of its own.
import { PLAYER_LEVELS } from '../curves'
import area_unlock from '../island/area_unlock'
import { range } from '../Table'
import { type Asked, ask } from './conditions'

export interface Quest extends Asked {
  /** The player level at which it is usually done: its pay follows it. */
  at: number
  /** It only takes time, on whatever level, so it brings no experience. */
  isCount?: true
}

export const at = (level: number, asked: Asked): Quest => ({ at: level, ...asked })

/** What a player has come to who merges as far as research goes. */
const BEST = [
  (level: number) => ask('building', 1695 + level, 1),
  // How far houses merge, and units in turn: those of higher levels share a name, so a quest can't ask for them.
  (level: number) => ask('research', level % 2 ? 310_000 + level : 320_005 + level / 2, 1),
  (level: number) =>
    ask('areas', 0, 2 + area_unlock.rows.filter(({ min_level }) => min_level <= level).length),
]
/** The quest panel shows some levels ahead, and leads only to monsters that the player meets already. */
const SHOWN_AHEAD = 5
const rival = (level: number) => ask('beatLevel', 0, level - SHOWN_AHEAD)

/** Deeds are counted from the first day on: each quest of a sort takes some days longer than the last. */
const DEEDS = [
  (nth: number) => ask('beaten', 0, 40 * nth ** 2),
  (nth: number) => ask('trained', 101, 30 * nth ** 2),
  (nth: number) => ask('gathered', 7, 3000 * nth ** 2),
]
const nextDeed = (level: number, nth: number): Quest => ({
  ...at(level, DEEDS[nth % DEEDS.length]!(1 + Math.floor(nth / DEEDS.length))),
  isCount: true,
})
/** They go on for a year, when the last level is long reached. */
const ENDLESS = 60

export const questsFrom = (first: number): Quest[] => [
  ...range(first, PLAYER_LEVELS, level => [
    ...[...BEST, rival].map(asked => at(level, asked(level))),
    ...(level % 2 ? [] : [nextDeed(level, (level - first) / 2)]),
  ]).flat(),
  ...range(1, ENDLESS, nth => nextDeed(PLAYER_LEVELS, Math.floor((PLAYER_LEVELS - first) / 2) + nth)),
]

/** One task a level, of each sort in turn. A chapter shows them all from its beginning. */
export const tasksFor = (first: number, last: number): Quest[] =>
  range(first, last, level => {
    const best = BEST[level % (BEST.length + 1)]
    return at(level, best ? best(level) : ask('beaten', 0, 50 * (level - 12)))
  })
