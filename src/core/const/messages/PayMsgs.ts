import type { Confirmation } from '#/protocol/offers'
import { type FMessage, type SendArguments, sendMessage } from '@/framework/messages'
import type { ValueOf } from '../ValueOf'

/** The routed messages between the offers, the edition's pay model and the server's confirmation. */
export const Names = {
  PayMsgsRequest: 'PayMsgsRequest',
  PayMsgsRequestSuccess: 'PayMsgsRequestSuccess',
  PayMsgsRequestFail: 'PayMsgsRequestFail',
  PayMsgsRequestDebug: 'PayMsgsRequestDebug',
  PayToServerPush: 'PayToServerPush',
  Dev_PayMsgsRequest: 'Dev_PayMsgsRequest',
} as const
export type Names = ValueOf<typeof Names>

export const PayCategory = { Gifts: 0 } as const

/** The `result` of a confirmation. Any other value also means that nothing was delivered. */
export const PayResult = {
  Delivered: 1,
  Refused: 2,
  /** The server has taken this payment before; the store may close its transaction. */
  Repeated: 3,
} as const

/** Asks the pay model to have an offer paid. */
export interface PayRequest {
  id: number
  /** The platform's price, as is `price`. */
  product_id: number
  price: number
  /** In the player's language. */
  name: string
  /** The publisher's id of the offer. */
  qnPayId: string
}

declare module '@/framework/messages' {
  interface SharedMessages extends Record<Names, true> {}
  interface MessageData {
    PayMsgsRequest: PayRequest
    PayToServerPush: Confirmation
    Dev_PayMsgsRequest: { id: number }
  }
}

export type Message<Name extends Names> = FMessage<Name>

export const send: <Name extends Names>(name: Name, ...rest: SendArguments<Name>) => void = sendMessage
