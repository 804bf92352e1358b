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
const house = (level: number) => at(level, ask('building', 1695 + level, 1))
/** How far houses merge, and units in turn: those of higher levels share a name, so a quest can't ask for them. */
const research = (level: number) =>
  at(level, ask('research', level % 2 ? 310_000 + level : 320_005 + level / 2, 1))
const areas = (level: number) =>
  at(level, ask('areas', 0, 2 + area_unlock.rows.filter(({ min_level }) => min_level <= level).length))
/**
 * The quest panel shows some levels ahead, and leads only to monsters that the player meets already. One fight is enough,
 * so it pays as of the monster's level.
 */
const SHOWN_AHEAD = 5
const rival = (level: number) => at(level - SHOWN_AHEAD, ask('beatLevel', 0, level - SHOWN_AHEAD))

/** What a player does in so many days who comes for a quarter of an hour three times. */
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
    ...[house, research, areas, rival].map(goal => goal(level)),
    nextDeed(level, level - first),
  ]).flat(),
  ...range(1, ENDLESS, nth => nextDeed(PLAYER_LEVELS, PLAYER_LEVELS - first + nth)),
]

/** Mostly what comes by itself: land and research may have to wait for coins and plans. */
const GOALS = [house, rival, house, areas, rival, research]

/**
 * The tasks of a long chapter. It counts deeds from its beginning, so each sort comes once: a second one would ask for the
 * same again, and more.
 */
export const tasksFor = (first: number, last: number): Quest[] => [
  ...DEEDS.map((_, turn) => deed(first, turn, 1 + turn)),
  ...range(first, last, level => GOALS[(level - first) % GOALS.length]!(level)),
]
