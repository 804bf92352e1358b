import { z } from 'zod'

/** An id of the server's making, or a row's number. Compare with `sameId`. */
export type Id = number | string

/** A whole number of either sign. */
export const int = z.int()
/** The id of a player, a thing or a table row. Clients write it as a number or as decimal text; answers get a number. */
export const id = z.union([
  int.min(0),
  z
    .string()
    .regex(/^\d{1,15}$/)
    .transform(Number),
])
export const ids = z.array(id).max(1000)
/** How many: 1 or more. */
export const count = int.min(1)
/** 1 for yes, 0 for no. */
export const flag = int.min(0).max(1)
/** An answer that stores a text sets a tighter limit: `text.max(20)`. */
export const text = z.string().max(4000)
/** Bounded, since answers loop over the cells around it: near 2^53 a counter no longer rises. */
const coordinate = int.min(0).max(99_999)
/** A cell of the world map, to be spread: `request({ id, ...position })`. */
export const position = { x: coordinate, y: coordinate }
/** A cell of the home island. Its id is 1000 x + y, so a larger y would name a cell of another column. */
export const homePosition = { x: int.min(0).max(999), y: int.min(0).max(999) }

export interface Position {
  x: number
  y: number
}
