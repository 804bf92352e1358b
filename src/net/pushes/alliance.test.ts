/*
 * Checks what alliance pushes do to the user data and which events, tips and panels they cause.
 * `pushed` delivers a push by name and returns what was announced, in order; the tests then read
 * the state from `DATA.UserData`. Each test starts from the same member of alliance 7, with three
 * rallies, three exchange requests and one open application. Most pushes are rows of one table,
 * while those with conditions or several steps have tests of their own.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Rally } from '#/protocol/rallies'
import { pushed, startAnew } from '#/tests/pushed'
import { some } from '#/tests/some'
import { DATA } from '@/data'
import { AllianceController } from '@/features/alliance/AllianceController'
import { replaceService, service } from '@/framework/service'

const OWN = 100
/**
 * The id may be a number or text because the tests check that both forms name the same rally. The
 * cast allows a rally with only the fields that matter here.
 */
const rally = (teamId: number | string, more = {}) =>
  ({ teamId, leaderUid: '1', leaderAid: 7, ...more }) as Rally
const exchange = (uid: number, requestTime: number, more = {}) => ({
  uid,
  requestTime,
  state: 0,
  type: 0,
  ...more,
})
const user = () => DATA.UserData
const own = () => user().Alliance
const ids = (list: { teamId?: unknown }[]) => list.map(({ teamId }) => teamId)

// The two lists of rallies are read back as one, in the order 1, 2, 3. Player 5 has two exchange
// requests that differ only in time, so a test can tell which of them a push affects.
beforeEach(() => {
  startAnew()
  user().UID = OWN
  user().storeAllianceInfo(some({ aid: 7, rank: 3, applyCount: 1, basic: { name: 'Tin Toys' } }))
  user().UpdateAlliacneAssemlyDatas({ assault: [rally(1), rally(2)], covering: [rally(3)] })
  own().scienceData.initAllianceInitData({ scs: [] })
  user().allianceExchangesDatas = [exchange(5, 1), exchange(6, 1), exchange(5, 2)]
})

// The login data names no alliance, and that alone must clear both the membership and the rallies.
test('who was sent away while he was offline finds out at the next login', () => {
  user().UpdateData({ gameUid: OWN })
  expect([user().Alliance.isInAlliance(), user().AllianceAssemlbyDatas]).toEqual([false, []])
})

// Each update replaces the whole set: after `covering` brings rally 4, the former 1, 2 and 3 are
// gone.
test('a list of rallies that the server leaves out is empty', () => {
  user().UpdateAlliacneAssemlyDatas({ covering: [rally(4)] })
  expect(ids(user().AllianceAssemlbyDatas)).toEqual([4])
  user().UpdateAlliacneAssemlyDatas({})
  expect(user().AllianceAssemlbyDatas).toEqual([])
})

const REFRESH = ['AllianceMsgRefreshApplyView', 'AllianceMsgRefreshMainView', 'MainUI_Update']
// Starting from 1, type 3 adds one, types 0 and 1 take one away, and 2 or a missing type changes
// nothing: 2, 2, 2, 1, 0, -1. The views are refreshed each time, even when the number stays the
// same.
test('applications are counted as the server tells their changes', () => {
  const counts = [3, 2, undefined, 0, 1, 1].map(type => {
    expect(pushed('PUSH_ALLIANCE_APPLY_CHANGE', { type })).toEqual(REFRESH)
    return user().AllianceApplyCount
  })
  expect(counts).toEqual([2, 2, 2, 1, 0, -1])
})

