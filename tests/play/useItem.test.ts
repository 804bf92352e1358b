/*
 * Taps through the `UseItemCommonPanel` and records which of its two callbacks is called, and with
 * which choice. `chooser` opens it with a compass that the player lacks and a training speed-up
 * that he has, so a test can switch between paying and using.
 */
import { expect, test, vi } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'

const [MOVE, SPEED_UP] = [ITEM.cityMove, 510_001]

async function chooser(gold: number) {
  const game = await play()
  const { UserData } = game.client.DATA
  UserData.UpdateItem({ itemId: MOVE, amount: 0 })
  UserData.Resource.Gold = gold
  const log: unknown[] = []
  // `note('use')` and `note('pay')` become the two callbacks, so each entry of `log` holds the way
  // and the choice.
  const note = (way: string) => (choice: object) => log.push([way, choice])
  game.client.service('ui').OpenUI('UseItemCommonPanel', [MOVE, SPEED_UP], note('use'), null, note('pay'))
  await game.wait(0.5)
  return { game, log }
}

test('the player uses an item that he has, or pays for one that he lacks', async () => {
  const { game, log } = await chooser(10_000)
  expect(game.screenTexts()).toContain('Buy and use')
  game.tap('Training speed-up')
  await game.wait(0.1)
  expect(game.screenTexts()).not.toContain('Buy and use')
  game.tap('Moving compass')
  await game.wait(0.5)
  game.tap('Buy and use')
  await game.wait(0.5)
  expect(log).toEqual([['pay', { itemId: MOVE, amount: 0 }]])
  expect(game.screenTexts()).not.toContain('Moving compass')
})

test('without gold or a way to pay he is told, and may choose another', async () => {
  const { game, log } = await chooser(0)
  // `canPay` is a getter, hence `'get'`. With no gold either, the tap ends in a message and the
  // panel stays open.
  vi.spyOn(game.client.service('exchange'), 'canPay', 'get').mockReturnValue(false)
  game.tap('Buy and use')
  await game.wait(0.1)
  expect(game.screenTexts()).toContain('You don’t have enough gold')
  game.tap('Training speed-up')
  await game.wait(0.5)
  game.tap('UseItemCommonPanel/button')
  await game.wait(0.5)
  expect(log).toEqual([['use', { itemId: SPEED_UP, amount: 1 }]])
})
