/*
 * Replaces the exchange service with offers that can be switched, catches `OpenUI`, and checks
 * which popup the welcome chance picks at a level and when the first-charge prompt is due.
 */
import { expect, test, vi } from 'vitest'
import { play } from '#/tests/play'
import type { ExchangeConfig } from '@/data/offers'

test('the welcome chance opens the first popup that has something, once; so does the first-charge prompt', async () => {
  const game = await play()
  const { service, replaceService, DATA } = game.client
  service('global').skipsWelcome = false
  const opened = vi.spyOn(service('ui'), 'OpenUI').mockImplementation(() => {})
  const offers = { first: false, hero: false, daily: false }
  replaceService('exchange', {
    canPay: true,
    getCanPayExchangeConfigById: () => (offers.first ? ({} as ExchangeConfig) : null),
    isHeroGiftCanBuy: () => offers.hero,
    AutoPopupView: () => offers.daily,
  })
  const welcome = (level: number, has: Partial<typeof offers>) => {
    // The daily offer is there unless a case says otherwise, so an empty result at level 5 or 7
    // comes from the level and not from a lack of offers.
    Object.assign(offers, { first: false, hero: false, daily: true }, has)
    DATA.UserData.Level = level
    service('global').WelcomeUIShowed = false
    opened.mockClear()
    // Called twice on purpose: a single name in the result shows that the second call opens
    // nothing.
    service('welcomePopups').PopupWelcomeUI()
    service('welcomePopups').PopupWelcomeUI()
    return opened.mock.calls.map(([name]) => name)
  }
  expect(welcome(5, { first: true })).toEqual([])
  expect(welcome(7, { hero: true })).toEqual([])
  expect(welcome(8, { hero: true })).toEqual(['HeroGiftSSRPanel'])
  expect(welcome(8, { first: true, hero: true })).toEqual(['firstChargeBenefitPanel'])

  // The order matters. 16 and 4 must not use up the prompt, the first 15 gets it, and the second
  // 15 finds it gone.
  const prompts = [16, 4, 15, 15].map(level => {
    DATA.UserData.Level = level
    return service('welcomePopups').judgeIfShowFirstCharge()
  })
  expect(prompts).toEqual([false, false, true, false])
})
