import { type Described, describeRequests, type Position, request } from './core'

export const requests = describeRequests({
  /** Where the player's own camps stand. */
  GetRefugee: request().reply<{ points: Position[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
