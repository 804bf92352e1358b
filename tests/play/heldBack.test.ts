/*
 * Checks when the client holds back a second request while the first is unanswered, and when it
 * must not. Faults stretch the time between a request and its answer, and the tests act inside
 * that gap. What proves the outcome is the notice `ON_ITS_WAY`, the requests that the server has
 * heard, or a control that can be used again. The waits are therefore part of the tests: a longer
 * one could let the answer in and empty the check.
 */
import { expect, test } from 'vitest'
import { festivalFragment, ITEM } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { BuildingGroup } from '@/core/const/buildings'
import type { RequestName } from '@/net/ids'
import { inRow, openActivity } from './activities/hub'
import { held, hold } from './bag/holding'
import { island } from './island'
import { enterWorld } from './world/travelling'

const [FESTIVAL, RALLY_BOSS] = [65, 77]
const ON_ITS_WAY = 'One moment, the last one is on its way …'

test('a page that opens again before its answer has come asks anew, without a word', async () => {
  const game = await play({ player: 'rich' })
  // The answer takes four seconds, so the page is closed and opened again while the first count is
  // still out.
  game.server.faults.delay('ACTIVITY_WATHAMMER_COUNT', 4)
  await openActivity(game, RALLY_BOSS)
  game.client.service('ui').CloseAllUI()
  await game.wait(1)
  await openActivity(game, RALLY_BOSS)
  await game.wait(1)
  expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
  expect(game.screenTexts()).toContain('Boss rewards left today: 5')
})

test('one recipe doesn’t wait for another', async () => {
  const game = await play({ player: 'rich' })
  for (const n of [1, 2, 3]) await hold(game, festivalFragment(n), 20)
  await openActivity(game, FESTIVAL, 'activity1BtnNode')
  // The second recipe is chosen and made within these three seconds, while the first one still has
  // no answer.
  game.server.faults.delay('GET_CONVERT_REWARD', 3)
  await game.press('foot/make', inRow(game, 1, ''), 'foot/make')
  expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
  expect([1, 2, 3].map(n => held(game, festivalFragment(n)))).toEqual([0, 0, 10])
})

test('barracks take one order after the other on a slow line, until the first answer is late', async () => {
  const { game, map, heard } = await island()
  const barracks = map.BuildingItems.find(item => item.isArmyBuilding && item.PointType === 1)!
  for (let unit = 0; unit < 4; unit++) {
    // A fault is set for each order anew. The orders go out at 0, 0.4, 0.8 and 1.2 seconds, and
    // with three seconds of delay none has reached the server when the loop ends at 1.6.
    game.server.faults.slow('BUILD_ORDER', 3)
    barracks.orderUnit(barracks.BuildingData!)
    await game.wait(0.4)
  }
  expect(heard.filter(name => name === 'BUILD_ORDER')).toHaveLength(0)
  expect(game.screenTexts()).toContain(ON_ITS_WAY)
  await game.wait(4)
  // Three of the four orders arrive. The fourth was held back with the notice, because the first
  // had been out too long by then.
  expect(heard.filter(name => name === 'BUILD_ORDER')).toHaveLength(3)
})

test('barracks take an order while a purchase is on its way, until that is late', async () => {
  const { game, map, heard } = await island({ player: 'rich' })
  const barracks = map.BuildingItems.find(item => item.isArmyBuilding && item.PointType === 1)!
  game.client.service('ui').OpenUI('HostipalLearnPanel')
  await game.wait(1)
  game.server.faults.slow('ORDER_QUEUE_ADD', 3)
  await game.press('buyForGold')
  game.tap('button_yes')
  await game.wait(0.6)
  // The purchase has been out for 0.6 seconds of its three. The order must pass it and be heard
  // 0.1 seconds later.
  barracks.orderUnit(barracks.BuildingData!)
  await game.wait(0.1)
  expect(heard).toContain('BUILD_ORDER')
  expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
})

test('a letter’s reward that is long in coming is on its way; nobody is asked whether he wants to claim it', async () => {
  const game = await play()
  await game.press('mailBtn', 'Harbour festival')
  game.server.faults.delay('MAIL_GETREWARD', 3)
  // The first press sends the claim, and the second one meets it still unanswered and gets the
  // notice.
  await game.press('claim', 'claim')
  expect(game.screenTexts()).toContain(ON_ITS_WAY)
  // The claim is already under way, so deleting the letter must not ask about the reward.
  await game.press('delete')
  expect(game.isOpen('ConfirmPanel')).toBe(false)
})

