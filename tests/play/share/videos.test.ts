/*
 * Each place that offers a video is played through here: tank, daily gold, shop card, healing,
 * captives, reward box, collector and sign-in. A video watched to its end brings the reward, while
 * one closed early, failing or beyond the limit brings nothing. Most tests run the mini edition
 * and compare balances taken before and after. The waits are part of the logic, since a tap with
 * VIDEO seconds sees the video end and a shorter one leaves it running.
 */
import { expect, test, vi } from 'vitest'
import { areaWars } from '#/content/tables/world/areaWars'
import { play } from '#/tests/play'
import { island } from '#/tests/play/island'
import { GameDefine } from '@/core/const'
import { ArmyState } from '@/data/home'
import type { HomeMap } from '@/features/home/map/HomeMap'
import { RequestId } from '@/net/ids'
import { openActivity } from '../activities/hub'
import { agree, tapMark } from '../economy/buildings'
import { openShop } from '../offers/buying'
import { copyLink, tapAndWait, tapItem, unitsInBag, VIDEO } from './sharing'

const COLLECTOR = 1800
const FREE_CARD = 'card/button'
const SIGN_IN = 2019041917

async function playMini(player: 'finished' | 'rich' = 'finished') {
  const game = await play({ edition: 'mini', player })
  // The first video loads.
  await game.wait(2)
  return game
}

/**
 * Undefined once the tank is gone from the map, which is how the repair is recognised at the end.
 */
const tankOn = (map: HomeMap) => map.ObstacleItems.find(({ ItemId }) => ItemId === 9)

test('the app offers no videos, but plays the one that repairs the tank', async () => {
  const { game, client, map } = await island()
  expect([client.screen.find('newVdeoCoinBtn'), client.screen.find('BtnFreeCoin')]).toEqual([
    undefined,
    undefined,
  ])
  const before = unitsInBag(game, 10008)
  await tapItem(game, tankOn)
  // Two seconds are shorter than the 7 of VIDEO, so the sheet is still playing when it is closed.
  await tapAndWait(game, 'btnVideo', 2)
  await tapAndWait(game, 'VideoSheet/close')
  expect(game.screenTexts()).toContain('Watch to the end to repair the tank')
  // One whole video is enough, also when its reward is refused at first.
  game.server.faults.refuse('GetShareBoxReward', '100474')
  await tapAndWait(game, 'btnVideo', VIDEO)
  expect(unitsInBag(game, 10008)).toBe(before)
  // The wait of 1 s is too short for another video: this tap only asks again for the reward that
  // was refused.
  await tapAndWait(game, 'btnVideo', 1)
  expect(unitsInBag(game, 10008) - before).toBe(1)
  expect([tankOn(map), client.screen.find('btnVideo')]).toEqual([undefined, undefined])
  expect(game.errors).toEqual([])
})

test('videos bring gold up to the limit of the day; one that is closed early or fails costs nothing', async () => {
  const game = await playMini()
  const { screen, DATA } = game.client
  const gold = DATA.UserData.Resource.Gold
  const earned = () => DATA.UserData.Resource.Gold - gold
  await tapAndWait(game, 'newVdeoCoinBtn')
  await tapAndWait(game, 'VideoGetDiamondPanel/watch', 2)
  await tapAndWait(game, 'VideoSheet/close')
  expect(game.screenTexts()).toContain('Watch to the end for the reward')
  // The fault stays on until it is switched off, unlike the refusals of the server, which apply to
  // one request.
  game.mini!.faults.video = true
  await tapAndWait(game, 'VideoGetDiamondPanel/watch', 1.5)
  expect(game.screenTexts()).toContain('The video isn’t ready yet')
  game.mini!.faults.video = false
  // The first whole video pays 5 gold and replaces the old button with one that counts the 9 left.
  await tapAndWait(game, 'VideoGetDiamondPanel/watch', VIDEO)
  expect([earned(), screen.find('newVdeoCoinBtn'), game.text('BtnFreeCoin')]).toEqual([
    5,
    undefined,
    '9 Free',
  ])

  // The server keeps the limit, whatever a client asks for.
  for (let i = 0; i < 12; i++) game.client.NET.send(834, { type: 0, param1: '', param2: '' }, () => {})
  await game.wait(1)
  expect(earned()).toBe(50)
  // Two further videos through this button still pay 5 each and raise the total from 50 to 60;
  // then the button disappears.
  for (const _ of [1, 2]) {
    await tapAndWait(game, 'BtnFreeCoin', 1)
    expect(game.screenTexts()).toContain('Gold for a video')
    await tapAndWait(game, 'Watch', VIDEO)
  }
  expect([earned(), screen.find('BtnFreeCoin')]).toEqual([60, undefined])
  expect(game.errors).toEqual([])
})

