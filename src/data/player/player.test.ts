import { beforeEach, describe, expect, test } from 'vitest'
import { DATA, UserData } from '@/data'
import { device } from '@/engine'
import { EVENT } from '@/framework/events'
import { purgeServices, replaceService } from '@/framework/service'
import { RequestId } from '@/net/ids'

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

test('a login that names no player leaves his id empty', () => {
  user.UpdateData(<any>{ k: 3 })
  expect(user.StrUid).toBe('')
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
  user.UpdateData({ gameUid: 7, unlockArea: 3 })
  expect(user).toMatchObject({
    StrUid: '7',
    ServerId: 3,
    RegTime: 50,
    Rally_boss_search: 4,
    AreaUnLockNum: 3,
  })
  expect(user).toMatchObject({ WorldCoord: { x: 5, y: 6 }, WorldId: -1 })
})

test('a silenced question is heard again from the next store, or only from the next run of the client', () => {
  const questions = ['ConfirmCostGold', 'NotNoticeLessRob'] as const
  for (const question of questions) user.silence(question)
  const stores = [user, new UserData()]
  expect(stores.map(store => questions.map(question => store.isSilenced(question)))).toEqual([
    [true, true],
    [false, true],
  ])
})

describe('with a line to the server', () => {
  const sent: [id: number, params: unknown][] = []

  beforeEach(() => {
    purgeServices()
    sent.length = 0
    replaceService('net', { send: (id: number, params: unknown) => sent.push([id, params]) } as any)
  })

  test('a level that changed between two logins is told before it is stored', () => {
    const told: unknown[] = []
    for (const event of ['PlayerLevelUp', 'PlayerLevelUpUpdate'] as const)
      EVENT.on(event, () => told.push([event, DATA.UserData.Level, DATA.UserData.Exp]))
    DATA.UserData.UpdateData({ level: 5, exp: 50 })
    DATA.UserData.UpdateData({ level: 6, exp: 60 })
    expect(told).toEqual([
      ['PlayerLevelUp', 5, 50],
      ['PlayerLevelUpUpdate', 5, 50],
    ])
    expect(DATA.UserData).toMatchObject({ Level: 6, Exp: 60 })
  })

  test('notifications are on until the player switches them off', () => {
    DATA.UserData.UpdateData({ pushSwitch: { CoinCollect: 0 } })
    sent.length = 0
    const switches = DATA.UserData.PushSwitches
    const all = { CoinCollect: 0, BeScouted: 1, BeAttacked: 1, AllianceChat: 1, PersonalChat: 1 }
    expect(switches).toEqual(all)
    DATA.UserData.togglePushSwitch('BeScouted', () => {})
    expect(sent).toEqual([[RequestId.SyncPushSwitch, { pushSwitch: { ...all, BeScouted: 0 } }]])
  })

  test.each([
    ['ios', 'amazon'],
    ['android', 'xinge'],
  ])('the push service on %s is %s', (Platform, channelId) => {
    replaceService('launch', { Platform })
    DATA.UserData.ServerUpdateAppPushToken('abc')
    expect(sent).toEqual([
      [RequestId.SyncAppPushToken, { platform: Platform, platformToken: 'abc', channelId }],
    ])
  })
})

test.each([
  [true, true],
  [1, true],
  [' 1.0', true],
  ['true', false],
  [2, false],
  [undefined, false],
])('a switch that the server sends as %j is on: %s', (open, on) => {
  user.UpdateSwitchs([{ key: 'chat', open }])
  user.UpdateABSwitchs([{ key: 'BatchMerge', open }])
  expect([user.FunctionOn('chat'), user.ABFunctionOn('BatchMerge'), user.FunctionOn('bag')]).toEqual([
    on,
    on,
    false,
  ])
})

test('the device remembers for each player; what was read once stays', () => {
  user.UpdateData({ gameUid: 7 })
  expect([user.getLocalData('k', 5), user.getLocalData('k', 7)]).toEqual([5, 5])
  user.setLocalData('k', 0)
  device().storage.set('vorq_8k', '""')
  const [again, other] = [new UserData(), new UserData()]
  again.UpdateData({ gameUid: 7 })
  other.UpdateData({ gameUid: 8 })
  expect([again.getLocalData('k', 5), other.getLocalData('k', 5)]).toEqual([0, 5])
})

test('customer service hears who asks, and never of the session', () => {
  user.UpdateData(<any>{ gameUid: 7, k: 12, vipLevel: 3, session_key: 'secret' })
  const text = user.getSessionFromData()
  expect(JSON.parse(text)).toMatchObject({ game_user_id: 7, realm: 12, 'hs-tags': 's12,vip3,' })
  expect(text + JSON.stringify(user)).not.toContain('secret')
})

test('a role is reached at the address of its server', () => {
  DATA.UserData.UpdateServerList([{ id: 3, url: 'wss://three' }])
  DATA.UserData.UpdateServerList(null)
  DATA.UserData.UpdateUserServerList({ serverList: [{ serverId: 3, uid: 9, userName: 'Ann', level: 1 }] })
  const [role] = DATA.UserData.UserServerList
  expect([role!.Url, role!.serverNickName, role!.Level]).toEqual(['wss://three', 'Ann', 1])
})
