/*
 * Goes through the shop's offers as a player meets them: gold and crystals, the first purchase,
 * cards, offers that open by themselves, the collector's level and the record button. Most steps
 * tap the screen and pay on the store's sheet; others push a new list of offers or send a client
 * message, to change things behind an open view. The results are read from the player's goods, the
 * texts shown and the server's count of payments.
 */
import { expect, test, vi } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { CARD } from '#/content/tables/shop/cards'
import { type Game, play } from '#/tests/play'
import { GiftShopTabType, GiftType } from '@/core/const/offers'
import { tapMark } from '../economy/buildings'
import { VIDEO } from '../share/sharing'
import { buy, openShop } from './buying'

/** The auto-collector's group of buildings. */
const COLLECTOR = 1800

/**
 * Counts whole texts that are equal, so "68 crystals" inside a longer sentence is not counted.
 */
const count = (game: Game, text: string) => game.screenTexts().filter(one => one === text).length
const shows = (game: Game, entry: string) => game.client.service('mainUI').findEntry(entry)!.activeInHierarchy

test('gold and crystals are bought in the gift shop, which keeps its tab and its views', async () => {
  const game = await play({ player: 'finished' })
  const { DATA } = game.client
  const gold = DATA.UserData.Resource.Gold
  await openShop(game, 'BASE_GIFT')
  const strip = game.client.screen.find('GiftShopPanel/tabs')!.getComponent(game.client.engine.ScrollView)!
  const { x } = strip.offset
  await game.press('DAILY_BAG')
  // Choosing a tab must not make the strip jump: the offset is the one that openShop scrolled to.
  expect(strip.offset.x).toBe(x)
  await game.press('BASE_GIFT')
  const packs = () => game.screenTexts().filter(text => /^\d+ gold$/.test(text))
  expect(packs().map(text => Number.parseInt(text, 10))).toEqual([6480, 3280, 1280, 680, 300, 60])
  await buy(game, '$4.99')
  await game.press('Claim')
  // The pack of 300 gold is doubled the first time, hence 600. Its mark then goes, and five of the
  // six packs still show ×2.
  expect([DATA.UserData.Resource.Gold - gold, count(game, '×2'), packs().length]).toEqual([600, 5, 6])

  const turnTo = async (tabType: GiftShopTabType, seconds: number) => {
    // Turns the tab by message, which allows changes faster than a finger makes them: here after
    // 0.1 and 0.05 seconds.
    new game.client.FMessage('MVC_GIFT_SHOP_TAB_UPDATE', { tabType }).send()
    await game.wait(seconds)
  }
  await turnTo(GiftShopTabType.CRYSTAL_GIFT, 0.1)
  await turnTo(GiftShopTabType.ITEM_SHOP, 0.05)
  await turnTo(GiftShopTabType.CRYSTAL_GIFT, 1)
  // One crystal card and no gold pack: turning away and back quickly must neither build the view
  // twice nor leave the old one visible.
  expect([count(game, '68 crystals'), packs()]).toEqual([1, []])
  // The item shop was passed over: its view is made all the same, and waits.
  const views = game.client.screen.find('GiftShopPanel/views')!
  expect(['ITEM_SHOP', 'CRYSTAL_GIFT'].map(name => views.find(name)?.active)).toEqual([false, true])
  const crystals = DATA.UserData.getItemAmount(ITEM.crystalBought)
  await buy(game, '68 crystals')
  await game.press('Claim')
  expect([DATA.UserData.getItemAmount(ITEM.crystalBought) - crystals, count(game, '68 crystals')]).toEqual([
    68, 1,
  ])
  // Who is short of gold there is led to the packs.
  game.client.service('exchange').openBasePayView()
  await game.wait(1)
  expect(packs().length).toBe(6)
})

test('where videos are offered, a free card stands among the gold packs', async () => {
  const game = await play({ player: 'finished', edition: 'mini' })
  // The object is kept, not a copy, so Resource.Gold below gives the new amount.
  const { Resource } = game.client.DATA.UserData
  const gold = Resource.Gold
  await openShop(game, 'BASE_GIFT')
  await game.wait(2)
  await game.press('Gold for a video')
  await game.wait(VIDEO)
  expect([Resource.Gold - gold, count(game, '9 left')]).toEqual([5, 1])
})

