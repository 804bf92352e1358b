/*
 * Plays the two events in which pieces are put together: a puzzle whose missing piece comes from
 * an ally's swap, and a workshop that turns fragments into goods. An offer takes the piece out of
 * the bag until it is fulfilled or cancelled. The page may lag behind the server, so the tests
 * also cover a cancel that loses the race against an ally. Ben sends his help as a bare request,
 * without opening the event himself.
 */
import { expect, test } from 'vitest'
import { festivalFragment, ITEM, puzzlePiece } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { RequestId } from '@/net/ids'
import { openActivity } from '../activities/hub'
import { held, hold } from '../bag/holding'

const [PUZZLE, FESTIVAL] = [49, 65]
const PIECES = [1, 2, 3, 4, 5, 6, 7, 8, 9].map(puzzlePiece)

test('two members swap a piece, which completes the puzzle', async () => {
  const game = await play({ player: 'rich' })
  const ben = await game.join({ account: 'ben' })
  game.onServer.joinAlliance(game.onServer.ownAlliance(game.player), ben.player)
  await hold(ben, puzzlePiece(9), 1)
  await openActivity(game, PUZZLE)
  await game.press('foot/make')
  expect(game.screenTexts()).toContain('Some pieces are still missing')

  const offer = async () => {
    await game.press('foot/swap')
    await game.press(
      'ChildrenDayExchangePanel/piece2',
      'want/thing',
      'ChildrenDayExchangePanel/piece9',
      'confirm',
    )
  }
  await offer()
  expect(game.text('openSwap')).toContain('You offer Puzzle piece 2 for Puzzle piece 9')
  // Type 1 marks the puzzle's offers in a list that holds the alliance's exchanges.
  expect(game.client.DATA.UserData.allianceExchangesDatas.filter(({ type }) => type === 1)).toHaveLength(1)
  await game.press('openSwap/cancel')
  // The cancelled offer has returned its piece: two are held again, as before.
  expect(held(game, puzzlePiece(2))).toBe(2)

  await offer()
  ben.client.NET.send(RequestId.HelpAllianceExchangeHandler, {
    requestUid: game.player.uid,
    type: 1,
  })
  await game.wait(1)
  expect([held(ben, puzzlePiece(2)), held(game, puzzlePiece(9))]).toEqual([1, 1])
  // The page learns of it with its next refresh, and a cancel that comes too late is one.
  expect(game.text('openSwap')).toContain('You offer Puzzle piece 2')
  await game.press('openSwap/cancel')
  // text throws when the node is not there, so the throw proves that the offer has left the page.
  expect(() => game.text('openSwap')).toThrow()

  const capsules = held(game, ITEM.lotteryBox)
  await game.press('foot/make')
  // One of each piece is used up. Before that the bag held 1, 1, 3, 1, 2, 3, 1, 2 and 1, with
  // piece 2 down by one and piece 9 up by one through the swap.
  expect(PIECES.map(piece => held(game, piece))).toEqual([0, 0, 2, 0, 1, 2, 0, 1, 0])
  expect(held(game, ITEM.lotteryBox)).toBe(capsules + 2)

  game.onServer.did(game.player, 'beatMonster')
  // Six pieces were left after the making, and the beaten monster drops one more.
  expect(PIECES.reduce((sum, piece) => sum + held(game, piece), 0)).toBe(7)
  expect(game.errors).toEqual([])
})

test('a swap that an ally fulfils while its cancel is on the way leaves the page', async () => {
  const game = await play({ player: 'rich' })
  const ben = await game.join({ account: 'ben' })
  game.onServer.joinAlliance(game.onServer.ownAlliance(game.player), ben.player)
  await hold(ben, puzzlePiece(9), 1)
  await openActivity(game, PUZZLE)
  await game.press('foot/swap', 'ChildrenDayExchangePanel/piece2', 'want/thing')
  await game.press('ChildrenDayExchangePanel/piece9', 'confirm')
  game.server.faults.slow('CancelAllianceExchangeHandler', 2)
  // A tap does not wait, so Ben's help goes out at once and reaches the server while the cancel is
  // held up for 2 seconds.
  game.tap('openSwap/cancel')
  ben.client.NET.send(RequestId.HelpAllianceExchangeHandler, { requestUid: game.player.uid, type: 1 })
  await game.wait(3)
  expect(held(game, puzzlePiece(9))).toBe(1)
  expect(game.sees('openSwap')).toBe(false)
})

test('the offer keeps its picks for the next time, but not for another event', async () => {
  const game = await play({ player: 'rich' })
  const { Button } = game.client.engine
  // Closes everything and opens the offer panel afresh, then tells whether it can be confirmed,
  // which takes both a piece to give and a piece to get.
  const isReady = async (activityId: number, hubButton?: string) => {
    game.client.service('ui').CloseAllUI()
    await game.wait(0.5)
    await openActivity(game, activityId, hubButton)
    await game.press('foot/swap')
    return game.client.screen.find('ChildrenDayExchangePanel/confirm')!.getComponent(Button)!.interactable
  }
  expect(await isReady(PUZZLE)).toBe(false)
  await game.press('ChildrenDayExchangePanel/piece2', 'want/thing', 'ChildrenDayExchangePanel/piece9')
  // The puzzle has to be looked at first: it still has its picks, and the festival opened right
  // after must not take them over.
  expect([await isReady(PUZZLE), await isReady(FESTIVAL, 'activity1BtnNode')]).toEqual([true, false])
})

test('the workshop makes as many of the chosen recipe as the fragments allow', async () => {
  const game = await play({ player: 'rich' })
  await hold(game, festivalFragment(1), 10)
  await hold(game, festivalFragment(2), 3)
  await openActivity(game, FESTIVAL, 'activity1BtnNode')
  await game.press('foot/make', 'prefabRewardPanel/ordinary', 'foot/make')
  // From 10 and 3 to 4 and 0 means three makings at 2 and 1 apiece. The second fragment runs out
  // first, which is why the second press finds pieces missing.
  expect([1, 2].map(n => held(game, festivalFragment(n)))).toEqual([4, 0])
  expect(game.screenTexts()).toContain('Some pieces are still missing')
})