test("the gold shop's free card pays for a whole video, and plays none beyond the day's limit", async () => {
  const game = await playMini()
  const { screen, DATA } = game.client
  const gold = DATA.UserData.Resource.Gold
  // Gold gained since the start together with the card's own counter, so that pay and limit are
  // checked as a pair.
  const state = () => [
    DATA.UserData.Resource.Gold - gold,
    game.screenTexts().find(text => /^\d+ left$/.test(text)),
  ]
  await openShop(game, 'BASE_GIFT')
  await tapAndWait(game, FREE_CARD, 2)
  await tapAndWait(game, 'VideoSheet/close')
  expect(state()).toEqual([0, '10 left'])
  game.server.faults.loseAnswer('VIDEO_GET_GOLD')
  // The extra 15 s leave time to recover from the lost answer. One video must count once: 5 gold
  // and 9 left.
  await tapAndWait(game, FREE_CARD, VIDEO + 15)
  expect(state()).toEqual([5, '9 left'])

  // Eight direct requests bring the gold from 5 to 45 and leave one reward, which the next video
  // uses up for 50.
  for (let i = 0; i < 8; i++) game.client.NET.send(RequestId.VIDEO_GET_GOLD, {})
  await tapAndWait(game, FREE_CARD, VIDEO)
  expect(state()).toEqual([50, '0 left'])
  // With nothing left the card must not start a video, so no sheet is open two seconds later.
  await tapAndWait(game, FREE_CARD, 2)
  expect([screen.find('VideoSheet'), game.errors]).toEqual([undefined, []])
})

test('a unit is healed by a video, or by the worker when the player declines', async () => {
  const { game, client, heard } = await island({ edition: 'mini' })
  // This is the server's own record of the unit, so its state shows the healing without asking the
  // client.
  const unit = game.island.troops.find(({ state }) => state === ArmyState.Injured)!
  // Taps the unit and then looks for the offer every half second, up to 40 times or 20 s. It
  // doesn't fail by itself if the panel stays away; the next tap on the panel would.
  const offered = async () => {
    await tapItem(game, map => map.ArmyItems.find(({ ID }) => String(ID) === String(unit.id)))
    for (let i = 0; i < 40 && !client.screen.find('VideoTreatSoldierPanel'); i++) await game.wait(0.5)
    await game.wait(0.5)
  }
  await offered()
  await tapAndWait(game, 'VideoTreatSoldierPanel/watch', VIDEO)
  // The list of heard names has no ARMY_HELP, so the video healed the unit without the worker's
  // request.
  expect([unit.state, heard.filter(name => name.startsWith('ARMY_HELP'))]).toEqual([ArmyState.Normal, []])

  // The remembered answer to the offer is cleared before the second round, which has to meet the
  // offer again.
  client.DATA.UserData.setLocalData(GameDefine.LocalDataKey.ArmyItemVideo, '')
  unit.state = ArmyState.Injured
  // The state was changed directly on the server's record, so the client has to be told by a push.
  game.push('ARMY_INFO_LIST', { updateArmys: [unit] })
  await game.wait(1)
  await offered()
  await tapAndWait(game, 'notToday', 2)
  expect(unit.state).toBe(ArmyState.Normal)
  expect(client.DATA.UserData.getLocalData(GameDefine.LocalDataKey.ArmyItemVideo, '')).toContain('"num":99')
  expect(game.errors).toEqual([])
})

