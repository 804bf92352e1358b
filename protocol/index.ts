/**
 * What client and server say to each other, as types. Each file of this folder adds its feature's requests and pushes
 * to the two interfaces here; `bag.ts` is one to copy. The client imports only types, so no schema reaches a player.
 */
import type { z } from 'zod'
import type { RequestId, RequestName, ResponseId } from '@/net/ids'

export type { Reward } from './rewards'

// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Requests {}
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Pushes {}
/** The reply to `LOGIN`. It tells all that the store needs, so that later only changes are pushed. */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface LoginReply {}

/** The parameters as the client writes them. */
export type ParamsOf<Name extends keyof Requests> = z.input<Requests[Name]['params']>
/** The parameters as an answer gets them: checked, and with ids as numbers. */
export type CheckedParamsOf<Name extends keyof Requests> = z.output<Requests[Name]['params']>
export type ReplyOf<Name extends keyof Requests> = NonNullable<Requests[Name]['replyType']>
export type PushOf<Name extends keyof Pushes> = Pushes[Name]

// The client names a message by its number, as in `RequestId.ITEM_USE`.
type RequestNames = { [Name in keyof Requests as (typeof RequestId)[Name]]: Name }
type PushNames = { [Name in keyof Pushes as (typeof ResponseId)[Name]]: Name }

export type Params<Id> = Id extends keyof RequestNames ? ParamsOf<RequestNames[Id]> : any
export type Payload<Id> = Id extends keyof RequestNames
  ? ReplyOf<RequestNames[Id]>
  : Id extends keyof PushNames
    ? PushOf<PushNames[Id]>
    : any

// The compiler prints this text in its error.
export type Undescribed = 'Describe this request or push in protocol/<feature>.ts first'

/** The id, if its request is described. */
export type Sendable<Id> = Id extends keyof RequestNames ? Id : Undescribed
/** The id, if its request or push is described. */
export type Receivable<Id> = Id extends keyof RequestNames | keyof PushNames ? Id : Undescribed
/** The name, if its push is described. */
export type Pushable<Name> = Name extends keyof Pushes ? Name : Undescribed
export type UndescribedRequest = Exclude<RequestName, keyof Requests>
