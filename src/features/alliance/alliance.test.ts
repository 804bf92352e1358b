/*
 * Checks the alliance's rules: rights by rank, the sum behind the red point, the order of
 * recommendations, the star task on show and the wording of news. Several tests write to the
 * shared `DATA.UserData`, so the state is started anew before each one.
 */
import { beforeEach, expect, test } from 'vitest'
import type { AllianceInfo } from '#/protocol/alliance'
import { startAnew } from '#/tests/pushed'
import { some } from '#/tests/some'
import { MemberDynamicType } from '@/core/const/alliance'
import { DATA } from '@/data'
import { AllianceDynamicData, rankHolds } from '@/data/alliance'
import { AllianceController } from './AllianceController'
import { sortHandle } from './joining/order'

beforeEach(() => void startAnew())

// A right needs a row that is shown and a rank whose column is set, as a number or as a string.
test.each([
  [{ is_show: 0, rank5: 1 }, 5, false],
  [{ is_show: 1, rank3: '1' }, 3, true],
  [{ is_show: 1, rank3: 1 }, undefined, false],
  [undefined, 5, false],
])('the right %j is held by rank %s: %s', (row, rank, holds) => {
  expect(rankHolds(row, rank)).toBe(holds)
})

test('the red point counts applications only for those who may answer them', () => {
  const [user, alliance] = [DATA.UserData, new AllianceController()]
  user.storeAllianceInfo(some({ aid: 7, rank: 3, applyCount: 4 }))
  user.Alliance.UpdateAllianceHelpData(
    some({ coinHelps: [{ uid: 1 }, { uid: 2 }], selfCoinHelp: { requestHelp: { state: 1 } } }),
  )
  // Takes the science's own point out of the sum. What stays is two requests by others and the
  // player's own: 3.
  alliance.markScienceClickedToday()
  expect(alliance.getAllianceTotalRedPoint()).toBe(3)
  // Rank 4 may answer applications, so the 4 that wait are added to the 3.
  user.Alliance.Rank = 4
  expect(alliance.getAllianceTotalRedPoint()).toBe(7)
})

test('recommendations are ordered by join type, province, level limit and size', () => {
  // The row limited to province 5 matches this id: it comes before the one limited to 3, but after
  // those with -1.
  DATA.UserData.WorldId = 5
  const ordered = [
    [0, -1, 0, 9],
    [0, -1, 0, 2],
    [0, -1, 8, 20],
    [0, 5, 0, 1],
    [0, 3, 0, 1],
    [1, -1, 0, 30],
  ].map(
    ([joinType, provinceLimit, levelLimit, memberCount]) =>
      ({ memberCount, basic: { joinType, provinceLimit, levelLimit } }) as AllianceInfo,
  )
  // Sorting is stable, so the reversal matters: a comparator that finds all rows equal would leave
  // them reversed and fail.
  expect(ordered.toReversed().sort(sortHandle)).toEqual(ordered)
})

// At 3 stars the reward decides: with 1 the third task stays, with 0 none is left.
test.each([
  [1, 0, 2],
  [3, 1, 3],
  [3, 0, undefined],
])('with %i stars and reward %i the task shown is %s', (star, reward, id) => {
  const { AllianceStarTaskData: tasks } = DATA.UserData.Alliance
  tasks.UpdateData({ star, reward, list: [1, 2, 3].map(id => ({ id, val: 0, st: 0 })) })
  expect(tasks.currentTask?.Id).toBe(id)
})

test('news names its players, and says nothing of a building that it does not know', () => {
  const profile = (nickname: string) => JSON.stringify({ nickname, level: 3 })
  const [ada, bo] = [profile('Ada'), profile('Bo')]
  const promotion = new AllianceDynamicData({ event: MemberDynamicType.up_power, params: [ada, bo, 3] })
  // The first profile in `params` gives the name, the second the nickname.
  expect([promotion.getName(), promotion.getNickName()]).toEqual(['Ada', 'Bo'])
  const site = new AllianceDynamicData({ event: MemberDynamicType.territory_build, params: [ada, 999, '77'] })
  expect(site.getDetailStr()).toBe('')
})
