/*
 * Buys and claims the weekly and monthly cards over many simulated days, and checks that gold,
 * days left and the card's buff follow. Claims also meet a lost answer, a refusal or a repeat, and
 * totals from a baseline show whether something was paid twice. Coming back after enough days ends
 * a card, which can then be bought again.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { RequestId } from '@/net/ids'
import { held } from '../bag/holding'
import { buy, openShop } from '../offers/buying'
import { enterWorld } from '../world/travelling'
import { closeReward, goldOf } from './paying'

test('the weekly card pays once a day, its whole total, and can then be bought again', async () => {
  const game = await play({ player: 'finished' })
  const before = goldOf(game)
  await openShop(game, 'WEEKLY_CARD_GIFT')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['300', '100', '900']))
  await buy(game, 'WEEKLY_CARD_GIFT/buyBtn')
  await closeReward(game)
  expect([goldOf(game) - before, game.text('daysLeft')]).toEqual([300, 'Days left: 6'])
  expect(game.text('getRewardBtn')).toMatch(/^Next in 11:59:\d\d$/)

  // The purchase paid 300 and each of six days adds 100: 400 after day 1, 900 after day 6, the
  // total the offer names.
  for (let day = 1; day <= 6; day++) {
    await game.comeBackAfter(1)
    if (day === 1) {
      await openShop(game, 'WEEKLY_CARD_GIFT')
      game.server.faults.loseAnswer('GET_TIMECARD_REWARD')
      game.tap('getRewardBtn')
      await game.wait(20)
      expect(game.isOpen('CommonRewardPanel')).toBe(true)
    }
    const { NET } = game.client
    // Two requests a day must pay once; on day 1 the button has claimed already, so both pay
    // nothing.
    for (const _ of ['claim', 'again']) NET.send(RequestId.GET_TIMECARD_REWARD, { cardId: 2001 })
    await game.wait(0.5)
    expect(goldOf(game) - before).toBe(300 + 100 * day)
  }
  game.onServer.endSignIn(game.player)
  await game.comeBackAfter(1)
  expect(game.client.service('exchange').isWeeklyCardCanBuy()).toBe(true)
})

test('a monthly card is claimed although its offer has left the list; when it has run out it is bought again', async () => {
  const game = await play({ player: 'rich' })
  // The rich player starts with the card running, so this value includes its bonus and falls by
  // one when the card ends.
  const marches = () => game.client.DATA.UserData.Buff.getValueWithBuff(0, 102, true)
  const [gold, boxes, withCard] = [goldOf(game), held(game, ITEM.treasureBox), marches()]
  game.push('PUSH_EXCHANGE', { exchange: [] })
  await game.press('monthlyCardNode2')
  expect(game.screenTexts()).toContain('60 gold every day')
  // Refuses one claim only: the same button has to work again at the next press.
  game.server.faults.refuse('GET_TIMECARD_REWARD', 'card_not_running')
  await game.press('monthly/getRewardBtn')
  expect([goldOf(game), game.isOpen('CommonRewardPanel')]).toEqual([gold, false])
  await game.press('monthly/getRewardBtn')
  await closeReward(game)
  expect([goldOf(game) - gold, held(game, ITEM.treasureBox) - boxes]).toEqual([60, 1])
  await game.press('monthly/claimed')
  expect(game.screenTexts()).toContain('Today’s reward is claimed. Come back tomorrow!')

  game.onServer.endSignIn(game.player)
  await game.comeBackAfter(20)
  expect(marches()).toBe(withCard - 1)
  // A new baseline, as gold may have come in during the days away.
  const later = goldOf(game)
  await game.wait(1)
  await game.press('monthlyCardNode2')
  await buy(game, 'MonthlyCardPanel/buyBtn')
  expect([game.isOpen('MonthlyCardPanel'), marches(), goldOf(game) - later]).toEqual([false, withCard, 680])
  await closeReward(game)
  await buy(game, 'advanceBuyBtn')
  await closeReward(game)
  await game.press('advanced/getRewardBtn')
  // The two purchases bring 680 and 1280, the advanced card's first claim 120, together 2080.
  expect(goldOf(game) - later).toBe(680 + 1280 + 120)
  expect(game.text('advanced/daysLeft')).toBe('Days left: 29')
})

test('the monthly card is offered once the city has its place in the world', async () => {
  const game = await play({ player: 'finished' })
  expect(game.screenTexts()).not.toContain('Card')
  await enterWorld(game)
  expect(game.client.service('exchange').isMonthlyCardCanBuyById(5001)).toBe(true)
})
