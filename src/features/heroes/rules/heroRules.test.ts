/*
 * Checks three rules for heroes: which ones are proposed for a march, which items a level-up
 * takes, and when a draw is repeated after its tickets were bought. Every test starts from the
 * state that startAnew sets up. The recruiting test replaces the network, the confirm box and the
 * shop with mocks, and then calls by hand the callbacks they were given.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { SIZES } from '#/content/tables/goods/ids'
import { startAnew } from '#/tests/pushed'
import { some } from '#/tests/some'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { HeroData, HeroState } from '@/data/heroes'
import { FMessage } from '@/framework/messages'
import { replaceService } from '@/framework/service'
import { NET } from '@/net'
import { HeroController } from './HeroController'
import { getCanLvUpItems, getItemsCanLvUp } from './levelUp'
import { Recruiter } from './Recruiter'

beforeEach(startAnew)

test('the remembered march heroes give way to the best free ones when one of them is away', () => {
  const heroes = new HeroController()
  DATA.UserData.UpdateHeros(some({ list: [101, 102, 104].map(id => ({ id, star: 1 })) }))
  heroes.saveMarchHeroToLocal([102])
  expect(heroes.getSaveMarchHero()).toEqual([102])
  DATA.UserData.UpdateHeros(some({ hero: { id: 102, star: 1, state: HeroState.March } }))
  expect(heroes.getSaveMarchHero()).toEqual([104, 101])
  // One step back and one forward must end at the same hero, wherever he stands in the list,
  // because the ends wrap.
  expect(heroes.getNextHeroData(heroes.getPreHeroData(104)!.Id)!.Id).toBe(104)
})

test('the level-up plan takes the large items that fit, then small ones', () => {
  // 19 × 30 experience to his cap; the items give 100 and 500.
  const hero = new HeroData({ id: 101, level: 19 })
  const [small, large] = [SIZES.heroExperience, SIZES.heroExperience + 1]
  for (const itemId of [small, large]) DATA.UserData.UpdateItem({ itemId, amount: 9 })
  const plan = getCanLvUpItems(hero)
  // 570 is needed: one large item leaves 70, which rounds down to no small item and then up to
  // one. The 600 reach level 20, while the 500 of the large item alone stay at 19.
  expect(Object.fromEntries(plan)).toEqual({ [large]: 1, [small]: 1 })
  expect([getItemsCanLvUp(hero, plan), getItemsCanLvUp(hero, new Map([[large, 1]]))]).toEqual([20, 19])
})

test('only a draw whose tickets the player agreed to buy is repeated after the purchase, once', () => {
  const [send, ask, goldBuyItem] = [vi.fn(), vi.fn(), vi.fn()]
  vi.spyOn(NET, 'send').mockImplementation(send)
  replaceService('confirm', { ask })
  replaceService('shop', { goldBuyItem, getGoldShopItemPriceByItemId: () => 200 })
  const { itemId } = TABLE.getTableDataById('extract', 3)!
  const item = TABLE.getTableDataById('item', itemId)
  const recruiter = new Recruiter()
  recruiter.connect()
  const other = () => recruiter.onFMessage(new FMessage('GOLD_BUY_ITEM_SUC', item))
  // The fourth argument is the callback that marks the draw as paid. It has to run before the
  // message, or the recruiter ignores the message.
  const bought = () => {
    goldBuyItem.mock.lastCall![3]()
    other()
  }
  DATA.UserData.Resource.Gold = 1_000_000
  recruiter.doRecruit(3, 10)
  // There are enough tickets now, but the player hasn't agreed to anything, so the message must
  // not start a draw.
  DATA.UserData.UpdateItem({ itemId, amount: 30 })
  other()
  expect(send).not.toHaveBeenCalled()

  const agree = ask.mock.calls[0]![0].sureCallBack
  agree()
  const showsTickets = () => goldBuyItem.mock.lastCall![2]()
  expect([goldBuyItem.mock.lastCall!.slice(0, 2), showsTickets()]).toEqual([[itemId, 10], false])
  // The purchase may have been refused.
  other()
  expect(send).not.toHaveBeenCalled()
  bought()
  // A reply without data opens no results. The waiting draw was cleared on sending, so the next
  // purchase message finds nothing to repeat.
  send.mock.calls[0]![2]({})
  other()
  expect(send).toHaveBeenCalledOnce()

  DATA.UserData.UpdateItem({ itemId, amount: 0 })
  // Agreeing while disconnected leaves no draw waiting, and connecting again later doesn't bring
  // it back: the tickets count as bought for the bag.
  recruiter.disconnect()
  recruiter.doRecruit(3, 10)
  ask.mock.lastCall![0].sureCallBack()
  recruiter.connect()
  expect(showsTickets()).toBe(true)
  DATA.UserData.UpdateItem({ itemId, amount: 30 })
  bought()
  expect(send).toHaveBeenCalledOnce()
})
