import type { Player } from '../core/Player'
import { today } from '../core/time'
import { earn } from '../player/purse'
import { type Alliance, allianceOf, allianceSlice } from './Alliance'

export type Score = 'contribution' | 'bossDamage'
export type Period = 'day' | 'week' | 'total'
type Entry = { player: Player; score: Score; amount: number; day: number }

/** One entry for each member, score and day. */
const entriesOf = allianceSlice((): Entry[] => [])

/** Counts for the member rankings: `addScore(player, 'bossDamage', 1200)`. Does nothing without an alliance. */
export function addScore(player: Player, score: Score, amount: number, day = today()): void {
  const { alliance } = allianceOf(player)
  if (!alliance) return
  const entries = entriesOf(alliance)
  const entry = entries.find(one => one.player === player && one.score === score && one.day === day)
  if (entry) entry.amount += amount
  else entries.push({ player, score, amount, day })
}

/** Pays a member honour for a service to the alliance, and counts it as his contribution. */
export function earnHonour(player: Player, honor: number, contribution = honor): void {
  earn(player, { honor })
  addScore(player, 'contribution', contribution)
}

/** What each member has scored. The week is the last seven days. */
export function scoresOf(alliance: Alliance, score: Score, period: Period): Map<Player, number> {
  const since = today() - { day: 1, week: 7, total: Infinity }[period]
  const sums = new Map(alliance.players.map(player => [player, 0]))
  for (const { player, amount, ...entry } of entriesOf(alliance))
    if (entry.score === score && entry.day > since && sums.has(player))
      sums.set(player, sums.get(player)! + amount)
  return sums
}
