/*
 * Follows the ways that lead a player to something for sale: the shop's tabs, a hero short of
 * shards, the castle page, and a daily pack renewed at midnight. Each test walks the screens by
 * pressing nodes by name, and judges by what is shown or held at the end.
 */
import { expect, test, vi } from 'vitest'
import { LOOK_ITEM } from '#/content/tables/looks/offers'
import { play } from '#/tests/play'
import { held } from '../bag/holding'
import { enterWorld } from '../world/travelling'
import { buy, openShop } from './buying'

const [LIGHTHOUSE, CAROUSEL] = [1710500, 1710501]
const DAY = 86_400

test('the shop has all its tabs; quick taps on two that share a prefab leave neither blank', async () => {
  const game = await play({ player: 'rich' })
  const { assets } = game.client.engine
  await openShop(game, 'GROWTH_FUND_GIFT')
  expect(game.client.screen.find('tabs/GROWTH_FUND_GIFT')!.parent!.children).toHaveLength(13)

  // Holds the loads back, so that the second tap comes while the first tab's prefab is on its way.
  const load = assets.load.bind(assets)
  // Each held call is kept with all its arguments, so it can be repeated unchanged.
  const waiting: Parameters<typeof load>[] = []
  const slow = vi.spyOn(assets, 'load').mockImplementation((...call) => void waiting.push(call))
  await game.press('tabs/PREFERENTIAL_GIFT', 'tabs/DAILY_BAG')
  expect(waiting.map(([path]) => path)).toContain('ko_prefab/ui/prefabPreferentialGiftNode')
  // Restored before the held calls run, so that loads they bring about are not held back as well.
  slow.mockRestore()
  for (const call of waiting) load(...call)
  await game.wait(1)
  const packs = () => game.screenTexts().filter(text => ['Roll call', 'New recruits'].includes(text))
  // Both loads finish, but only the tab tapped last may fill the page. Going back then has to show
  // the first tab's own pack.
  expect(packs()).toEqual(['Roll call'])
  await game.press('tabs/PREFERENTIAL_GIFT')
  expect(packs()).toEqual(['New recruits'])
})

test('a hero who lacks shards leads to the gift shop', async () => {
  const game = await play({ player: 'rich' })
  await game.press('HeroBtn', 'hero104', 'starTab', 'getMore', 'gifts/go', 'tabs/SUPPLY_GIFT')
  expect(game.screenTexts()).toContain('Free supplies')
})

test('the castle page sells patches and the monthly card, and shows at once what they brought', async () => {
  const game = await play({ player: 'finished' })
  await enterWorld(game)
  await game.press('AuthorBtn', `skinNode/${CAROUSEL}`, 'skinNode/buy')
  await buy(game, 'SkinGiftPanel/buy')
  await game.press('Claim', `skinNode/${CAROUSEL}`)
  expect(held(game, LOOK_ITEM.patch(CAROUSEL))).toBe(30)
  // The purchase brought all 30 patches needed, and the page counts them without being opened
  // anew.
  expect(game.text('skinNode/actions')).toMatch(/^30 \/30/)

  await game.press(`skinNode/${LIGHTHOUSE}`, 'skinNode/buy')
  await buy(game, 'MonthlyCardPanel/buyBtn')
  // A level or a login redraws both panels.
  game.client.service('ui').renewPanels()
  await game.press('Claim')
  // Closing the reward has to uncover the card's panel even after the redraw.
  expect([game.isOpen('CommonRewardPanel'), game.isOpen('monthlyAdvanceCardPanel')]).toEqual([false, true])
  await game.press('monthlyAdvanceCardPanel/close', `skinNode/${LIGHTHOUSE}`, 'skinNode/use')
  expect(game.client.DATA.UserData.UsingCastleFace).toBe(LIGHTHOUSE)
})

test('a daily pack comes back at midnight while its tab is open', async () => {
  const game = await play({ player: 'rich' })
  const toMidnight = () => DAY - (game.client.DATA.ServerTime % DAY)
  // Lands 30 seconds before midnight, which leaves time to buy while the day lasts.
  await game.comeBackAfter((toMidnight() - 30) / DAY)
  await openShop(game, 'DAILY_BAG')
  await buy(game, '$4.99')
  await game.press('Claim')
  expect(game.screenTexts()).not.toContain('Roll call')
  // Waits until 2 seconds past midnight, but at most 30: with 10 seconds left it waits 12. If
  // midnight has already passed, toMidnight gives nearly a whole day, and the limit keeps the test
  // from running on into the next one.
  await game.wait(Math.min(30, toMidnight() + 2))
  expect(game.screenTexts()).toContain('Roll call')
})
