/*
 * Plays the card event on a board whose faces the tests fix on the server, and checks darts, gold
 * and prizes after each step. A flip costs a dart, a completed line pays a prize, and a new deal
 * turns the cards over again. The tests also lose or delay the server's answer, since the client
 * may show a card only as the server has dealt it.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { claim, inRow, openActivity } from '../activities/hub'
import { held, hold } from '../bag/holding'
import { find, until } from './looking'

const CARDS = 53
const DARTS = ITEM.cardAmmunition
const POPUP = 'ActivityReverseRewardPopupPanel'

/** The faces that the board shows, 0 for a back. */
const shownFaces = (game: Game): number[] =>
  find(game, 'CardBoard').cards.map(({ front, icon }: any) =>
    front.active ? Number(icon.spriteFrame.name.at(-1)) : 0,
  )
const gold = (game: Game) => game.client.DATA.UserData.Resource.Gold

test('cards show what the server has dealt, and each paying line gets its popup', async () => {
  const game = await play({ player: 'finished' })
  // In rows of three the first column reads 5, 5, 5 and the last 3, 3, 3. These are the two paying
  // lines, and no other row, column or diagonal has three alike.
  const faces = [5, 2, 3, 5, 1, 3, 5, 6, 3]
  game.onServer.cardsOf(game.player).faces = faces
  await openActivity(game, CARDS)
  await game.press('card2')
  expect(game.screenTexts()).toContain('Not enough darts')

  await hold(game, DARTS, 9)
  game.server.faults.loseAnswer('ACTIVITY_REVERSECARD')
  // While the answer for card2 is missing, the press on card5 must not cost a dart: 9 become 8,
  // and only the 2 turns up.
  await game.press('card2', 'card5')
  await until(game, () => shownFaces(game)[1] === 2, 30)
  expect(held(game, DARTS)).toBe(8)

  const chests = held(game, ITEM.treasureBox)
  // The eight cards still closed take the eight darts left.
  await game.press('flipAll')
  // The popups come one after the other, so each has to be closed before the next is awaited.
  for (const tier of ['Third prize', 'Second prize']) {
    await until(game, () => game.isOpen(POPUP))
    await game.wait(1)
    expect(game.text(`${POPUP}/tier`)).toBe(tier)
    game.tap(`${POPUP}/backdrop`)
    await game.wait(0.2)
  }
  expect(shownFaces(game)).toEqual(faces)
  expect([held(game, DARTS), held(game, ITEM.treasureBox)]).toEqual([0, chests + 1])

  await game.press('New deal')
  await game.wait(1)
  expect(shownFaces(game)).toEqual(Array(9).fill(0))
  // The new deal after a full board leaves both free shuffles untouched.
  expect(game.text('resetFree')).toContain('2/2')
  expect(game.errors).toEqual([])
})

test('who leaves after a flip reads what each line has paid', async () => {
  const game = await play({ player: 'finished' })
  game.onServer.cardsOf(game.player).faces = [5, 2, 3, 5, 1, 3, 5, 6, 3]
  await openActivity(game, CARDS)
  await hold(game, DARTS, 9)
  // The panels are closed while the answer is on its way, so the prizes arrive with no board to
  // show them.
  game.server.faults.delay('ACTIVITY_REVERSECARD', 4)
  await game.press('flipAll')
  game.client.service('ui').CloseAllUI()
  await game.wait(4)
  for (const _ of ['Third prize', 'Second prize']) await game.press('prefabRewardPanel/ordinary')
  expect([game.isOpen('CommonRewardPanel'), game.errors]).toEqual([false, []])
})

test('darts come from tasks and purchases; shuffles are free, then cost gold, then run out', async () => {
  const game = await play({ player: 'finished' })
  game.onServer.earn(game.player, { gold: 1000 })
  await openActivity(game, CARDS)
  game.onServer.did(game.player, 'collectCoins', { times: 12 })
  await game.press('below/tasks')
  await game.wait(0.5)
  // Twelve collected, but the task's count stops at its goal of 10.
  expect(game.screenTexts()).toContain('Done 10/10')
  await claim(game, inRow(game, 0, 'claim', 'prefabActivityReverseCardTask'))
  expect(held(game, DARTS)).toBe(2)

  const before = gold(game)
  await game.press('buyTen')
  expect(game.screenTexts()).toContain('Buy darts for 90 gold?')
  // Silenced before the answer is given, so that the paid shuffles below go through without asking
  // again.
  game.client.DATA.UserData.silence('ConfirmCostGold')
  await game.press('button_yes')
  // The task gave 2 darts and the purchase 10, which makes 12.
  expect([held(game, DARTS), gold(game)]).toEqual([12, before - 90])
  expect(game.screenTexts()).toContain('Purchases left today: 19/20')

  game.client.service('ui').CloseUI('ActivityReverseCardTaskPanel', false)
  for (const button of ['resetFree', 'resetFree', ...Array(5).fill('resetPay')]) {
    await game.wait(0.6)
    await game.press(button)
  }
  // Two shuffles are free and five cost 30 gold each: 150 on top of the 90 for the darts.
  expect(gold(game)).toBe(before - 90 - 5 * 30)
  expect(find(game, 'ResetButtons').resetFreeButton.interactable).toBe(false)
})
