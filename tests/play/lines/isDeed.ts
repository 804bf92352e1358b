import type { Game } from '#/tests/play'
import type { RequestName } from '@/net/ids'

/** By the first of its name that has succeeded. */
const deeds = new Map<RequestName, boolean>()

/** Whether a request changes the player's state. Undefined while the server has refused all of its name. */
export function isDeed(
  { onServer, player, server }: Game,
  name: RequestName,
  params: unknown,
): boolean | undefined {
  const state = () => JSON.stringify(server.stateOf(player))
  if (!deeds.has(name)) {
    const before = state()
    onServer.attempt(player, name, params, () => deeds.set(name, state() !== before))
  }
  return deeds.get(name)
}
