/*
 * Plays through offers whose price or content changes after the player has seen them, and checks
 * that he pays or uses what the screen last named. A test notes what is shown, lets a new level,
 * donations, a second phone or a late answer change it, and then compares the drop in coins, gold
 * or items with the text. The second phone is played by calling the server's answer functions
 * directly while the client's line is lost, so the price has to be read again after the wait that
 * follows. The tests start their own games and share no state.
 */
import { expect, test } from 'vitest'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import building from '#/content/tables/island/building'
import shop from '#/content/tables/shop/shop'
import { type Game, play } from '#/tests/play'
import { OrderQueueType } from '@/core/const/orderQueues'
import { GameTools } from '@/core/tools'
import { GoodType } from '@/core/tools/rules/goods'
import { RequestId, type RequestName } from '@/net/ids'
import { held, hold, openAt } from './bag/holding'
import { goldOf, tapMark } from './economy/buildings'
import { openShop } from './offers/buying'

const STORE = 2700
/**
 * Compares the group from the building table instead of one id, so any building of that group will
 * do.
 */
const isStore = ({ buildingId }: { buildingId: number }) => building.row(buildingId).group === STORE
const coinsOf = ({ client }: Game) => client.DATA.UserData.Resource.Coin

test('a pack of experience costs what stands on its button, also after a new level', async () => {
  const game = await play({ player: 'rich' })
  const { service } = game.client
  const shopConfig = shop.rows.find(({ type }) => type === GoodType.Experience)!
  service('ui').OpenUI('ItemNumSelectPanel', {
    isShopBuy: true,
    shopConfig,
    minCounts: 1,
    maxCounts: 9,
    defaultCounts: 1,
  })
  await game.wait(1)
  const before = game.text('ItemNumSelectPanel/buy/price')
  // Enough experience to move the price while the panel stays open. The check below that the text
  // has changed keeps the test honest: with an unchanged price the last line would prove nothing.
  game.onServer.gainExperience(game.player, 10 ** 12)
  await game.wait(1)
  const shown = game.text('ItemNumSelectPanel/buy/price')
  expect(shown).not.toBe(before)
  const coins = coinsOf(game)
  await game.press('ItemNumSelectPanel/buy')
  // The button holds formatted text, so the coins spent go through the same formatter. The
  // comparison is as exact as that text, not to the single coin.
  expect(GameTools.GetLargeNumberShow(coins - coinsOf(game))).toBe(shown)
})

test('who has donated gold today sees the next price after a start, wherever he opens the science', async () => {
  const game = await play({ player: 'rich' })
  const scienceId = [...game.onServer.allianceSciencesOf(game.onServer.ownAlliance(game.player)).keys()][0]!
  // Looks up the client at each call instead of keeping its data, so it can be used again after
  // the reload.
  const price = () => game.client.DATA.UserData.Alliance.scienceData.getCostDiamond()
  const first = price()
  for (let i = 0; i < 3; i++) {
    game.client.NET.send(RequestId.ALLIANCE_DOANTE_SCIENCE, { scienceId, type: 2 }, () => {})
    // Lets the answer arrive before the next donation goes out.
    await game.wait(1)
  }
  const next = price()
  expect(next).toBeGreaterThan(first)
  await game.reload()
  await game.wait(1)
  // No panel has been opened since the reload, so the price has to be right from the data that
  // came with the start.
  expect(price()).toBe(next)
})

test('a hero reads the manuals that were listed, not those that came under the question', async () => {
  const game = await play({ player: 'finished' })
  const manual = SIZES.heroExperience
  await hold(game, manual, 3)
  await openAt(game, manual)
  await game.press('goto')
  await game.wait(1)
  await game.press('levelUp')
  expect(game.text('UseItemListPopup')).toContain('x3')
  // Changes the bag while the question still lists three manuals.
  await hold(game, manual, 60)
  await game.press('UseItemListPopup/button')
  // 60 in the bag less the 3 that were listed. Reading whatever is there at the tap would leave
  // none.
  expect(held(game, manual)).toBe(57)
})

test('a slot that was bought on another phone leaves the next one’s price in the open panel', async () => {
  const game = await play({ player: 'rich' })
  const { player, server } = game
  await hold(game, ITEM.warehouseSlot, 100)
  await tapMark(game, STORE, 'BtnWareHorse')
  await game.press('WareHousePanel/forSale')
  // Takes the digits at the end of the text. Without any it gives NaN, which fails the comparisons
  // below instead of passing as a price.
  const price = () => Number(/(\d+)$/.exec(game.text('WareHouseLearnPanel/price'))?.[1])
  const first = price()
  game.loseLine()
  const params = { buildId: Number([...game.island.buildings.values()].find(isStore)!.id) }
  // One purchase need not raise the price: in the next test the first two slots cost one item
  // each.
  for (let i = 0; i < 4; i++)
    server.answers.get('ADD_WAREHOUSE_LATTICE')!({ player, server, params, push: player.push })
  // Nothing here restores the line, so the client has to connect again by itself within this time.
  await game.wait(15)
  expect(price()).toBeGreaterThan(first)
  // Counted after the other phone's purchases, so that they don't enter the difference.
  const before = held(game, ITEM.warehouseSlot)
  const shown = price()
  await game.press('WareHouseLearnPanel/buy')
  expect(before - held(game, ITEM.warehouseSlot)).toBe(shown)
})

