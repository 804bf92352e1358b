import { DAY, WEEK } from '@/core/const/time'
import type { Player } from '../core/Player'
import { seconds } from '../core/time'
import { earn } from '../player/purse'
import { type Alliance, allianceOf, allianceSlice } from './Alliance'

export type Score = 'contribution' | 'bossDamage'
export type Period = 'day' | 'week' | 'total'
type Entry = { player: Player; score: Score; amount: number; time: number }

/** One entry for each member, score and day. */
const entriesOf = allianceSlice((): Entry[] => [])

/** Counts for the member rankings: `addScore(player, 'bossDamage', 1200)`. Does nothing without an alliance. */
export function addScore(player: Player, score: Score, amount: number, time = seconds()): void {
  const { alliance } = allianceOf(player)
  if (!alliance) return
  const entries = entriesOf(alliance)
  const day = time - (time % DAY)
  const entry = entries.find(one => one.player === player && one.score === score && one.time === day)
  if (entry) entry.amount += amount
  else entries.push({ player, score, amount, time: day })
}

/** Pays a member honour for a service to the alliance, and counts it as his contribution. */
export function earnHonour(player: Player, honor: number, contribution = honor): void {
  earn(player, { honor })
  addScore(player, 'contribution', contribution)
}

/** What each member has scored. The week is the last seven days. */
export function scoresOf(alliance: Alliance, score: Score, period: Period): Map<Player, number> {
  const since = seconds() - { day: DAY, week: WEEK, total: Infinity }[period]
  const sums = new Map(alliance.players.map(player => [player, 0]))
  for (const { player, amount, ...entry } of entriesOf(alliance))
    if (entry.score === score && entry.time > since && sums.has(player))
      sums.set(player, sums.get(player)! + amount)
  return sums
}
