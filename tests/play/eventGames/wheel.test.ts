/*
 * Checks the two prize rings, the wheel page and the capsule's turntable, by comparing where the
 * pointer stands with what the player has really received. The server draws the prize and the ring
 * only has to end on it, so the tests read the result from the popup or the bag and then look up
 * the slot under the pointer. Server faults cover refused, lost and late answers, after which the
 * ring must be free again or the prize still shown.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { openActivity, tapTab } from '../activities/hub'
import { held, hold, openAt } from '../bag/holding'
import { find, until } from './looking'

const [WHEEL, CARDS] = [41, 53]

const ringOf = (game: Game) => find(game, 'PrizeRing')
/** The slot that the hand in the middle points at. */
function pointedAt(game: Game) {
  const { pointer, slots } = ringOf(game)
  const turn = (pointer.angle * Math.PI) / 180
  // A cosine above 0.999 allows about 2.5 degrees to either side. Comparing cosines also spares
  // any care for full turns: 359 and −1 degrees count as the same direction. Without a slot in
  // that direction the result is undefined.
  return slots.find(({ x, y }: any) => Math.cos(Math.atan2(y, x) - turn) > 0.999)
}

test('the wheel stops on what the server has drawn, for free, for a ticket and for gold', async () => {
  const game = await play({ player: 'finished' })
  await hold(game, ITEM.wheelTicket, 1)
  game.onServer.earn(game.player, { gold: 500 })
  await openActivity(game, WHEEL)
  for (const button of ['oneFreebtn', 'oneitembtn', 'onediamondbtn', 'tendiamondbtn']) {
    await game.press(button)
    await until(game, () => game.isOpen('HeroRecruitResultPopup'))
    await game.wait(0.5)
    const cells = find(game, 'HeroRecruitResultPopup').node.getComponentsInChildren('PropItem')
    expect(cells).toHaveLength(button === 'tendiamondbtn' ? 10 : 1)
    // After a spin of ten, the pointer stands on the first of the ten prizes.
    expect(pointedAt(game).getComponentInChildren('PropItem').ItemID).toBe(cells[0].ItemID)
    game.client.service('ui').CloseUI('HeroRecruitResultPopup', false)
    await game.wait(0.5)
  }
  expect(held(game, ITEM.wheelTicket)).toBe(0)
  // The loop has used 1 + 1 + 1 + 10 = 13 spins, and 37 are left of 50.
  expect(game.text('below')).toMatch(/Spins left\W+37\W+Free spin in\W+03:59/)
  const { player, server } = game
  game.onServer.earn(player, { gold: 10_000 })
  // This calls the server's handler directly, without the client and its animation. Three tens
  // take the 37 down to 27, 17 and 7, and the next ten no longer fits.
  const spinTen = () =>
    server.answers.get('CASINO_GET_REWARD')!({ player, params: { type: 2 }, server, push: () => {} })
  for (const _ of [27, 17, 7]) spinTen()
  expect(spinTen).toThrow('activitySpin006')
  expect(game.errors).toEqual([])
})

test('a spin always ends: after a refusal, a lost answer, and a prize without a slot', async () => {
  const game = await play({ player: 'finished' })
  await openActivity(game, WHEEL)
  game.server.faults.refuse('CASINO_GET_REWARD', 'activity_over')
  await game.press('oneFreebtn')
  expect(ringOf(game).isBusy).toBe(false)

  game.server.faults.loseAnswer('CASINO_GET_REWARD')
  await game.press('oneFreebtn')
  // The longer limit leaves time for the client to get over the lost answer. The spin counts once,
  // and the refused one before it not at all: 50 − 1 = 49.
  await until(game, () => game.isOpen('HeroRecruitResultPopup'), 30)
  game.client.service('ui').CloseUI('HeroRecruitResultPopup', false)
  await game.wait(0.5)
  expect(game.text('below')).toMatch(/Spins left\W+49/)

  let hasEnded = false
  // The ring is driven by hand here with a prize that none of its slots shows. The callback must
  // run all the same, or the page would stay busy.
  ringOf(game).begin()
  ringOf(game).finish([12], 0, () => (hasEnded = true))
  await game.wait(1.5)
  expect(hasEnded).toBe(true)
})

test.each([
  ['before the answer', 3],
  ['while the light runs', 0],
])('who leaves the wheel %s reads what he has won', async (_, seconds) => {
  const game = await play({ player: 'finished' })
  game.onServer.earn(game.player, { gold: 500 })
  await openActivity(game, WHEEL)
  game.server.faults.delay('CASINO_GET_REWARD', seconds)
  await game.press('tendiamondbtn')
  tapTab(game, CARDS)
  await game.wait(seconds + 0.5)
  expect(find(game, 'HeroRecruitResultPopup').node.getComponentsInChildren('PropItem')).toHaveLength(10)
  expect(game.errors).toEqual([])
})

test('the turntable uses its capsule only at the stop, and slows down onto the prize', async () => {
  const game = await play({ player: 'finished' })
  await hold(game, ITEM.lotteryBox, 1)
  await openAt(game, ITEM.lotteryBox)
  await game.press('BagPanel/use', 'PrefabActivityRefugeePop/start')
  game.server.faults.refuse('ITEM_USE', '102410')
  await game.press('stop', 'PrefabActivityRefugeePop/start')
  expect(held(game, ITEM.lotteryBox)).toBe(1)

  const prizes: number[] = ringOf(game).cells.map((cell: any) => cell.ItemID)
  // The prize is known only by what grows in the bag, so the amounts are noted before the stop
  // that spends the capsule.
  const before = prizes.map(id => held(game, id))
  await game.press('stop')
  await until(game, () => ringOf(game).state === 'blinking')
  expect(pointedAt(game).name).toBe(`slot${prizes.findIndex((id, k) => held(game, id) > before[k]!)}`)
  await game.wait(1.5)
  expect([game.isOpen('CommonRewardPanel'), game.isOpen('PrefabActivityRefugeePop')]).toEqual([true, false])
  expect(held(game, ITEM.lotteryBox)).toBe(0)
})
