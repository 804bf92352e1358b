/*
 * Buys the growth fund and claims its level rewards through the shop, with refused, lost and
 * repeated requests on the way, then reads the same list at the financial centre. Gold is compared
 * with one baseline, so a level paid twice would show.
 */
import { expect, test } from 'vitest'
import { parseFundRules } from '@/core/tools/rules/growthFund'
import { RequestId } from '@/net/ids'
import { island } from '../island'
import { buy, openShop } from '../offers/buying'
import { closeReward, goldOf } from './paying'

const FINANCIAL = 2000

test('the fund is bought from its hint, and pays each reached level once', async () => {
  const { game, map, pointOf } = await island()
  const { NET, service } = game.client
  const before = goldOf(game)
  const order = () =>
    service('growthFund')
      .getDisplayOrder()
      .map(({ level }) => level)
  // Sent before the fund is bought, so it must pay nothing; the press below only brings up the
  // hint.
  NET.send(RequestId.GROWTH_FUND_GET_REWARD, { level: 5 })
  await openShop(game, 'GROWTH_FUND_GIFT')
  await game.press('level5/getButton')
  expect([game.text('GrowthFundUnBuyTips/gold'), goldOf(game)]).toEqual(['X450', before])
  await buy(game, 'buyButton')
  expect([game.isOpen('GrowthFundUnBuyTips'), goldOf(game) - before]).toEqual([false, 680])
  await game.press('button_yes')

  // A refusal frees the button again.
  game.server.faults.refuse('GROWTH_FUND_GET_REWARD', '102316')
  await game.press('level5/getButton')
  game.server.faults.loseAnswer('GROWTH_FUND_GET_REWARD')
  game.tap('level5/getButton')
  await game.wait(20)
  await closeReward(game)
  // Level 5 is claimed already and 14 can't be claimed yet, so the gold stays at 680 + 100 = 780.
  for (const level of [5, 14]) NET.send(RequestId.GROWTH_FUND_GET_REWARD, { level })
  await game.wait(0.5)
  expect(goldOf(game) - before).toBe(680 + 100)
  // A claimed level moves to the end of the list.
  expect(order()).toEqual([8, 11, 14, 17, 20, 25, 30, 35, 40, 5])

  // The financial centre leads to the same list, without the buy button.
  service('ui').CloseAllUI()
  await game.wait(0.5)
  // At first its building lies under the main screen's buttons.
  const [centre] = game.client.DATA.UserData.getBuildingArrayByBuildingGroup(FINANCIAL)
  map.moveTo(pointOf(centre!.Pos), null, null, false)
  await game.wait(1)
  game.tap('BtnGrowthNode')
  await game.wait(1)
  expect(game.text('fund/total')).toBe('4300')
  game.drag('FinancialCenterPanel/list', 0, 900)
  await game.wait(2)
  await game.press('fund/detail')
  expect(game.screenTexts()).toContain('Level 8')
  expect(game.screenTexts().join()).not.toContain('Open for')
})

test('rules without their gold are skipped', () => {
  // The part '10,100,7' gives 10 and 100 without its 7, and the lone 5 has no gold and drops out.
  expect(parseFundRules('10,100,7|5|20,200')).toEqual([
    { level: 10, gold: 100 },
    { level: 20, gold: 200 },
  ])
  expect(parseFundRules(undefined)).toEqual([])
})