test('a panel that is opened anew before the answer shows the next price once it comes', async () => {
  const game = await play({ player: 'rich' })
  const { faults } = game.server
  const ui = game.client.service('ui')
  await game.press('AuthorBtn', 'changeGender', 'mal')
  faults.delay('CHANGE_USER_GENDER', 1.5)
  // A tap that isn't awaited: the panel has to be closed while the answer, 1.5 seconds away, is
  // still out.
  game.tap('ChangeGenderPanel/sure')
  ui.CloseUI('ChangeGenderPanel')
  await game.wait(0.3)
  await game.press('changeGender')
  // The answer isn't here yet, so the reopened panel still shows the old offer. A second later it
  // has to have changed without being opened again.
  expect(game.text('ChangeGenderPanel')).toContain('free')
  await game.wait(1)
  expect(game.text('ChangeGenderPanel')).toContain('100')
  const gold = goldOf(game)
  await game.press('femal', 'ChangeGenderPanel/sure')
  expect(gold - goldOf(game)).toBe(100)

  const slots = () => held(game, ITEM.warehouseSlot)
  await hold(game, ITEM.warehouseSlot, 100)
  ui.CloseAllUI()
  await tapMark(game, STORE, 'BtnWareHorse')
  // The first two slots cost one item each.
  await game.press('WareHousePanel/forSale', 'WareHouseLearnPanel/buy', 'WareHousePanel/forSale')
  faults.delay('ADD_WAREHOUSE_LATTICE', 1.5)
  game.tap('WareHouseLearnPanel/buy')
  ui.CloseUI('WareHouseLearnPanel')
  await game.press('WareHousePanel/forSale')
  // The space in the pattern keeps a price such as 11 from passing as 1.
  expect(game.text('WareHouseLearnPanel/price')).toMatch(/ 1$/)
  await game.wait(1)
  // Of 100 items two slots have taken one each, which leaves 98. The third costs 2, as the panel
  // now says, and leaves 96.
  expect([slots(), game.text('WareHouseLearnPanel/price')]).toEqual([98, expect.stringMatching(/ 2$/)])
  await game.press('WareHouseLearnPanel/buy')
  expect(slots()).toBe(96)
})

/**
 * A purchase that can be made on two phones: one asks the question, the other raises the price
 * behind it. Each object after the request's name is sent as an order of its own.
 */
interface Sale {
  /** Opens the question. */
  ask(game: Game): Promise<void>
  /** What the other phone buys, once or more often. */
  other: [name: RequestName, ...params: object[]]
}

const sales: Record<string, Sale> = {
  'a bed in the hospital': {
    async ask(game) {
      game.client.service('ui').OpenUI('HostipalLearnPanel')
      await game.wait(1)
      await game.press('buyForGold')
    },
    other: ['ORDER_QUEUE_ADD', { type: OrderQueueType.Hospital, useGold: 1 }],
  },
  'other goods in the limited shop': {
    // The free refreshes have to be used up before the paid one can be tapped.
    async ask(game) {
      await openShop(game, 'LIMITED_SHOP')
      await game.press('freeRefresh', 'freeRefresh', 'freeRefresh', 'paidRefresh')
    },
    other: ['LimitedShopRefresh', { isPay: 1 }],
  },
  'another province, which was free': {
    ask: game =>
      game.press(
        'AuthorBtn',
        'changeCity',
        'WorldUIChooseArea/province',
        'Honeydale',
        'WorldUIChooseArea/go',
      ),
    other: ['CHANGE_PROVINCE', { province: 2 }, { province: 1 }],
  },
}

test.each(Object.entries(sales))(
  'a price that has risen on another phone is asked for anew before it is paid: %s',
  async (_, { ask, other: [name, ...orders] }) => {
    const game = await play({ player: 'rich' })
    const { player, server } = game
    // A question without a number counts as 0, so a free offer can be compared with the price that
    // replaces it.
    const shown = () => Number(/\d+/.exec(game.text('ConfirmPanel'))?.[0] ?? 0)
    await ask(game)
    const first = shown()
    game.loseLine()
    for (const params of orders)
      server.answers.get(name)!({ player, server, params: params as never, push: player.push })
    await game.wait(15)
    // Noted after the other phone has paid, so the difference holds just what is paid here.
    const gold = goldOf(game)
    await game.press('button_yes')
    // The first yes agreed to an outdated price: it takes no gold and brings the question back
    // with a higher one. The second yes pays exactly that.
    expect([goldOf(game), shown() > first]).toEqual([gold, true])
    const second = shown()
    await game.press('button_yes')
    expect(gold - goldOf(game)).toBe(second)
  },
)
