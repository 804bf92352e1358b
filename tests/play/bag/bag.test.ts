/*
 * Plays through the bag in a running game: using, combining, splitting, discarding and placing
 * what it holds. The usual path is to set a stock on the server with hold, open the bag at an item
 * with openAt, press buttons by name, and compare the texts on screen with held. Since held reads
 * the server's stock, a wrong spend shows even where the client's own count looks right. Steps
 * within a test build on each other's stocks, so moving one changes the numbers expected after it.
 */
import { expect, test } from 'vitest'
import { equipment, ITEM, SIZES, skillBook, skillFragment } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { enterWorld } from '../world/travelling'
import { held, hold, openAt } from './holding'

const COIN_PACK = 500

test('the player opens his bag, uses packs, and sees what is new', async () => {
  const game = await play({ player: 'finished' })
  // Resource is taken once and read again after each use, so the test relies on the client
  // updating this same object in place.
  const { Resource } = game.client.DATA.UserData
  await game.press('bagNode')
  expect(game.text('BagPanel')).not.toContain('New')

  // Something for another tab marks that tab at the next selection, until the tab has been seen.
  await hold(game, equipment(5, 1), 1)
  await game.press('BagItem/PropItem')
  expect(game.text('BagPanel')).toContain('New')
  await game.press('Parts', 'Items')
  expect(game.text('BagPanel')).not.toContain('New')

  await openAt(game, SIZES.coins)
  // Both are noted before anything is used: the name to tell later that the selection has moved
  // on, the coins as the base for both sums.
  const [name, coins] = [game.text('itemName'), Resource.Coin]
  // The count starts at 1, so plus, plus, minus makes 2: of ten packs 8 are left, and 2 * 500 =
  // 1000 coins come in.
  await game.press('plus', 'plus', 'minus', 'use')
  expect([held(game, SIZES.coins), Resource.Coin]).toEqual([8, coins + 2 * COIN_PACK])

  // More than he has means all; the next entry then takes the place.
  game.type('count/number', '500')
  await game.press('use')
  expect([held(game, SIZES.coins), Resource.Coin]).toEqual([0, coins + 10 * COIN_PACK])
  // Two things are excluded at once: that the used-up pack is still selected, and that nothing is.
  expect([name, '']).not.toContain(game.text('itemName'))
})

test('the bag’s button says "New" for every new item, also a used-up one, and for boxes that hold something', async () => {
  const game = await play({ player: 'finished' })
  const { DATA, EVENT } = game.client
  // The event comes first so that the button is brought up to date before its text is read. The
  // change to Amount further down is a plain assignment and would otherwise go unnoticed.
  const marks = () => {
    EVENT.emit('Item_Update')
    return game.text('bagNode').includes('New')
  }
  const seen = [marks()]
  DATA.UserData.UpdateItem({ itemId: equipment(5, 2), amount: 0 }, true)
  seen.push(marks())
  // The same update without the flag takes the mark off again, so the third reading rests on the
  // box alone. The last reading, false once the box is empty, confirms that the item no longer
  // counts.
  DATA.UserData.UpdateItem({ itemId: equipment(5, 2), amount: 0 })
  DATA.UserData.UpdataSingleBuildBox({ buildId: 1001, buildNum: 1 })
  seen.push(marks())
  DATA.UserData.BuildBoxs.at(-1)!.Amount = 0
  seen.push(marks())
  expect(seen).toEqual([false, true, true, false])
})

test('what a gift held is shown although the bag has closed before the answer', async () => {
  const game = await play({ player: 'finished' })
  await openAt(game, ITEM.enhancementBox)
  game.server.faults.delay('ITEM_USE', 2)
  // The order matters: the request is under way, delayed by 2, when all panels close, and the wait
  // of 3 outlasts the delay. The reward panel must therefore open without the bag.
  await game.press('use')
  game.client.service('ui').CloseAllUI()
  await game.wait(3)
  expect(game.isOpen('CommonRewardPanel')).toBe(true)
})

test('a refusal and a lost answer each leave the button usable, and nothing is spent twice', async () => {
  const game = await play({ player: 'finished' })
  await openAt(game, ITEM.enhancementBox)
  game.server.faults.refuse('ITEM_USE', '102410')
  await game.press('use')
  expect(game.screenTexts()).toContain('Not enough')
  expect(game.screenTexts()).not.toContain('Done!')

  game.server.faults.loseAnswer('ITEM_USE')
  // The second press comes while the first use is still without an answer. The long wait leaves
  // room for the client to recover before the stock is compared.
  await game.press('use', 'use')
  await game.wait(20)
  expect(held(game, ITEM.enhancementBox)).toBe(1)
  expect(game.isOpen('CommonRewardPanel')).toBe(true)
})