test('the first purchase leads to the second, and the pack that is shown is the one that is bought', async () => {
  const game = await play({ player: 'finished' })
  const boxes = () => game.client.DATA.UserData.getItemAmount(ITEM.treasureBox)
  const before = boxes()
  await game.press('firstChargeNode', 'firstChargeBenefitPanel/get')
  // Asking for the bonus without a purchase gives nothing and shows the first pack instead.
  expect([game.text('charge/price'), boxes()]).toEqual(['$0.99', before])
  const promised = game.text('firstChargeBenefitPanel/rewards')

  // The first pack leaves the list behind the popup's back.
  game.push('PUSH_EXCHANGE', { exchange: [{ id: 13004 }] })
  await game.wait(0.2)
  await game.press('charge')
  // The tap buys nothing, neither the vanished pack nor the other. It brings the popup up to date,
  // and the player sees the new price before he pays.
  expect([game.isOpen('StoreSheet'), game.text('charge/price')]).toEqual([false, '$4.99'])
  game.onServer.tellOffers(game.player)
  await game.wait(0.2)
  // The full list is back, and this tap again only changes what is shown. The purchase below is
  // then the first pack, with the rewards promised at the beginning.
  await game.press('charge')

  await buy(game, 'charge')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(promised.split(' ')))
  await game.press('Claim')
  expect(game.isOpen('firstChargeBenefitPanel')).toBe(false)
  // The first "get" hands over the bonus; after its panel is closed, the second one leads to the
  // next pack.
  await game.press('firstChargeNode', 'firstChargeBenefitPanel/get', 'Claim', 'firstChargeBenefitPanel/get')
  await buy(game, 'charge')
  await game.press('Claim')
  const paid = [13003, 13004].map(id => game.onServer.timesPaid(game.player, id))
  // Each pack was paid once, the bonus came once, and with nothing left to sell the button goes.
  expect([paid, boxes() - before, shows(game, 'firstChargeNode')]).toEqual([[1, 1], 2, false])
})

test('the main screen follows the offers, the cards and the clock', async () => {
  const game = await play({ player: 'rich' })
  const { DATA, service } = game.client
  const offers = service('exchange')
  /** As the server writes times of sale: by the game's calendar, whatever the machine's time zone is. */
  const inSeconds = (seconds: number) =>
    new Date(1000 * (DATA.ServerTime + seconds)).toISOString().slice(0, 19).replace(/[T:]/g, '-')
  const buttons = () => ['limitedTimeNode', 'herogiftNode', 'monthlyCardNode'].map(name => shows(game, name))

  // A reply that a push has overtaken must not bring its older list back.
  game.server.faults.delay('GET_SERVER_EXCHANGE', 1)
  offers.requestDynamicExchangeByType(GiftType.FIRST)
  await game.wait(0.2)
  game.push('PUSH_TIME_CARDS', { timecards: [] })
  game.push('PUSH_EXCHANGE', {
    exchange: [{ id: 16001, endTime: inSeconds(5) }, { id: 12001, endTime: inSeconds(90_000) }, { id: 99 }],
  })
  await game.wait(2)
  expect(buttons()).toEqual([true, true, false])
  // 90,000 seconds are 25 hours; about two seconds later the clock shows 24:59:5 and one more
  // digit.
  expect(game.screenTexts()).toEqual(expect.arrayContaining([expect.stringMatching(/^24:59:5\d$/)]))
  expect([offers.getExchangeConfigById(8001)?.off, offers.getFirstChargeOffer()]).toEqual([2, null])

  // A card runs although its offer is not listed.
  const card = { cardId: 5000, endTime: DATA.ServerTime + 8, nextRewardTime: DATA.ServerTime + 2 }
  game.push('PUSH_TIME_CARDS', { timecards: [card] })
  await game.wait(1)
  // One second after the push, the reward is still a second away.
  expect(offers.isMonthlyCardHaveReward(5000)).toBe(false)
  await game.wait(4)
  // Five seconds after the push the card's reward is due, and the offer with 5 seconds to run has
  // ended. Another 5 seconds later the card, which had 8, is over as well.
  expect([buttons(), offers.isMonthlyCardHaveReward(5000)]).toEqual([[false, true, true], true])
  await game.wait(5)
  expect(buttons()).toEqual([false, true, false])
})

