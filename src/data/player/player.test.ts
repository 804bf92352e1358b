import { beforeEach, expect, test } from 'vitest'
import { UserData } from '@/data'
import { EVENT } from '@/framework/events'

let user: UserData
let events: string[]

beforeEach(() => {
  user = new UserData()
  events = []
  EVENT.off('UpdateUnlockOcean')
  EVENT.on('UpdateUnlockOcean', () => events.push(`${user.AreaUnLockNum}/${user.AreaLandUnLockNum}`))
})

test('a store begins empty', () => {
  expect(user).toMatchObject({ UID: 0, StrUid: '0', ServerId: 1, WorldCoord: { x: -1, y: -1 }, WorldId: -1 })
})

test.each([
  ['nothing for an empty text', { unlockArea: '' }, [], 0],
  ['a zero', { unlockArea: 0 }, ['0/undefined'], 0],
  ['both counters, one after the other', { unlockArea: '12.5', unlockLand: 3 }, ['12/undefined', '12/3'], 12],
])('a push of counters stores %s', (_, push, told, areas) => {
  user.UpdateUserCommonData(push)
  expect([events, user.AreaUnLockNum]).toEqual([told, areas])
})

test('a second login keeps what its reply leaves out', () => {
  user.UpdateData({
    gameUid: 7,
    k: 3,
    regTime: 50,
    rally_boss_search: 4,
    worldPoint: { x: 5, y: 6 },
    worldId: 2,
  })
  user.UpdateData({ gameUid: 7, rally_boss_search: 0, unlockArea: '3' })
  expect(user).toMatchObject({
    StrUid: '7',
    ServerId: 3,
    RegTime: 50,
    Rally_boss_search: 4,
    AreaUnLockNum: 3,
  })
  expect(user).toMatchObject({ WorldCoord: { x: 5, y: 6 }, WorldId: -1 })
})
