import { z } from 'zod'
import type { RequestName } from '@/net/ids'

export interface Request<Schema extends z.ZodType = z.ZodType, Reply = unknown> {
  readonly params: Schema
  /** Only carries the type: it has no value at run time. */
  readonly replyType?: Reply
}

/** Without `reply`, a success brings an object with nothing to read. */
interface BareRequest<Schema extends z.ZodType> extends Request<Schema, object> {
  reply<Reply extends object>(): Request<Schema, Reply>
}

/**
 * Takes the schema of each parameter, or one schema for all of them. The server drops keys that are not named.
 *
 *     ITEM_USE: request({ itemid: id, amount: count }).reply<{ box?: Reward }>()
 */
export function request<Schema extends z.ZodType>(params: Schema): BareRequest<Schema>
export function request<Shape extends z.ZodRawShape = Record<never, never>>(
  params?: Shape,
): BareRequest<z.ZodObject<Shape>>
export function request(shape: z.ZodType | z.ZodRawShape = {}): BareRequest<z.ZodType> {
  const params = shape instanceof z.ZodType ? shape : z.object(shape)
  return { params, reply: () => ({ params }) }
}

type Named<All> = { [Name in keyof All]: Name extends RequestName ? Request : 'RequestId has no such name' }

/** A feature's requests by their names in `RequestId`. The file exports them as `requests`. */
export const describeRequests = <All extends Named<All>>(requests: All): All => requests

/** An interface can only extend a named type: `interface Requests extends Described<typeof requests> {}`. */
export type Described<All> = All
