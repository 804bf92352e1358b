/*
 * Checks that a player who taps again because nothing seems to happen doesn't pay twice, and that
 * one who does different things on a slow line isn't held up. The purchases are tables of taps,
 * with a way to count their effect and the change that one purchase makes. The tests prepare a
 * deal, note the count, make the answer late or lose the line, tap again, and compare the count
 * once the answers are in. The notice that the last order is on its way is the visible sign that a
 * repeat was held back.
 */
import { expect, test } from 'vitest'
import { ITEM, researchItem } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { held, hold } from './bag/holding'
import { openShop } from './offers/buying'

const ON_ITS_WAY = 'One moment, the last one is on its way …'
/** Seconds after which a lost line is back, and all that waited has been answered. */
const LATER = 30
/** Seconds until an answer on a slow line, and on one where it isn't late yet. */
const [SLOW, YOUNG] = [2.5, 0.9]

/**
 * One purchase as a list of taps. The change is that of a single purchase, so a second one that
 * slips through shows as a wrong difference.
 */
interface Deal {
  /** Before the first tap that counts. */
  prepare(game: Game): Promise<unknown>
  /**
   * The last one sends the order. Those before it just lead there, and one test cuts the list at
   * this point.
   */
  taps: string[]
  /** What he taps to get it again, since nothing seems to happen. */
  again: string[]
  count(game: Game): number
  change: number
}

const gold = ({ client }: Game) => client.DATA.UserData.Resource.Gold

/** A question or a panel asks whether he agrees to the price. */
const deals: Record<string, Deal> = {
  'tickets for ten draws': {
    // Three tickets are in the bag, so seven are missing for ten draws; 210 gold makes 30 for each
    // of them.
    prepare: async game => {
      await hold(game, ITEM.recruit, 3)
      await game.press('HeroBtn', 'recruit')
    },
    taps: ['normal/ten', 'button_yes'],
    again: ['normal/ten'],
    count: gold,
    change: -210,
  },
  'a good of a shop': {
    prepare: game => openShop(game, 'VIP_SHOP'),
    taps: ['good1001', 'ItemNumSelectPanel/buy'],
    // The good has just come back under his finger, and takes no tap yet.
    again: ['good1001', 'good1001'],
    count: gold,
    change: -48,
  },
  'a shield': {
    prepare: game => game.press('AuthorBtn', 'card/buffs'),
    taps: ['shield/open', 'UseItemCommonPanel/button'],
    again: ['shield/open'],
    // Counts the shields themselves: using one takes it out of the bag and costs nothing else that
    // is measured here.
    count: game => held(game, ITEM.peaceShield),
    change: -1,
  },
}

/** Nothing asks him, so he may order quickly. */
const orders: Record<string, Deal> = {
  'a house': {
    // The first tap on the card takes the house in hand and the second one puts it down, which is
    // why the order and its repeat need two taps each.
    prepare: game => game.press('BtnBuild'),
    taps: ['1700', '1700'],
    again: ['1700', '1700'],
    count: ({ client }) => client.DATA.UserData.Buildings.length,
    change: 1,
  },
}

test.each(Object.entries({ ...deals, ...orders }))(
  'who tries to get %s again while the line is lost is told that the first is on its way',
  async (_, deal) => {
    const game = await play({ player: 'rich' })
    await deal.prepare(game)
    const before = deal.count(game)
    // Cut after the preparation, which still needs the server.
    game.online = false
    await game.press(...deal.taps)
    // He begins just before the answer is late, and once more when it is.
    for (const taps of [deal.again, deal.again.slice(-1)]) {
      await game.press(...taps)
      expect(game.screenTexts()).toContain(ON_ITS_WAY)
      await game.wait(4)
      // The notice has to be gone before the second round, or that round would find the old one
      // and prove nothing.
      expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
    }
    game.online = true
    await game.wait(LATER)
    // However often he tapped, the order counts once after the line is back.
    expect(deal.count(game) - before).toBe(deal.change)
  },
)

