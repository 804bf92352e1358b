// Quests from the second day on: each player level has some of its own.
import { PLAYER_LEVELS } from '../curves'
import area_unlock from '../island/area_unlock'
import { range } from '../Table'
import { type Asked, ask } from './conditions'

export interface Quest extends Asked {
  /** The player level at which it is usually done: its pay follows it. */
  at: number
  /** It only takes time, on whatever level: so it brings no experience, and coins by the player's own income. */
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

/** What a player does in so many days of a quarter of an hour three times a day. */
const DEEDS = [
  (days: number) => ask('beaten', 0, 50 * days),
  (days: number) => ask('trained', 101, 50 * days),
  (days: number) => ask('gathered', 7, 2000 * days),
]
const deed = (level: number, turn: number, days: number): Quest => ({
  ...at(level, DEEDS[turn % DEEDS.length]!(days)),
  isCount: true,
})
/** One sort after the other; each quest of a sort begins when the last is done, and takes a day more. */
const nextDeed = (level: number, nth: number) => deed(level, nth, 1 + Math.floor(nth / DEEDS.length))
/** They go on for a year, when the last level is long reached. */
const ENDLESS = 45

export const questsFrom = (first: number): Quest[] => [
  ...range(first, PLAYER_LEVELS, level => [
    ...[...BEST, rival].map(asked => at(level, asked(level))),
    nextDeed(level, level - first),
  ]).flat(),
  ...range(1, ENDLESS, nth => nextDeed(PLAYER_LEVELS, PLAYER_LEVELS - first + nth)),
]

/**
 * One task a level, of each sort in turn, and every fourth one a deed. A chapter shows them all from its beginning, and
 * counts deeds from there: a level takes a day or more.
 */
export const tasksFor = (first: number, last: number): Quest[] =>
  range(first, last, level => {
    const best = BEST[level % (BEST.length + 1)]
    return best ? at(level, best(level)) : deed(level, Math.floor(level / 4), 1 + level - first)
  })