// A row holds the push, its data, the expected events, a reader and the value it should give. The
// reader is a function because it must run after the push. A partial `allianceInfo` keeps the name
// and the application count. Rally '2' replaces rally 2 in its place, and deleting the unknown
// rally 9 announces nothing. Removing the exchange of '5' takes the later of that player's two
// requests and announces it with state 2.
test.each([
  ['PUSH_ALLIANCE_RANK_CHANGE', { rank: 4 }, [], () => user().Alliance.Rank, 4],
  [
    'PUSH_ALLIANCE_INFO_CHANGE',
    { allianceInfo: { aid: 7, notice: 'Hi' } },
    ['AllianceMsgRefreshMainView'],
    () => [user().Alliance.Notice, user().Alliance.Name, user().AllianceApplyCount],
    ['Hi', 'Tin Toys', 1],
  ],
  [
    'PUSH_ALLIANCE_Assembly',
    rally('2', { power: 5 }),
    [`AssemblyUpdate ${JSON.stringify(rally('2', { power: 5 }))}`],
    () => ids(user().AllianceAssemlbyDatas),
    [1, '2', 3],
  ],
  ['PUSH_ALLIANCE_Assembly_Success', rally(9), [], () => ids(user().AllianceAssemlbyDatas), [1, 2, 3]],
  [
    'PUSH_ALLIANCE_Assembly_DEL',
    { teamId: 1 },
    ['AssemblyDel 1'],
    () => ids(user().AllianceAssemlbyDatas),
    [2, 3],
  ],
  ['PUSH_ALLIANCE_Assembly_DEL', { teamId: 9 }, [], () => ids(user().AllianceAssemlbyDatas), [1, 2, 3]],
  [
    'ALLIANCE_EXCHANGE_REMOVE',
    { uid: '5' },
    [`MVC_StrengthenItemExchangeUpdate ${JSON.stringify(exchange(5, 2, { state: 2 }))}`],
    () => user().allianceExchangesDatas,
    [exchange(5, 1), exchange(6, 1)],
  ],
  ['ALLIANCE_EXCHANGE_CANCELED', exchange(6, 9), [], () => user().allianceExchangesDatas.length, 3],
  [
    'PUSH_ALLIANCE_HELP_REMOVE',
    { uid: 1, type: 2, qid: 7 },
    ['AllianceHelpUpdate'],
    () => user().Alliance.AllianceHelpList,
    [],
  ],
  ['PUSH_ALLIANCE_HELP_REMOVE', { uid: 1, type: 2 }, [], () => user().Alliance.AllianceHelpList, []],
  [
    'PUSH_ALLIANCE_MEMBER_DYNAMIC',
    { event: 1 },
    ['AllianceMemberDynamicUpdate'],
    () => user().Alliance.memberDynamicList,
    [],
  ],
  [
    'PUSH_ALLIANCE_SCIENCEDATA',
    { scs: [{ sid: 10100, lv: 2 }, { sid: 1 }] },
    ['AllianceUpLevelScience'],
    () => own().scienceData.getTotalResearchNum(),
    2,
  ],
  [
    'PUSH_ALLIANCE_DIAMOND_DONATE_NUM',
    { alDiamondDonateNum: 2 },
    ['AllianceScienceDonate'],
    () => own().scienceData.DiamondDonateNum,
    2,
  ],
  [
    'PUSH_ALLIANCE_SHOP',
    { new: true, items: [{ shopId: 4 }] },
    ['AllianceShopStatus', 'AllianceShopDataUpdate'],
    () => own().shopData.shopItemList,
    [{ id: 4, buyTimes: 0 }],
  ],
  [
    'PUSH_ALLIANCE_BUILDING_CHANGE',
    { id: 1, st: 2, uuid: '30' },
    ['AllianceTerritoryDataUpdate'],
    () => own().territoryData.getTerritoryItemDataByUid(30)?.State,
    2,
  ],
  [
    'PUSH_ALLIANCE_BUFF',
    { buffs: [{ id: 109001, val: 1000 }] },
    ['Buff_Update'],
    () => user().Buff.getBuffDataById(109001)?.Value,
    1000,
  ],
  [
    'ALLIANCE_CHAT_REWARD_PUSH',
    { op: 1, info: { id: 4 } },
    ['AllianceChatRewardUpdate'],
    () => own().ChatRewardList.length,
    1,
  ],
  [
    'ALLIANCE_EXCHANGE_ADD',
    exchange(8, 1),
    [`MVC_StrengthenItemExchangeAdd ${JSON.stringify(exchange(8, 1))}`],
    () => user().allianceExchangesDatas.length,
    4,
  ],
  [
    'ALLIANCE_EXCHANGE_HELPED',
    { allianceExchange: exchange(6, 1, { state: 1 }) },
    [`MVC_StrengthenItemExchangeUpdate ${JSON.stringify(exchange(6, 1, { state: 1 }))}`],
    () => user().allianceExchangesDatas[1]?.state,
    1,
  ],
  [
    'ALLIANCE_EXCHANGE_HELPED',
    { allianceExchange: exchange(OWN, 1), helperName: 'Bo' },
    ['tip "mining018"'],
    () => user().allianceExchangesDatas.length,
    3,
  ],
  [
    'PUSH_ALLIANCE_HELP_DATA',
    { requestHelp: { uid: OWN, num: 500, state: 1 }, helperInfo: {} },
    ['AllianceHelpUpdate', 'tip "110004"'],
    () => own().SelfHelpData?.Num,
    500,
  ],
  ['PUSH_ALLIANCE_HELP_DATA', { helperInfo: {} }, ['AllianceHelpUpdate'], () => own().SelfHelpData, null],
] as const)('%s %j', (name, data, events, read, expected) => {
  // The events are compared as a whole list, so an additional event or another order fails the row
  // too.
  expect(pushed(name, data)).toEqual(events)
  expect(read()).toEqual(expected)
})

