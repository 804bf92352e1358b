/*
 * Tests the room service and the alliance presents against a real GameServer. The first test talks
 * to RoomSession through connect, which stands in for a socket and collects the frames sent to it.
 * The second uses the game's own requests through rawLine. Both depend on the order of joining and
 * leaving, since membership at that moment decides what a player hears or receives.
 */
import { expect, test } from 'vitest'
import { CHAT_PRESENT } from '#/content/tables/settings/rewards'
import type { RoomFrame } from '#/protocol/roomChat'
import { newClock, rawLine } from '#/tests/rawLine'
import { allianceOf } from '../alliance/Alliance'
import { join, leave } from '../alliance/membership'
import { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { mailsOf } from '../mail/mails'
import { givePresent } from './presents'
import { roomOf, worldRoomOf } from './rooms/history'
import { RoomSession } from './rooms/RoomSession'

const WORLD_ROOM = worldRoomOf({ id: 1 })

function connect(player: Player, token = player.account) {
  const client = { frames: [] as RoomFrame[], isClosed: false }
  const session = new RoomSession(player.server, {
    send: text => client.frames.push(JSON.parse(text)),
    close: () => (client.isClosed = true),
  })
  // Returns the newest frame as the answer, which works only because the session replies before
  // receive returns.
  const send = (cmd: string, params: object) => {
    session.receive(JSON.stringify({ cmd, params }))
    return client.frames.at(-1)
  }
  send('login', { token, uid: player.uid })
  // Extends the same object that the session's callbacks write to, so frames and isClosed stay
  // current for the test.
  return Object.assign(client, {
    send,
    enter: (id: string) => send('room.joinMulti', { rooms: [{ group: '', id }] }),
    say: (roomId: string, msg: string) =>
      send('chat.room', { roomId, msg, type: 0, extra: { post: 0 } })?.error,
    heard: () => client.frames.flatMap(frame => (frame.cmd === 'push.chat.room' ? frame.data! : [])),
  })
}

test('the room service knows the sender from his connection, and lets only members into a room', () => {
  const clock = newClock()
  const server = new GameServer()
  const [ann, ben, kid] = ['rich:ann', 'finished:ben', 'new:kid'].map(name => server.player(name)) as [
    Player,
    Player,
    Player,
  ]
  const alliance = allianceOf(ann).alliance!
  const room = roomOf(alliance)
  // Ann's uid with Ben's token must not log in.
  expect(connect(ann, ben.account).isClosed).toBe(true)

  const [a, b, k] = [connect(ann), connect(ben), connect(kid)]
  for (const one of [a, b, k]) for (const id of [WORLD_ROOM, room]) one.enter(id)
  b.send('user.init', { info: { fuuid: ann.uid, level: 99 } })
  b.say(WORLD_ROOM, 'I am Ann')
  expect(a.heard()[0]?.senderInfo.fuuid).toBe(String(ben.uid))
  // Ben is not yet a member, Ann's text is too long at 201 characters, and the new player may not
  // write to the world room. An accepted line would give undefined.
  expect([b.say(room, 'Hi'), a.say(room, 'x'.repeat(201)), k.say(WORLD_ROOM, 'Hi')]).toEqual([
    'chat_undelivered',
    'chat_undelivered',
    'chat_send_toast|3',
  ])
  expect(b.send('history.roomsv2', { rooms: { [room]: '0' } })).toMatchObject({ result: { rooms: [] } })

  a.say(room, 'Before')
  join(alliance, ben)
  // Ben's first attempt to enter came before he joined, so he has to enter again to hear the room.
  b.enter(room)
  // The clock has not moved since 'Before', so 'Too soon' is Ann's fourth line at one moment and
  // the first to be refused for haste.
  expect([a.say(room, 'Welcome'), a.say(room, 'Tea?'), a.say(room, 'Too soon')]).toEqual([
    undefined,
    undefined,
    'chat_too_fast',
  ])
  leave(alliance, ben)
  // Time passes so that 'After' is not held back by the pace limit; otherwise Ben's silence would
  // prove nothing about his leaving.
  clock.advance(5)
  a.say(room, 'After')
  // Ben hears his own world line too. 'Before' is missing because he was not yet in the room,
  // 'After' because he had left the alliance, though his connection is still open.
  expect(b.heard().map(({ msg }) => msg)).toEqual(['I am Ann', 'Welcome', 'Tea?'])
})

test('a present follows by mail, once, whoever was a member when it came and leaves before he has taken it', () => {
  newClock()
  const leader = rawLine('rich')
  const { ask, player } = rawLine('finished', leader.server)
  const alliance = allianceOf(leader.player).alliance!
  const waiting = (): number[] =>
    ask('Get_Alliance_Chat_Reward_List').list.map(({ id }: { id: number }) => id)
  join(alliance, player)
  // What already waits on joining was given before he was a member, so it must not follow him by
  // mail.
  const onOffer = waiting()
  for (const _ of [1, 2]) givePresent(alliance, leader.player, CHAT_PRESENT)
  // Takes one of the two new presents, which leaves exactly one to be mailed.
  const reward = ask('Receive_Alliance_Chat_Reward', { id: waiting().at(-1) })
  // Leaving a second time shows that the mailed present is not sent again.
  for (const _ of [1, 2]) {
    leave(alliance, player)
    join(alliance, player)
  }
  const letters = [...mailsOf(player).values()].filter(({ content }) =>
    /^Here are the presents/.test(content!),
  )
  expect(letters.map(({ rewardStr }) => rewardStr)).toEqual([reward])
  expect(waiting()).toEqual(onOffer)
  // Without this, two empty lists would satisfy the comparison above.
  expect(onOffer).toHaveLength(1)
})
