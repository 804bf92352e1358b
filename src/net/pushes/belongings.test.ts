import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { some } from '#/tests/some'
import { DATA } from '@/data'

const user = () => DATA.UserData

beforeEach(() => {
  startAnew()
  user().UpdateData(<any>{
    shoplimit: [{ shopId: 1, buyTimes: 2 }],
    timecards: [
      { cardId: 1, endTime: 5, nextRewardTime: 3 },
      { cardId: 2, endTime: 5 },
    ],
    vipExp: 70,
    vipLevel: 1,
    friends: [{ targetUid: 5 }],
    otherFriendRequests: [{ targetUid: 8 }],
    signs: { 1: 2, 2: 1 },
  })
  user().UpdateHeros(some({ list: [{ id: 101, level: 3 }], hero1FreeTodayNum: 4 }))
})

const cards = () => user().TimeCards.map(({ cardId }) => cardId)
const friends = () => [...user().Friends.keys()]

test.each([
  [
    'PUSH_CASTLE_FACE_CHANGE',
    { list: [{ skinId: 3, endTime: 9 }] },
    ['TowerDetailUpdate', 'MVC_CASTLE_FACE_VIEW_REFRESH'],
    () => [user().UsingCastleFace, [...user().MyCastleFace]],
    [0, [[3, 9]]],
  ],
  [
    'PUSH_CASTLE_NAMEPLATE_CHANGE',
    { userPlateId: 2, nameplates: [{ plateId: 2, endTime: 9 }] },
    ['MVC_CASTLE_NAMEPLATE_VIEW_REFRESH'],
    () => [user().UsingCastleNameplate, [...user().MyCastleNameplate]],
    [2, [[2, 9]]],
  ],
  [
    'PUSH_CASTLE_ARMYLINE_CHANGE',
    { useId: 2 },
    ['MVC_CASTLE_ARMYLINE_VIEW_REFRESH'],
    () => user().UsingArmyLineFace,
    2,
  ],
  [
    'PUSH_HEADFRAMES_CHANGE',
    { headframe: [{ headFrameId: 4, endTime: 0 }] },
    ['MVC_HEADFRAMES_VIEW_REFRESH'],
    () => [user().UsingHeadFrame, [...user().MyHeadFrames]],
    [0, [[4, 0]]],
  ],
  [
    'PUSH_HERO_INFO',
    { hero: { id: 102 } },
    ['MVC_HERO_REFRESH'],
    () => [[...user().Heros.keys()], user().HeroRecruits.hero1FreeTodayNum],
    [[101, 102], 4],
  ],
  ['PUSH_HERO_SKIN_GET', { heroId: 0, skinId: 1010 }, [], () => user().HerosSkin.size, 0],
  ['PUSH_HERO_SKIN_GET', { heroId: 101, skinId: 1010 }, [], () => user().HerosSkin.size, 1],
  [
    'PUSH_HERO_SKIN_CHANGE',
    { heroId: 101, skinId: 1010 },
    ['MVC_HERO_SKIN_REFRESH {"heroId":101,"skinId":1010}'],
    () => user().Heros.get(101)?.SkinId,
    1010,
  ],
  ['PUSH_SHOP_BUY_LIMIT', {}, ['MVC_SHOP_BUY_LIMIT_UPDATE'], () => user().shopBuyLimitMapping, {}],
  [
    'PUSH_SHOP_BUY_LIMIT_TIME',
    { startTime: 1, endTime: 2, shopIds: '2005,2001', paidShopIds: '2005' },
    ['LimitedShopUpdate'],
    () => user().LimitedShopData,
    { StartTime: 1, EndTime: 2, ShopIds: [2005, 2001], PaidShopIds: { 2005: 1 } },
  ],
  ['PUSH_TIME_CARDS', {}, [], cards, [1]],
  ['PUSH_TIME_CARDS', { timecards: [] }, ['MVC_TIME_CARDS_UPDATE'], cards, []],
  [
    'PUSH_GROWTH_FUND',
    { isOpen: 1 },
    ['MVC_GROWTH_FUND_UPDATE', 'CHECK_SHOP_RED_DOT'],
    () => [user().GrowthFundOpen, user().GrowthFundGet],
    [1, []],
  ],
  [
    'PUSH_VIP_CHANGE',
    { vipLevel: 0, vipExp: 90, alreadyBuys: [2] },
    ['VIP_DATA_CHANGE'],
    () => [user().VipLevel, user().VipExp, user().AlreadyBuys],
    [1, 90, [2]],
  ],
  ['WELCOME_REWARD_STATE', {}, ['ReloadWelcomeRewardBuilding'], () => user().IsGetMunitions, 0],
  ['PUSH_AddFriend', { targetUid: 6 }, ['Friend_Update {"targetUid":6}'], friends, [5, 6]],
  ['PUSH_DelFriend', { targetUid: 5 }, ['Friend_Del {"targetUid":5}'], friends, []],
  ['PUSH_AddFriend', '{"targetUid', [], friends, [5]],
  [
    'PUSH_ADDFriending',
    { targetUid: 7 },
    ['Friending_Update {"targetUid":7}'],
    () => user().Friendings.size,
    2,
  ],
  [
    'PUSH_CANCELADDFriending',
    { targetUid: 8 },
    ['Friending_Del {"targetUid":8}'],
    () => user().Friendings.size,
    0,
  ],
  ['PUSH_FIRST_CHARGE_BENEFIT_CHANGE', { day: 1 }, [], () => user().firstChargeBenefit, { day: 1 }],
  ['LIMIT_GIFT_POP', '', ['LIMIT_TIME_GIFT_CHAGNE'], cards, [1]],
] as const)('%s %j', (name, data, events, read, expected) => {
  expect(pushed(name, data)).toEqual(events)
  expect(read()).toEqual(expected)
})

test('seven days, cards and gifts for staying', () => {
  expect([user().CheckHaveSevenDayReward(), user().CheckSevenDayRewardFinished()]).toEqual([true, false])
  for (const day of [2, 3, 4, 5, 6, 7]) user().SevenDaySign(day)
  expect([user().CheckHaveSevenDayReward(), user().CheckSevenDayRewardFinished()]).toEqual([false, true])

  user().updateReverseCard({
    reset_times: 2,
    surplus_buy_times: 3,
    open_positions: [{ combine_index: 1, icon_id: 8 }],
  })
  user().updateReverseCard({ open_positions: [{ combine_index: 2, icon_id: 9 }] })
  const cards = { reset_times: 2, surplus_buy_times: 3, open_positions: { 1: 8, 2: 9 } }
  expect(user().ActivityReverseCardData).toEqual(cards)
  user().updateReverseCard({}, true)
  expect(user().ActivityReverseCardData).toEqual({ ...cards, open_positions: {} })

  user().updateTimeReward({ times: 0, rewardTime: 5 })
  expect(user().timeReward).toEqual({ times: 0, rewardTime: 5 })
  user().updateTimeReward(some({ times: 1 }))
  expect(user().timeReward).toBeNull()
})