test('a new rally comes last, and concerns its leader, its target and its alliance', () => {
  // Sends rally 1 again with other details and leaves out the first event, so that only what is
  // told to the player remains.
  const about = (more: object) => pushed('PUSH_ALLIANCE_Assembly_Created', rally(1, more)).slice(1)
  expect(about({ leaderUid: String(OWN), targetName: 'Bo' })).toEqual([expect.stringMatching(/^tip/)])
  // Rally 1 was first in the list; created again, it moves to the end instead of appearing twice.
  expect(ids(user().AllianceAssemlbyDatas)).toEqual([2, 3, 1])
  expect(about({})).toEqual([expect.stringMatching(/^MVC_SHOW_Assembly_MAIL_TIPS/)])
  // A rally led from alliance 8 is no concern of the player's unless he is its target, as in the
  // next case.
  expect(about({ leaderAid: 8 })).toEqual([])
  expect(about({ leaderAid: 8, targetUid: String(OWN) })).toHaveLength(1)
})

// Told only when the target is alliance 7 and the leader is someone else. The boss push has no
// such condition and passes its data on in all three cases.
test.each([
  [{ leaderUid: 5, targetAid: 7 }, 1],
  [{ leaderUid: OWN, targetAid: 7 }, 0],
  [{ leaderUid: 5, targetAid: 8 }, 0],
])('a rally of others against the alliance is told: %j', (attack, times) => {
  expect(pushed('PUSH_ALLIANCE_Assemblyed', attack)).toHaveLength(times)
  expect(pushed('PUSH_ALLIANCE_BOSS', attack)).toEqual([
    `AllianceMsgBossInfoChange ${JSON.stringify(attack)}`,
  ])
})

test('who is sent away keeps nothing of the alliance but his reinforcements', () => {
  user().UpdateAlliacneAssistanceDatas([{ uid: 1, playerInfo: '', armyList: [] }])
  // The real controller is needed here, since the push leaves the clearing of the data to the
  // alliance service.
  replaceService('alliance', new AllianceController())
  const events = pushed('PUSH_ALLIANCE_KICKED', {})
  expect(events[0]).toBe('AssemblysUpdate []')
  expect(events.slice(-4, -1)).toEqual([
    'AllianceMsgCloseMainView',
    'AllianceMsgCloseMemberView',
    'AllianceDataUpdate',
  ])
  // The empty object matches any entry, so this checks that exactly one reinforcement is left, not
  // what it contains.
  expect(user()).toMatchObject({ allianceExchangesDatas: [], AllianceAssistanceDatas: [{}] })
  expect(user().Alliance.isInAlliance()).toBe(false)
})

// With level 10 and 10,000 coins, the request from level 8 for 99 coins is accepted. Level 9 is
// too high and 100 coins are too many, so each limit is tested just past its edge. The fourth
// request repeats the first and adds nothing. The remaining id joins uid, type and qid.
test('only requests that the player can well fulfil are added, each once', () => {
  user().Level = 10
  user().UpdateResource({ coin: 10_000 })
  const help = (uid: number, level: number, num: number) => ({
    uid,
    type: 0,
    qid: 0,
    num,
    playerInfo: { level },
  })
  const coinHelps = [help(1, 8, 99), help(2, 9, 99), help(3, 8, 100), help(1, 8, 99)]
  expect(pushed('PUSH_ALLIANCE_HELP_ADD', { coinHelps })).toEqual(['AllianceHelpUpdate'])
  expect(user().Alliance.AllianceHelpList.map(({ Id }) => Id)).toEqual(['1-0-0'])
})

test('an invitation to move opens only during play, on a map', () => {
  const invite = { uid: 5, pointId: 3, time: 9 }
  // An invitation that comes with the login is stored without any event.
  expect(pushed('PUSH_ALLIANCE_MOVE_INVITE', { ...invite, login: 1 })).toEqual([])
  expect(user().MoveInviteData).toMatchObject({ Uid: 5, PointgId: 3, Time: 9 })
  const invited = () => pushed('PUSH_ALLIANCE_MOVE_INVITE', { ...invite, login: 0 })
  // Without a main screen the event is still emitted, but no panel opens.
  expect(invited()).toEqual(['AllianceMoveInviteUpdate'])
  let isFighting = true
  // The stub reads `isFighting` when it is called, so changing the variable later is enough to end
  // the fight.
  Object.assign(service('ui'), { hasMainScreen: true, isAsked: () => isFighting })
  expect(invited()).toEqual(['AllianceMoveInviteUpdate'])
  isFighting = false
  expect(invited()).toEqual(['panel "AllianceInvitePanel"', 'AllianceMoveInviteUpdate'])
})
