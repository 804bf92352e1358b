/*
 * Buys from the alliance's shop with honour, and checks the limit per item, the red mark and the
 * balance. The purchase with a lost answer comes after a refused one, so both the goods and the
 * honour must show a single payment.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { held } from '../bag/holding'
import { visit } from './visit'

test('honour buys goods up to their limit, once on a lost line, and seeing the shop clears its mark', async () => {
  const game = await play({ player: 'rich' })
  const { Alliance, Resource } = game.client.DATA.UserData
  const boxes = held(game, ITEM.treasureBox)
  await game.press('allianceBtn')
  expect(Alliance.shopData.isShowRedPoint()).toBe(true)
  await visit(game, 'Shop')
  expect(Alliance.shopData.isShowRedPoint()).toBe(false)
  await game.press('good/thing')
  expect(game.isOpen('ItemNumSelectPanel')).toBe(false)
  await game.press('Alliance moving ticket')
  expect(game.screenTexts()).toContain('Not enough honour')

  game.server.faults.refuse('ALLIANCE_BUYSHOP', '100397')
  await game.press('Treasure box', 'buy')
  // The refused purchase hasn't used up any of the limit.
  expect(game.screenTexts()).toContain('Left: 2')

  game.server.faults.loseAnswer('ALLIANCE_BUYSHOP')
  await game.press('Treasure box', 'plus', 'plus', 'buy', 'Treasure box')
  expect(game.isOpen('ItemNumSelectPanel')).toBe(false)
  await game.wait(20)
  // The amount starts at 1, and two taps on plus would make 3, but only 2 are left. So two boxes
  // arrive, paid for once.
  expect([held(game, ITEM.treasureBox) - boxes, Resource.Honor, game.text('honour/amount')]).toEqual([
    2,
    180,
    '180',
  ])
  game.client.service('ui').CloseUI('CommonRewardPanel')
  await game.wait(0.5)
  await game.press('Treasure box')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Sold out', 'Sold out for today']))
})
