import { tables } from '#/content/tables'
import { Dice } from '#/server/core/Dice'
import type { Player } from '#/server/core/Player'
import { Refusal } from '#/server/core/refusals'
import { checkParams, requests } from '#/server/core/requests'
import { allOrNothing } from '#/server/core/transaction'
import { Forger, shapeOf } from '#/tests/hostile/Forger'
import type { RequestName } from '@/net/ids'

/** After these there is no player or no alliance left to look at. */
const ENDINGS = /EXIT|DISSOLUTION|DELETE|CHANGE_SERVER|KICK|CHANGE_LEADER/
const TRIES = 20

/**
 * The player goes on playing on another phone, and does all that can be done: each request is tried with made-up
 * parameters until one succeeds. His first phone hears the pushes, if it has a line. Each deed is done when its name
 * comes.
 */
export function* deedsElsewhere(player: Player): Generator<RequestName> {
  const { server } = player
  const forger = new Forger(new Dice(1))
  forger.learn(server.stateOf(player))
  for (const [name, { rows }] of Object.entries(tables))
    forger.learn({ [name]: rows.map(({ id }: any) => ({ id })) })
  for (const [name, { params }] of requests) {
    const answer = server.answers.get(name)
    if (!answer || ENDINGS.test(name)) continue
    const shape = shapeOf(params)
    const succeeds = () => {
      const call = { player, params: checkParams(name, forger.forge(shape)), server, push: player.push }
      forger.learn(allOrNothing(() => answer(call)))
      return true
    }
    for (let tries = 0; tries < TRIES; tries++) {
      if (!attempt(succeeds)) continue
      yield name
      break
    }
  }
}

export function playElsewhere(player: Player): void {
  for (const _ of deedsElsewhere(player));
}

function attempt(work: () => boolean): boolean {
  try {
    return work()
  } catch (error) {
    if (error instanceof Refusal) return false
    throw error
  }
}