test('a second tap closes no offer before the answer has come', async () => {
  const game = await play({ player: 'rich' })
  game.client.service('ui').OpenUI('WelcomeRewardPanel')
  await game.wait(1)
  game.server.faults.slow('GoldGetWelcomeReward', 3)
  await game.press('WelcomeRewardPanel/buy', 'WelcomeRewardPanel/buy')
  expect(game.isOpen('WelcomeRewardPanel')).toBe(true)
  await game.wait(2)
  expect([game.isOpen('WelcomeRewardPanel'), game.isOpen('CommonRewardPanel')]).toEqual([false, true])
})

/**
 * One row of the table below: `open` brings the player to the control, `act` sends `request`
 * through it, and `isReady` tells whether the control can be used again. `open` runs once per
 * visit, so it must work a second time too.
 */
interface Deed {
  request: RequestName
  open(game: Game): unknown
  act(game: Game): Promise<unknown>
  isReady(game: Game): boolean
}

const obstacleOf = ({ client }: Game) => {
  // Takes the first obstacle that stands on a free point. It is looked up afresh on each call,
  // because the map's items may be others after a visit to the world.
  const { HomeFreePoints } = client.DATA.UserData
  return client
    .service('ui')
    .HomeMap!.ObstacleItems.find(({ PointData }) => HomeFreePoints.has(PointData!.PosId))!
}

test.each<[string, Deed]>([
  [
    'a capsule',
    {
      request: 'ITEM_USE',
      open: ({ client }) => client.service('ui').OpenUI('PrefabActivityRefugeePop', ITEM.lotteryBox),
      act: game => game.press('PrefabActivityRefugeePop/start', 'stop'),
      isReady: game => game.sees('PrefabActivityRefugeePop/start'),
    },
  ],
  [
    'the collector',
    {
      request: 'BUILD_ORDER',
      open: ({ client: { DATA, service } }) => {
        const [collector] = DATA.UserData.getBuildingArrayByBuildingGroup(BuildingGroup.AUTO_COLLECT)
        service('ui').OpenUI('AutoCollectTile', collector!)
      },
      act: game => game.press('AutoCollectTile/charge'),
      isReady: game => game.sees('AutoCollectTile/charge'),
    },
  ],
  [
    'the king’s notice',
    {
      request: 'THRONE_CHANGE_NOTICE',
      open: game => {
        game.onServer.kingdomOf(game.server).crown(game.player)
        game.client.service('ui').OpenUI('ThroneManagePopup')
      },
      act: async game => {
        await game.press('showNotice', 'noticeEditBtn')
        game.type('noticeEditBox', 'Free cake')
        await game.press('confirmNotice')
      },
      // The text typed but not yet confirmed by the server must not stand there as the notice.
      isReady: game => game.sees('noticeEditBtn') && !game.sees('Free cake'),
    },
  ],
  [
    'an obstacle',
    {
      request: 'RemoveHomeObstaclePoint',
      open: async game => {
        // An obstacle has no panel that could be closed, so leaving means going out into the world
        // and coming home.
        await enterWorld(game)
        await game.press('btn_Home')
        await game.wait(4)
      },
      act: async game => {
        obstacleOf(game).clear()
        await game.wait(10)
      },
      isReady: game => obstacleOf(game).state === 0,
    },
  ],
])('on a slow line %s is ready again for who has left and come back', async (_, deed) => {
  const game = await play({ player: 'rich' })
  await hold(game, ITEM.lotteryBox, 5)
  // Sixty seconds outlast the waits written out here, which add up to 30 at most, for the
  // obstacle. Readiness therefore can't come from an answer.
  game.server.faults.slow(deed.request, 60)
  for (let visit = 0; visit < 2; visit++) {
    game.client.service('ui').CloseAllUI()
    await deed.open(game)
    await game.wait(1)
    await deed.act(game)
  }
  // This is read after the second visit's act, so the control has to recover from a request made
  // before leaving and from one made after.
  expect(deed.isReady(game)).toBe(true)
})
