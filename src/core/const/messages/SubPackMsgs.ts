import { type FMessage, type SendArguments, sendMessage } from '@/framework/messages'
import type { ValueOf } from '../ValueOf'

/** The routed messages whose receivers may live in code that loads after the main package. */
export const Names = {
  SUBPACK_SAMPLE: 'SUBPACK_SAMPLE',
  SUBPACK_ACTIVITY_EVERYDAY_REWARD: 'SUBPACK_ACTIVITY_EVERYDAY_REWARD',
  SUBPACK_ACTIVITY_EVERYDAY_UPDATE: 'SUBPACK_ACTIVITY_EVERYDAY_UPDATE',
  SUBPACK_ACTIVITY_VALENTINE_ALLSEVER_RANK: 'SUBPACK_ACTIVITY_VALENTINE_ALLSEVER_RANK',
  SUBPACK_BIND_ACCOUNT_AFTER_PUSH: 'SUBPACK_BIND_ACCOUNT_AFTER_PUSH',
  SUBPACK_CHAT_GET_WORLD_CHAT_LIST: 'SUBPACK_CHAT_GET_WORLD_CHAT_LIST',
  SUBPACK_CHAT_CHECK_UNREADUSERINFO: 'SUBPACK_CHAT_CHECK_UNREADUSERINFO',
  SUBPACK_CHAT_CONTROLLER_CALL: 'SUBPACK_CHAT_CONTROLLER_CALL',
  SUBPACK_CHAT_CONTROLLER_SET: 'SUBPACK_CHAT_CONTROLLER_SET',
  SUBPACK_NEW_CHAT_GET_WORLD_CHAT_LIST: 'SUBPACK_NEW_CHAT_GET_WORLD_CHAT_LIST',
  SUBPACK_NEW_CHAT_GET_MODULE: 'SUBPACK_NEW_CHAT_GET_MODULE',
  SUBPACK_NEW_CHAT_WXINTERFACE_CALL: 'SUBPACK_NEW_CHAT_WXINTERFACE_CALL',
} as const
export type Names = ValueOf<typeof Names>

declare module '@/framework/messages' {
  interface SharedMessages extends Record<Names, true> {}
}

export type Message<Name extends Names> = FMessage<Name>

export const send: <Name extends Names>(name: Name, ...rest: SendArguments<Name>) => Message<Name> =
  sendMessage

/** What anybody may ask of the chat, by name. The chat declares it. */
// biome-ignore lint/suspicious/noEmptyInterface: the chat fills it
export interface ChatCalls {}

/** Asks the chat by a message, so that nobody waits for its code. Nothing where there is no chat. */
export const callChat = <Name extends keyof ChatCalls>(
  name: Name,
  ...args: Parameters<ChatCalls[Name]>
): ReturnType<ChatCalls[Name]> | undefined =>
  send('SUBPACK_CHAT_CONTROLLER_CALL', { name, args }).data.result as ReturnType<ChatCalls[Name]>