test('offers that open by themselves: at one level, and three special ones a day', async () => {
  const game = await play({ player: 'new' })
  const { DATA, service } = game.client
  // Nothing really opens; the calls are kept to be counted, and no panel stands in the way of the
  // next.
  const opened = vi.spyOn(service('ui'), 'OpenUI').mockImplementation(() => {})
  service('global').skipsWelcome = false
  const popupsAt = async (level: number) => {
    // Forgets the calls of the level before, so that each level is counted by itself.
    opened.mockClear()
    game.push('PUSH_EXP', { level, exp: 2600 })
    await game.wait(3)
    return opened.mock.calls.filter(([panel]) => panel === 'firstChargeBenefitPanel').length
  }
  expect(service('exchange').AutoPopupView()).toBe(false)
  // The elements are evaluated in order, so the player rises from 6 to 8 one level at a time.
  // Level 7 alone opens the popup.
  expect([await popupsAt(6), await popupsAt(7), await popupsAt(8)]).toEqual([0, 1, 0])

  game.push('PUSH_EXCHANGE', { exchange: [{ id: 8001 }] })
  await game.wait(0.2)
  const tries = () => [1, 2, 3, 4].map(() => service('exchange').AutoPopupView())
  expect(tries()).toEqual([true, true, true, false])
  // A stored day other than the present one starts the count of three anew.
  DATA.UserData.setLocalData('PopupGiftShowDay', 400)
  expect(tries()).toEqual([true, true, true, false])

  // The popup of a card leaves the count as it is, which then holds for the new day.
  DATA.UserData.setLocalData('PopupGiftShowDay', 400)
  game.push('PUSH_EXCHANGE', { exchange: [{ id: 8001 }, { id: CARD.weekly }] })
  await game.wait(0.2)
  expect(tries()).toEqual([true, false, false, false])
})

test('the collector’s next level is bought for money, also after a cancelled payment', async () => {
  const game = await play({ player: 'rich' })
  const { UserData } = game.client.DATA
  const level = UserData.CollectorSelfMultiple
  await tapMark(game, COLLECTOR, 'AutoCollectNode')
  // The cancelled sheet must leave the level panel open and usable, because the purchase below
  // taps the same button.
  await game.press('levelUp', 'AutoCollectLevelUp/pay', 'StoreSheet/cancel')
  await buy(game, 'AutoCollectLevelUp/pay')
  expect([UserData.CollectorSelfMultiple - level, game.isOpen('ACLevelUpShowPanel')]).toEqual([1, true])
})

test('the record button follows the recorder, in an edition that has one', async () => {
  const game = await play({ player: 'finished' })
  const { EVENT, FMessage, PlatformCommon, replaceService } = game.client
  expect(count(game, 'Film')).toBe(0)
  // Done after the first check, which saw no button. The event further down makes the main screen
  // look at the switch again.
  Object.defineProperty(PlatformCommon, 'enabledUseRecordShare', { value: true, configurable: true })
  replaceService('recorder', { InitRecordMgSuccess: true })
  EVENT.emit('MainUI_Update')
  await game.wait(1)
  new FMessage('MVC_Record_OnStart').send()
  // Set after the start message, which is therefore not in the list below. The messages still go
  // out, so the button reacts to them.
  const sent = vi.spyOn(FMessage.prototype, 'send')
  await game.press('Film')
  expect(count(game, 'Filming')).toBe(1)
  new FMessage('MVC_Record_OnStop', true).send()
  await game.wait(1)
  await game.press('Share')
  // send() is called on the message itself, so the contexts of the spy are the messages. The stop
  // in the middle of the list is the test's own; the other two come from the taps on "Film" and
  // "Share".
  const heard = sent.mock.contexts.map(message => (message as { key: string }).key)
  expect(heard.filter(key => key.startsWith('MVC_Record'))).toEqual([
    'MVC_Record_Stop',
    'MVC_Record_OnStop',
    'MVC_Record_Share',
  ])
  expect(count(game, 'Filming')).toBe(0)
})
