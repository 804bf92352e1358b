/*
 * Asks for the gold packs while the gift shop is in different states, and checks that the packs
 * come to the top and that closing them leads back to where the player was. One game runs through
 * all the steps, so each must leave the layer of panels as the next expects it.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { GiftShopTabType } from '@/core/const/offers'

const shopOf = (game: Game) => game.client.service('ui').getUIByUIData('GiftShopPanel')
const hasPacks = (game: Game) => game.screenTexts().includes('6480 gold')

test('who is short of gold sees the packs wherever the gift shop was, and then is back where he was', async () => {
  const game = await play({ player: 'rich' })
  const [ui, offers] = [game.client.service('ui'), game.client.service('exchange')]
  const showItems = () => offers.tryShow({ tabType: GiftShopTabType.ITEM_SHOP })
  const browse = async () => {
    showItems()
    await game.wait(1)
    expect(hasPacks(game)).toBe(false)
  }
  const steps: [where: string, prepare: () => unknown, back?: 'BagPanel'][] = [
    ['still loading', showItems],
    ['closed', () => {}],
    ['on another tab', browse],
    ['closing', () => browse().then(() => ui.CloseUI('GiftShopPanel'))],
    [
      'beneath a panel',
      () =>
        browse()
          .then(() => ui.OpenUI('BagPanel'))
          .then(() => game.wait(1)),
      'BagPanel',
    ],
  ]
  for (const [where, prepare, back] of steps) {
    await prepare()
    offers.openBasePayView()
    await game.wait(1)
    expect([ui.topPanel?.node === shopOf(game), hasPacks(game)], where).toEqual([true, true])
    await game.press('GiftShopPanel/close')
    // Comparing the whole list of children also catches a second shop left underneath.
    expect(ui.popLayer.children, where).toEqual(back ? [ui.getUIByUIData(back)] : [])
  }
})
