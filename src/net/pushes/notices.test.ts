/*
 * Feeds notice, tip and chat pushes to their handlers through `pushed` and compares the events it
 * returns, in order, with the expected list. An empty list means that the push must show nothing,
 * as with an empty message.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { DATA } from '@/data'

beforeEach(() => {
  startAnew()
  // Makes the hero notice from uid 5 the player's own, which stays hidden, while the one from uid
  // 6 is shown.
  DATA.UserData.UID = 5
})

test.each([
  ['PUSH_NOTICE', { msg: 'Hi', type: '1' }, ['notice "Hi" 1 1']],
  ['PUSH_NOTICE', { msg: '', rolltimes: 2 }, []],
  ['PUSH_HERO_NOTICE', { heroid: 101, uid: 6, username: 'Bo', m: 'x' }, ['hero notice 101 "Bo"']],
  ['PUSH_HERO_NOTICE', { heroid: 101, uid: 5 }, []],
  ['PUSH_HERO_NOTICE', { heroid: 1, uid: 6 }, []],
  ['PUSH_COMMON_MESSAGE', { m: '100001', p: [{ t: 1, v: '100002' }] }, ['tip "100001"']],
  ['PUSH_NOTICE_PARA', { m: '100001', p: [] }, ['notice "100001" 1 -1']],
  ['PUSH_COMMON_MESSAGE', { m: 'a', p: [{ t: 0, v: {} }, null, { t: 1, v: [] }] }, ['tip "a"']],
  ['PUSH_NOTICE_PARA', { m: {}, p: {} }, []],
  ['PUSH_STRTIPS', '100474|5', ['tip "100474"']],
  ['PUSH_STRTIPS', '', []],
  [
    'PUSH_WORLD_CHAT',
    { msg: 'Hi' },
    ['SUBPACK_CHAT_CONTROLLER_CALL {"name":"pushChatInfo","args":[{"msg":"Hi"}]}'],
  ],
  ['PUSH_CHATROOM_CHANGE', {}, ['SUBPACK_CHAT_CONTROLLER_CALL {"name":"roomChatChange","args":[{}]}']],
])('%s %j', (name, data, events) => {
  expect(pushed(name as 'PUSH_NOTICE', data)).toEqual(events)
})
