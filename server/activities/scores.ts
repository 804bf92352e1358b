/*
 * Keeps the scores of the running rounds, ranks players among the neighbours and mails the prizes
 * when a round ends. The first points in an activity create its board and set the timer for the
 * end, and that timer removes the board again. Rankings are worked out anew at each call, so
 * neighbours' scores are never stored.
 */
import { MailType } from '@/data/mail/MailType'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { rankBy } from '../core/pages'
import { sharedSlice } from '../core/Slices'
import { at } from '../core/time'
import { sendMail, wordsFor } from '../mail/mails'
import { neighboursOf } from '../world/neighbours/neighbours'
import type { Activity } from './Activity'
import { rewardOfPrize } from './prizes'
import { roundOf } from './rounds'

type Scores = Map<Player, number>

/** The scores of the rounds that run, by activity id. */
const boardsOf = sharedSlice(() => new Map<number, Scores>())

export const activityScore = (player: Player, { id }: Activity): number =>
  boardsOf(player.server).get(id)?.get(player) ?? 0

export function addActivityScore(player: Player, activity: Activity, points: number): void {
  const { server } = player
  const boards = boardsOf(server)
  // Only the first score of a round gets here, which keeps it to one timer and one set of prize
  // mails.
  if (!boards.has(activity.id)) {
    boards.set(activity.id, new Map())
    at(roundOf(server, activity).endtime, () => endRound(server, activity))
  }
  boards.get(activity.id)!.set(player, activityScore(player, activity) + points)
}

/** Everybody who has scored in this round, among the ready-made neighbours. */
export function activityRanking(server: GameServer, activity: Activity) {
  const rivals = neighboursOf(server).filter(one => activity.ranking?.isRival?.(one) ?? true)
  const reach = activity.ranking?.rivalsReach ?? 0
  // Each activity has another neighbour in the lead.
  const share = (i: number) => (1 - ((i + activity.id) % rivals.length) / rivals.length) ** 2
  // With 10 rivals, activity 21 and a reach of 120, the rival at index 9 gets the full 120 and the
  // one at index 0 gets 120 × 0.9² = 97.2, rounded down to 97.
  const scores: Scores = new Map(rivals.map((rival, i) => [rival, Math.floor(reach * share(i))]))
  for (const [player, score] of boardsOf(server).get(activity.id) ?? [])
    scores.set(player, score + (scores.get(player) ?? 0))
  // Whoever has 0 points is left out and has no place.
  return rankBy(
    [...scores.keys()].filter(player => scores.get(player)! > 0),
    player => scores.get(player)!,
  )
}

function endRound(server: GameServer, activity: Activity) {
  const ranking = activityRanking(server, activity)
  // Goes through the board and not the ranking, so neighbours without points of their own get no
  // mail.
  for (const player of boardsOf(server).get(activity.id)!.keys()) {
    // `placeOf` counts from 0, the bands from 1.
    const place = ranking.placeOf(player) + 1
    const band = activity.ranking?.bands.find(({ from, to }) => from <= place && place <= to)
    if (!band) continue
    sendMail(player, MailType.type_system, {
      title: wordsFor(player, activity.name),
      content: wordsFor(player, 'activity_rank_mail', place),
      rewardStr: rewardOfPrize(band.prize),
    })
  }
  // Must come last, since the ranking and the loop read the board. The next points then open a new
  // board with a new timer.
  boardsOf(server).delete(activity.id)
}
