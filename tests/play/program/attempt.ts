import type { Player } from '#/server/core/Player'
import { Refusal } from '#/server/core/refusals'
import { checkParams } from '#/server/core/requests'
import { allOrNothing } from '#/server/core/transaction'
import type { RequestName } from '@/net/ids'

const UNDO = new Error('only a try')

/**
 * Answers a request, lets `inspect` see what it has changed, and takes all of it back. Returns the words of a refusal,
 * and throws whatever else the answer throws.
 */
export function attempt(
  player: Player,
  name: RequestName,
  params: unknown,
  inspect: () => void = () => {},
): string | undefined {
  const { server } = player
  try {
    allOrNothing(() => {
      server.answers.get(name)!({ player, params: checkParams(name, params), server, push: () => {} })
      inspect()
      throw UNDO
    })
  } catch (error) {
    if (error instanceof Refusal) return `${error.status} ${error.message}`
    if (error !== UNDO) throw error
  }
  return undefined
}
