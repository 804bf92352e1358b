/*
 * Plays accounts through raw requests against the server: characters in several worlds, logins,
 * and the rewards for binding and for trying promoted games. Expected strings are refusals as the
 * client would get them.
 */
import { expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'

newClock()

const change = (serverId: number, uid: number) => ({ serverId, uid: String(uid), deviceType: 'app' })

test('nobody enters or deletes a character of another account', () => {
  const ann = rawLine()
  const second = ann.server.addWorld()
  // Ben shares Ann's server, so his character's uid is a real one that merely belongs to another
  // account.
  const ben = rawLine('finished', ann.server)
  ben.ask('CHANGE_SERVER', change(2, 0))
  const { uid } = second.players.get(ben.player.account)!
  expect(ann.ask('CHANGE_SERVER', change(2, uid))).toBe('That character isn’t yours')
  expect(ann.ask('CHANGE_SERVER', change(3, 0))).toBe('That server can’t be reached')
  // Both fail for different reasons: the first uid is not among Ann's characters, the second is
  // the one she is playing.
  for (const target of [uid, ann.player.uid])
    expect(ann.ask('CHARACTER_DELETE', { targetUID: String(target) })).toEqual({ result: -1 })

  expect(ben.ask('CHARACTER_DELETE', { targetUID: String(uid) })).toEqual({ result: 0 })
  // The same request as before makes a fresh character, because the deleted one no longer counts
  // as being there.
  ben.ask('CHANGE_SERVER', change(2, 0))
  expect(second.players.get(ben.player.account)!.uid).not.toBe(uid)
})

test('only a development run takes a login without a credential, or the mark to start anew', () => {
  const { ask, server, player } = rawLine()
  const logins = () => [
    ask('LOGIN', { uuid: player.account }),
    ask('LOGIN', { token: player.account, kill: 'kill' }),
  ]
  expect(logins()).toMatchObject(['2 no account', { gameUid: player.uid }])
  server.isDevelopment = true
  const [named, anew] = logins()
  expect([named.gameUid === player.uid, anew.gameUid === player.uid]).toEqual([true, false])
})

test('rewards need their deed, and come once', () => {
  const { ask, player } = rawLine()
  expect(ask('BindAccountReward')).toEqual({ result: 0 })
  ask('BindUserAccount', { code: player.account, platform: 'appwx' })
  expect([ask('BindAccountReward'), ask('BindAccountReward')]).toEqual([{ result: 1 }, { result: 0 }])

  const claim = (id: number) => ask('PromotionOP', { op: 2, id })
  expect(claim(1)).toBe('1')
  for (const id of [1, 2]) ask('PromotionOP', { op: 3, id })
  // Game 1 has no waiting time, so its first claim pays and its second is refused; game 2 asks for
  // 3 minutes, and none have passed.
  expect([claim(1), claim(1), claim(2)]).toEqual([
    { resource: { gold: 20 } },
    'You have this reward already',
    'Play for 3 min to earn the reward',
  ])
})