test('parts, books and decorations are combined, split, placed and discarded', async () => {
  const game = await play({ player: 'finished' })
  const decorations = () => [4161, 4162, 4163].map(id => game.onServer.stockOf(game.player, 'buildings', id))
  // With these two gone, the tab holds just the parts that are combined next. The two discards
  // below can then empty it.
  for (const id of [equipment(4, 2), equipment(6, 1)]) await hold(game, id, 0)
  await game.press('bagNode', 'Parts', 'compose')
  expect([held(game, equipment(3, 1)), held(game, equipment(3, 2))]).toEqual([1, 1])

  await game.press('discard', 'delete', 'button_yes')
  // After the last of the list nothing is selected, and a text says so from the next look at the tab.
  const EMPTY = 'Nothing in this pocket yet'
  await game.press('BagItem/PropItem', 'discard', 'delete', 'button_yes')
  expect([game.text('itemName'), game.screenTexts().includes(EMPTY)]).toEqual(['', false])
  await game.press('Items', 'Parts')
  expect(game.screenTexts()).toContain(EMPTY)
  game.client.service('ui').CloseUI('BagPanel')
  // No tab is pressed after reopening, so this also shows that the bag comes up on the empty
  // pocket.
  await game.press('bagNode')
  expect(game.screenTexts()).toContain(EMPTY)

  // The amounts 92 and 94 double as labels, because the entries are pressed by the number they
  // show. Ten fragments make a book: 92 gives 9 and leaves 2. Three books make one of the next
  // level: 94 gives 31 and leaves 1.
  await hold(game, skillFragment(2), 92)
  await hold(game, skillBook(1, 1), 94)
  await game.press('Heroes', '92', 'compose', '94', 'compose')
  expect([skillFragment(2), skillBook(2, 1)].map(id => held(game, id))).toEqual([2, 9])
  expect([skillBook(1, 1), skillBook(1, 2)].map(id => held(game, id))).toEqual([1, 31])

  // The last of the list is used up, so the first is selected.
  await hold(game, skillFragment(2), 10)
  await game.press('10', 'compose')
  expect([held(game, skillFragment(2)), game.text('itemName')]).toEqual([0, 'Shard: Dottie'])

  await game.press('Buildings', 'BagItem/PropItem', 'compose', 'compose')
  expect(game.screenTexts()).toContain('You need 3 of the same to combine')
  // A split gives what was merged: two from the island, three from the bag.
  await game.press('resolve')
  expect(decorations()).toEqual([2, 0, 1])
  // One decoration of the third level becomes three of the second, and the first level stays at 2.
  await game.press('Lv.3', 'resolve')
  expect(decorations()).toEqual([2, 3, 0])

  await game.press('Units', 'use')
  expect(game.onServer.stockOf(game.player, 'units', 10005)).toBe(1)
})

test('items that replace something running ask first, and others lead to their place', async () => {
  const game = await play({ player: 'rich' })
  const ui = game.client.service('ui')
  for (const itemId of [ITEM.powerTonic, ITEM.peaceShield]) {
    const before = held(game, itemId)
    await openAt(game, itemId)
    // The first use goes through at once, and the second one stops at a question because the first
    // is still running. So the stock is down by one here, and by two after the yes.
    await game.press('use', 'use')
    expect(held(game, itemId)).toBe(before - 1)
    await game.press('button_yes')
    expect(held(game, itemId)).toBe(before - 2)
  }

  await openAt(game, ITEM.lineChooser)
  await game.press('use', 'card1', 'OK')
  // The texts are joined because toContain on an array wants a whole element, while on a string a
  // part is enough.
  expect(game.screenTexts().join()).toContain('In your bag now')

  await openAt(game, ITEM.houseKit)
  await game.press('use')
  expect(game.isOpen('BagPanel')).toBe(false)
  // The house isn't built yet: the home map holds it as the item being added, to be placed by the
  // player.
  expect(ui.HomeMap).toMatchObject({ AddingItem: { BuildingId: 1703 } })

  await game.press('bagNode', 'Parts', 'goto')
  expect([game.isOpen('BagPanel'), game.isOpen('SciencePanel')]).toEqual([false, true])
})

test('on the world map the bag leads to the hospital, and says what can stand only on the island', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  await openAt(game, ITEM.houseKit)
  await game.press('use')
  expect(game.screenTexts()).toContain('You can place this only on your island')
  expect(game.isOpen('BagPanel')).toBe(false)
  await openAt(game, SIZES.healingSpeedup)
  await game.press('use')
  await game.wait(1)
  // The empty error list matters as much as the open panel, since the hospital is opened here away
  // from the island.
  expect([game.isOpen('HospitalPanel'), game.errors]).toEqual([true, []])
})
