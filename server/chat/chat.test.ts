import { expect, test } from 'vitest'
import type { RoomFrame } from '#/protocol/roomChat'
import { newClock } from '#/tests/rawLine'
import { allianceOf } from '../alliance/Alliance'
import { join, leave } from '../alliance/membership'
import { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { roomOf, worldRoomOf } from './rooms/history'
import { RoomSession } from './rooms/RoomSession'

const WORLD_ROOM = worldRoomOf({ id: 1 })

function connect(player: Player, token = player.account) {
  const client = { frames: [] as RoomFrame[], isClosed: false }
  const session = new RoomSession(player.server, {
    send: text => client.frames.push(JSON.parse(text)),
    close: () => (client.isClosed = true),
  })
  const send = (cmd: string, params: object) => {
    session.receive(JSON.stringify({ cmd, params }))
    return client.frames.at(-1)
  }
  send('login', { token, uid: player.uid })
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
  expect(connect(ann, ben.account).isClosed).toBe(true)

  const [a, b, k] = [connect(ann), connect(ben), connect(kid)]
  for (const one of [a, b, k]) for (const id of [WORLD_ROOM, room]) one.enter(id)
  b.send('user.init', { info: { fuuid: ann.uid, level: 99 } })
  b.say(WORLD_ROOM, 'I am Ann')
  expect(a.heard()[0]?.senderInfo.fuuid).toBe(String(ben.uid))
  expect([b.say(room, 'Hi'), a.say(room, 'x'.repeat(201)), k.say(WORLD_ROOM, 'Hi')]).toEqual([
    'chat_undelivered',
    'chat_undelivered',
    'chat_send_toast|3',
  ])
  expect(b.send('history.roomsv2', { rooms: { [room]: '0' } })).toMatchObject({ result: { rooms: [] } })

  a.say(room, 'Before')
  join(alliance, ben)
  b.enter(room)
  expect([a.say(room, 'Welcome'), a.say(room, 'Tea?'), a.say(room, 'Too soon')]).toEqual([
    undefined,
    undefined,
    'chat_too_fast',
  ])
  leave(alliance, ben)
  clock.advance(5)
  a.say(room, 'After')
  expect(b.heard().map(({ msg }) => msg)).toEqual(['I am Ann', 'Welcome', 'Tea?'])
})
