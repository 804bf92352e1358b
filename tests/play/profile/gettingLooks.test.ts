// The ways from a page of looks to the feature that sells or awards a look, and back.
import { expect, test } from 'vitest'
import { LOOK_ITEM } from '#/content/tables/looks/offers'
import { type Game, play } from '#/tests/play'
import { FACINGS } from '@/features/world/armies/facing'
import { closeReward } from '../cards/paying'
import { buy } from '../offers/buying'
import { enterWorld, search, sendArmy } from '../world/travelling'
import { scrollDown, unpack } from './dressing'

/**
 * Ids of castle looks, which also name their nodes under `skinNode`.
 */
const [LIGHTHOUSE, CAROUSEL] = [1710500, 1710501]

/** Whether the leader of a column in this look is on the screen. */
function showsColumn({ client: { engine, screen } }: Game, look: string): boolean {
  // A column may head any way, so the leader's picture for each facing counts. The comparison is
  // by picture object, not by name.
  const leaders = FACINGS.map(facing => engine.picture(`world/march/${look}/leader_${facing}`))
  return screen
    .visible()
    .some(node => leaders.includes(node.getComponent(engine.Sprite)?.spriteFrame as never))
}

/**
 * The reward covers the page after a purchase and has to be closed before the test goes on.
 */
async function pay(game: Game, button: string) {
  await buy(game, button)
  await closeReward(game)
}

test('the monthly card lends the lighthouse for as long as it runs', async () => {
  const game = await play({ player: 'finished' })
  await game.press('AuthorBtn', `skinNode/${LIGHTHOUSE}`)
  game.tap('skinNode/buy')
  await game.wait(0.3)
  expect(game.screenTexts()).toContain('This offer is not on sale now')

  game.client.service('ui').CloseAllUI()
  await game.wait(1)
  // The same button that was just refused leads to the card once the player has been in the world.
  await enterWorld(game)
  await game.press('AuthorBtn', `skinNode/${LIGHTHOUSE}`, 'skinNode/buy')
  await pay(game, 'MonthlyCardPanel/buyBtn')
  game.client.service('ui').CloseUI('monthlyAdvanceCardPanel')
  await game.wait(1)
  await game.press(`skinNode/${LIGHTHOUSE}`, 'skinNode/use')
  // The card runs for 30 days, and a few seconds of them have passed, hence 29 whole days. After
  // 28 days the look must still be on; 2 more pass the end and bring back 0, no look.
  expect(game.text('leftTime')).toMatch(/^29d/)

  await game.comeBackAfter(28)
  expect(game.client.DATA.UserData.UsingCastleFace).toBe(LIGHTHOUSE)
  await game.comeBackAfter(2)
  expect(game.client.DATA.UserData.UsingCastleFace).toBe(0)
})

test('a pack of patches makes a march skin, and another player sees it on the map', async () => {
  const anna = await play({ player: 'finished' })
  await anna.press('AuthorBtn', `skinNode/${CAROUSEL}`, 'skinNode/buy')
  await pay(anna, 'SkinGiftPanel/buy')
  // The pack brings patches, not the look. `get` makes the skin from them, and it is then selected
  // again to be put on.
  await anna.press('marches', 'armyLineSkinNode/1', 'armyLineSkinNode/get')
  await anna.press('armyLineSkinNode/1', 'armyLineSkinNode/use')
  anna.client.service('ui').CloseAllUI()
  await anna.wait(1)

  // Ben joins after the skin was put on, so his client has to learn of it from the server.
  const ben = await anna.join({ player: 'rich', account: 'ben' })
  await enterWorld(anna)
  await enterWorld(ben)
  await search(anna, 'monsters')
  await anna.press('attack')
  await sendArmy(anna)
  for (const game of [anna, ben]) {
    // Both screens are moved to Anna's city, where her column sets out, since `showsColumn` sees
    // no further than the screen.
    game.client.service('worldMap').showTile(anna.client.DATA.UserData.WorldCoord)
    await game.wait(0.5)
    expect([showsColumn(game, 'parade'), showsColumn(game, 'kites')]).toEqual([true, false])
  }
})

test('frames come from the gift shop and for gold, each once; a castle leads to its event', async () => {
  const game = await play({ player: 'rich' })
  const { DATA, service } = game.client
  await game.press('AuthorBtn', 'frames', 'headFrameNode/2', 'headFrameNode/buy', 'ItemNumSelectPanel/buy')
  await closeReward(game)
  const gold = DATA.UserData.Resource.Gold
  // The frame lies in the bag as an item and isn't worn yet. A second purchase must be stopped in
  // that state too, with the gold as it was after the first.
  await game.press('headFrameNode/buy', 'ItemNumSelectPanel/buy')
  expect(game.screenTexts()).toContain('It’s in your bag already. Use it there.')
  expect(DATA.UserData.Resource.Gold).toBe(gold)
  await unpack(game, LOOK_ITEM.headFrame(2))
  expect(DATA.UserData.UsingHeadFrame).toBe(2)

  await game.press('AuthorBtn', 'frames')
  await scrollDown(game, 'headFrameNode')
  await game.press('headFrameNode/4', 'headFrameNode/buy')
  game.drag('PREFERENTIAL_GIFT/allianceGift', 0, 250)
  await game.wait(1.5)
  await pay(game, '$19.99')
  service('ui').CloseUI('GiftShopPanel')
  await game.wait(1)
  // Frame 4 has been paid for but not unpacked, and already its offer is closed.
  game.tap('headFrameNode/buy')
  await game.wait(0.3)
  expect(game.screenTexts()).toContain('This offer is not on sale now')
  await unpack(game, LOOK_ITEM.headFrame(4))
  expect(DATA.UserData.UsingHeadFrame).toBe(4)

  const ben = await game.join({ player: 'finished', account: 'ben' })
  await ben.press('AuthorBtn')
  await scrollDown(ben)
  // This castle isn't sold: its button opens the event that awards it.
  await ben.press('skinNode/1710502', 'skinNode/get')
  expect(ben.isOpen('ActivityPanel')).toBe(true)
})
