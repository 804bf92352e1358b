import type { GameServer } from './GameServer'
import { onRefusal, SAVES_ITSELF, save } from './transaction'

/** Holds the parts of the state that features keep. A part is saved when a request first asks for it. */
export class Slices {
  readonly [SAVES_ITSELF] = true
  private readonly slices = new Map<object, unknown>()

  slice<S>(key: object, make: (owner: this) => S): S {
    if (!this.slices.has(key)) {
      this.slices.set(key, make(this))
      onRefusal(() => this.slices.delete(key))
    }
    const state = this.slices.get(key) as S
    save(state)
    return state
  }
}

/**
 * State that all players of a server share, such as the world map:
 *
 *     export const worldOf = sharedSlice(server => new World(server))
 */
export function sharedSlice<S>(make: (server: GameServer) => S): (server: GameServer) => S {
  const key = {}
  return server => server.slice(key, make)
}
