/*
 * Forwards chat pushes to the chat controller as a named call with the payload as its single
 * argument.
 */
import { SubPackMsgs } from '@/core/const'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

const chat = (name: string) => (data: object) =>
  SubPackMsgs.send(SubPackMsgs.Names.SUBPACK_CHAT_CONTROLLER_CALL, { name, args: [data] })

handle(ResponseId.PUSH_WORLD_CHAT, chat('pushChatInfo'))
handle(ResponseId.PUSH_CHATROOM_CHANGE, chat('roomChatChange'))