test('a won area gives one captive; the reward box opens for a share, then for a video', async () => {
  const game = await playMini()
  const { client } = game
  // The unit is the first part of the last stage's comma-separated enemy_config.
  const enemy = areaWars[2]!.stages.at(-1)!.enemy_config.split(',')[0]
  const before = unitsInBag(game, Number(enemy))
  const results: number[] = []
  // Only the second try pays: the first names a unit that this area doesn't give, and the third
  // repeats one already taken. The results read 0, 1, 0 and the bag grows by one.
  for (const [pveId, armyId] of [
    ['301', '10030'],
    ['301', enemy],
    ['301', enemy],
  ]) {
    client.withService('videoFunction', offer =>
      offer.ShowView(GameDefine.VideoRewardType.Captive, pveId, armyId, false, result =>
        results.push(result),
      ),
    )
    await game.wait(1)
    await tapAndWait(game, 'VideoFunctionPanel/watch', VIDEO)
  }
  expect([results, unitsInBag(game, Number(enemy)) - before]).toEqual([[0, 1, 0], 1])

  const { UserData, ServerTime } = client.DATA
  // Holds the coins at the start and after the share, so that both rewards can be compared later.
  const coins = [UserData.Resource.Coin]
  UserData.setLocalData(GameDefine.LocalDataKey.ShareRewardBox, ServerTime + 600)
  await game.wait(1.5)
  await tapAndWait(game, 'ShareRewardBoxBtn', 1)
  // The close button asks first.
  await tapAndWait(game, 'ShareRewardBox/close')
  // Closing the question leaves the reward box open, so it can still be claimed.
  await tapAndWait(game, 'ConfirmPanel/close')
  await tapAndWait(game, 'ShareRewardBox/claim')
  // Copying the link counts as the share, and the first reward is paid with it.
  await copyLink(game)
  coins.push(UserData.Resource.Coin)
  await tapAndWait(game, 'ShareRewardBoxBtn', 1)
  expect(game.screenTexts()).toContain('Watch to open')
  await tapAndWait(game, 'ShareRewardBox/claim', VIDEO)
  const [atStart, afterShare] = coins as [number, number]
  expect(UserData.Resource.Coin - afterShare).toBe(afterShare - atStart)
  // Equal gains alone would also hold if both were 0, so the first one must be positive.
  expect(afterShare).toBeGreaterThan(atStart)
  expect(game.errors).toEqual([])
})

test('a video adds a shift to the collector, and doubles the gift of the sign-in', async () => {
  const game = await playMini('rich')
  const { DATA } = game.client
  await tapMark(game, COLLECTOR, 'AutoCollectNode')
  await tapAndWait(game, 'AutoCollectTile/charge')
  await agree(game)
  const collector = DATA.UserData.getBuildingArrayByBuildingGroup(COLLECTOR)[0]!
  // The end time is taken after the charge, so the difference below is the video's shift alone: 4
  // × 3600 = 14400 s.
  const end = collector.ProductTime
  await tapAndWait(game, 'AutoCollectTile/video', VIDEO)
  expect([collector.ProductTime - end, DATA.UserData.GoldVideoCount]).toEqual([4 * 3600, 1])
  game.client.service('ui').CloseAllUI()
  await game.wait(1)

  // The wrapper still runs the real answer and counts its calls. It is put in place before the
  // activity opens, so the first claim is counted too.
  const claims = vi.fn(game.server.answers.get('GetSignReward'))
  game.server.answers.set('GetSignReward', claims)
  await openActivity(game, SIGN_IN)
  await tapAndWait(game, 'views/claim', 1.5)
  await tapAndWait(game, 'again/button', 2)
  // What else he gets meanwhile doesn't take the offer's place.
  game.client.service('ui').OpenUI('CommonRewardPanel', { serverReward: { resource: { gold: 7 } } })
  await game.wait(VIDEO)
  // One return belongs to the plain claim and one to the repetition earned by the video.
  expect(claims).toHaveReturnedTimes(2)
  expect([game.isOpen('CommonRewardPanel'), game.errors]).toEqual([false, []])
})

test('a watched video brings its reward until the limit of the day', async () => {
  const game = await play()
  const { UserData } = game.client.DATA
  const [gold, answered] = [UserData.Resource.Gold, vi.fn()]
  // Eleven rewards are asked for and ten are paid at 5 gold each. The eleventh never reaches the
  // callback, so the count of calls stays at 10 as well.
  for (let i = 0; i < 11; i++) {
    game.client.VideoRewardGet(GameDefine.VideoRewardType.NewGetDiamond, { answered })
    await game.wait(0.2)
  }
  expect([UserData.GoldVideoCount, UserData.Resource.Gold, answered.mock.calls.length]).toEqual([
    10,
    gold + 50,
    10,
  ])
})
