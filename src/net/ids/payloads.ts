import type { RequestId } from './RequestId'
import type { ResponseId } from './ResponseId'

/**
 * What the replies to requests and the pushes carry, by their names. A feature describes its own, for client and
 * server alike; one that nobody has described is a record of anything.
 *
 *     declare module '@/net/ids' {
 *       interface Replies { BUILDING_MERGE: { building: BuildingRecord } }
 *       interface Pushes { PUSH_ENERGY: { type: number; point: number } }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Replies {}
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Pushes {}

export type RequestName = keyof typeof RequestId
export type PushName = keyof typeof ResponseId

export type ReplyOf<Name> = Name extends keyof Replies ? Replies[Name] : Record<string, any>
export type PushOf<Name> = Name extends keyof Pushes ? Pushes[Name] : Record<string, any>

type RequestNames = { [Name in RequestName as (typeof RequestId)[Name]]: Name }
type PushNames = { [Name in PushName as (typeof ResponseId)[Name]]: Name }

/** The same by number, as in `RequestId.BUILDING_MERGE`. */
export type Payload<Id> = Id extends keyof RequestNames
  ? ReplyOf<RequestNames[Id]>
  : Id extends keyof PushNames
    ? PushOf<PushNames[Id]>
    : Record<string, any>
