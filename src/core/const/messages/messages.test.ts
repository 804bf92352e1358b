/*
 * Checks that a shared message sent by its enum member reaches a connected handler, and that the
 * sender can read the handler's answer from the returned message.
 */
import { expect, test } from 'vitest'
import { FMessageConnectionDelegate } from '@/framework/messages'
import { MvcMsgs, SubPackMsgs } from '..'

test('messages travel under the texts of their names, and answers come back', () => {
  const received: unknown[] = []
  new FMessageConnectionDelegate({
    onFMessage_UPDATE_PROGRESS: (message: MvcMsgs.Message<'UPDATE_PROGRESS'>) => received.push(message.data),
    onFMessage_SUBPACK_CHAT_CHECK_UNREADUSERINFO({
      data,
    }: SubPackMsgs.Message<'SUBPACK_CHAT_CHECK_UNREADUSERINFO'>) {
      // The sender finds this answer in the data of the message that its send returns.
      data.result = true
      return true
    },
  }).connect()

  expect(MvcMsgs.send(MvcMsgs.Names.LOGIN_SUCCESS).key).toBe('LOGIN_SUCCESS')
  MvcMsgs.send(MvcMsgs.Names.UPDATE_PROGRESS, 0.94)
  // Nothing is awaited after the send, so delivery put off to a later tick would fail here.
  expect(received).toEqual([0.94])
  // @ts-expect-error it carries a number
  MvcMsgs.send(MvcMsgs.Names.UPDATE_PROGRESS, 'half')
  // @ts-expect-error a shared message without a declared payload carries none
  MvcMsgs.send(MvcMsgs.Names.LOGIN_SUCCESS, 1)

  const unread = SubPackMsgs.send(SubPackMsgs.Names.SUBPACK_CHAT_CHECK_UNREADUSERINFO, {})
  expect(unread.data.result).toBe(true)
})
