/*
 * What may appear by itself once a player is home is tested here: welcome popups, the first-charge
 * prompt, video rewards, the alliance after an accepted application, and offers. The first test
 * replaces the exchange service and records the panels asked for, while the others let the real
 * client run. The last one moves to a friend's island and checks that an offer pushed by the
 * server doesn't open there.
 */
import { expect, test, vi } from 'vitest'
import type { AllianceInfo } from '#/protocol/alliance'
import { play } from '#/tests/play'
import { VideoRewardType } from '@/core/const/GameDefine'
import type { ExchangeConfig } from '@/features/offers'
import { RequestId } from '@/net/ids'
import { isOpen, taps } from '../world/travelling'

test('the welcome chance opens the first popup that has something, once; so does the first-charge prompt', async () => {
  const game = await play()
  const { service, replaceService, DATA } = game.client
  const home = service('afterHome')
  service('global').skipsWelcome = false
  // Panels are only recorded and not opened, so one case can't leave a popup in the way of the
  // next.
  const opened = vi.spyOn(service('ui'), 'OpenUI').mockImplementation(() => {})
  const offers = { first: false, hero: false, daily: false }
  replaceService('exchange', {
    canPay: true,
    // The answers are read from offers at each call, so welcome can change the situation without
    // replacing the service again.
    getCanPayExchangeConfigById: () => (offers.first ? ({} as ExchangeConfig) : null),
    isHeroGiftCanBuy: () => offers.hero,
    AutoPopupView: () => offers.daily,
  })
  // Sets up one situation and reports which panels it opens. The shown flag and the recorded calls
  // are reset each time, and the second call of PopupWelcomeUI proves that the chance is used only
  // once.
  const welcome = (level: number, has: Partial<typeof offers>) => {
    Object.assign(offers, { first: false, hero: false, daily: true }, has)
    DATA.UserData.Level = level
    service('global').WelcomeUIShowed = false
    opened.mockClear()
    home.PopupWelcomeUI()
    home.PopupWelcomeUI()
    return opened.mock.calls.map(([name]) => name)
  }
  expect(welcome(5, { first: true })).toEqual([])
  // The hero gift opens nothing at level 7 and does at level 8. If both gifts are available, the
  // first charge goes before the hero.
  expect(welcome(7, { hero: true })).toEqual([])
  expect(welcome(8, { hero: true })).toEqual(['HeroGiftSSRPanel'])
  expect(welcome(8, { first: true, hero: true })).toEqual(['firstChargeBenefitPanel'])

  // Levels 16 and 4 come first to show that they don't use up the chance. Level 15 then gets the
  // prompt once, and the second 15 gets none.
  const prompts = [16, 4, 15, 15].map(level => {
    DATA.UserData.Level = level
    return home.judgeIfShowFirstCharge()
  })
  expect(prompts).toEqual([false, false, true, false])
})

test('a watched video brings its reward until the limit of the day', async () => {
  const game = await play()
  const { UserData } = game.client.DATA
  const [gold, answered] = [UserData.Resource.Gold, vi.fn()]
  for (let i = 0; i < 11; i++) {
    game.client.service('afterHome').VideoRewardGet(VideoRewardType.NewGetDiamond, { answered })
    await game.wait(0.2)
  }
  expect([UserData.GoldVideoCount, UserData.Resource.Gold, answered.mock.calls.length]).toEqual([
    10,
    gold + 50,
    10,
  ])
})

test('an accepted application opens the alliance at once; offers stay away from a visited island', async () => {
  const game = await play({ player: 'rich' })
  const { service, NET, DATA } = game.client
  service('global').skipsWelcome = false
  let allianceInfo: AllianceInfo | undefined
  // The answer fills the variable by callback, so it has to arrive before the push below passes it
  // on.
  NET.send(RequestId.ALLIANCE_GET_INFO, {}, ({ data }) => (allianceInfo = data?.allianceInfo))
  await taps(game, 'mailBtn')
  game.push('PUSH_ALLIANCE_APPLY_ACCEPTED', { allianceInfo: allianceInfo! })
  await game.wait(1)
  expect([isOpen(game, 'MailPanel'), isOpen(game, 'AllianceMainPanel')]).toEqual([true, true])

  const [friend] = DATA.UserData.Friends.keys()
  service('afterHome').VisitPlayer(friend!)
  // The visit needs time to change the scene; an offer pushed earlier would still meet the player
  // at home.
  await game.wait(4)
  game.push('LIMIT_GIFT_POP', {})
  await game.wait(1)
  expect([service('scenes').CurSceneName, isOpen(game, 'LimitTimePanel')]).toEqual(['HomeOther', false])
  expect(game.errors).toEqual([])
})