test.each(Object.entries(deals))(
  'who has agreed to %s is asked for it again only after the answer',
  async (_, deal) => {
    const game = await play({ player: 'rich' })
    await deal.prepare(game)
    const before = deal.count(game)
    await game.press(...deal.taps.slice(0, -1))
    // Set just before the last tap, so the taps that lead to the order still run at normal speed.
    game.server.faults.onRequest = name => game.server.faults.slow(name, YOUNG)
    game.tap(deal.taps.at(-1)!)
    await game.wait(0.1)
    for (const tap of deal.again) {
      // Two taps fall about 0.1 and 0.7 seconds after the order, both before its answer at 0.9.
      game.tap(tap)
      await game.wait(0.6)
    }
    expect(game.screenTexts()).toContain(ON_ITS_WAY)
    await game.wait(LATER)
    expect(deal.count(game) - before).toBe(deal.change)
  },
)

test('what he has bought isn’t missing any more, although he had asked for it again by then', async () => {
  const game = await play({ player: 'rich' })
  const wish = { itemid: researchItem(310_000), needNum: 5 }
  const open = () => game.client.service('ui').OpenUI('GetItemPanel', wish)
  open()
  await game.wait(1)
  game.server.faults.slow('GoldBuyItem', YOUNG)
  game.tap('Buy')
  await game.wait(0.1)
  // Opens the same wish while the purchase is still on its way, so the panel has been filled from
  // the old stock.
  open()
  await game.wait(2)
  game.client.service('ui').CloseUI('CommonRewardPanel')
  await game.wait(1)
  // The panel stays open, but with the goods there it has nothing left to sell.
  expect([game.isOpen('GetItemPanel'), game.sees('Buy')]).toEqual([true, false])
})

test('who has put off to connect again, and taps once more, is asked again', async () => {
  const game = await play({ player: 'rich' })
  const before = game.client.DATA.UserData.Buildings.length
  await game.press('BtnBuild')
  game.online = false
  await game.press('1700', '1700')
  // Has no limit of its own; if the question doesn't come, the test runs into its timeout.
  while (!game.sees('ConfirmPanel/close')) await game.wait(1)
  await game.press('ConfirmPanel/close')
  game.online = true
  await game.wait(LATER)
  // One tap on the card is enough to be asked again. The house still has to be there just once,
  // whichever order brought it.
  await game.press('1700', 'button_yes')
  await game.wait(LATER)
  expect(game.client.DATA.UserData.Buildings.length - before).toBe(1)
  expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
})

test.each<[string, (game: Game) => Promise<unknown>]>([
  [
    'harvests and then builds',
    async game => {
      const house = game.client.service('ui').HomeMap!.getBuildingItemByBuildingGroup(1700)!
      house.DelayGetProduct()
      // Much shorter than the slow answer, so the harvest is still unanswered when he builds.
      await game.wait(0.5)
      await game.press('BtnBuild', '1700')
    },
  ],
  [
    'opens his alliance’s shop and buys',
    async game => {
      await game.press('allianceBtn')
      // Waits out the slow answers, since the next tap needs what they bring.
      await game.wait(SLOW)
      await game.press('AllianceMainPanel/1/itemRight')
      await game.wait(SLOW + 0.5)
      await game.press('Treasure box', 'buy')
    },
  ],
  [
    'wants no questions and buys one thing after the other',
    async game => {
      await openShop(game, 'LIMITED_SHOP')
      // Without the question a click on a good orders it at once. The second good follows 0.8
      // seconds later, long before the first answer.
      game.client.DATA.UserData.silence('BuyConfirm')
      const shop = game.client.service('ui').getUIByUIData('GiftShopPanel')!
      for (const good of shop.getComponentsInChildren<any>('LimitedShopCellComponent').slice(0, 2)) {
        good.onItemClick()
        await game.wait(0.8)
      }
    },
  ],
])('on a slow line nobody who %s is told to wait', async (_, deed) => {
  const game = await play({ player: 'rich' })
  game.server.faults.onRequest = name => game.server.faults.slow(name, SLOW)
  await deed(game)
  expect(game.screenTexts()).not.toContain(ON_ITS_WAY)
})
