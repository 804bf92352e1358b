// How ready-made members take part in coin help.
import { isTooHighToHelp } from '@/core/tools/rules/donations'
import { type Alliance, allianceSlice } from '../alliance/Alliance'
import { neighboursIn } from '../alliance/readyMade'
import type { Player } from '../core/Player'
import { at, midnightOf, seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { ask, fulfil, openRequestOf, withdraw } from './requests'

/** How many neighbours wait for help after each round of asking. */
const ASKING = 4
/** Seconds between two rounds, and until one of them helps a player. */
const [ROUND, HELP_DELAY] = [600, 20]

const roundOf = allianceSlice(() => ({ next: 0, turn: 0 }))

/** Runs when a player fetches the list. Those whom he could help take turns in asking. */
export function letNeighboursAsk(alliance: Alliance, reader: Player): void {
  const round = roundOf(alliance)
  if (seconds() < round.next) return
  round.next = seconds() + ROUND
  const { level } = progressOf(reader)
  // Somebody else has helped those who asked on an earlier day. They ask again, for what their level needs by now.
  for (const one of neighboursIn(alliance))
    if ((openRequestOf(one)?.requestTime ?? Infinity) < midnightOf()) withdraw(alliance, one)
  const askers = neighboursIn(alliance).filter(one => !isTooHighToHelp(progressOf(one).level, level))
  while (askers.filter(openRequestOf).length < Math.min(ASKING, askers.length)) {
    const asker = askers[round.turn++ % askers.length]!
    if (!openRequestOf(asker)) ask(alliance, asker)
  }
}

/** One of them helps a little later, unless a player has been quicker. Their coins aren't counted. */
export function letNeighbourHelp(alliance: Alliance, asker: Player): void {
  const request = openRequestOf(asker)
  at(seconds() + HELP_DELAY, () => {
    const helpers = neighboursIn(alliance)
    const helper = helpers[roundOf(alliance).turn++ % helpers.length]
    if (helper && openRequestOf(asker) === request) fulfil(alliance, asker, helper)
  })
}
