import { type Described, describeRequests, ids, int, type Position, position, request, text } from './core'

/** A tile of the world map that the player has noted. */
export interface Favorite extends Position {
  id: number
  /** What stood there: the client's own JSON text, returned as it came. */
  param: string
}

/** 0 is the usual list, 1 that of friends, 2 that of enemies. */
const type = int.min(0).max(2)

export const requests = describeRequests({
  FAVORITE_ADD: request({ ...position, type, param: text.max(1500) }).reply<Favorite>(),
  FAVORITE_GET_LIST: request({ type }).reply<{ favorites?: Favorite[] }>(),
  /** The reply holds what is left of the list. */
  FAVORITE_DELETE: request({ type, ids }).reply<{ favorites?: Favorite[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
