/*
 * Checks donations to the alliance's sciences, the upgrade by the leader, and the bonus that each
 * member draws from it. In the first test leader and member keep the same science open on two
 * clients, so that whatever one does has to show on the other's popup. The second test breaks
 * single requests and then empties the stock of donations, with the help of the server, to reach
 * the question about donating anyway.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { bringMember, visit } from './visit'

const COIN_GATHERING_BUFF = 143001
const POPUP = 'AllianceSciencePopup'

test('a member fills a science, the leader raises it, and both gain its bonus', async () => {
  const leader = await play({ player: 'rich' })
  const member = await bringMember(leader)
  const user = member.client.DATA.UserData
  // Before the science has any effect the buff may be missing altogether, which counts as a bonus
  // of 0.
  const bonus = () => user.Buff.getBuffDataById(COIN_GATHERING_BUFF)?.Value ?? 0
  const [before, honour] = [bonus(), user.Resource.Honor]
  for (const game of [leader, member]) {
    await visit(game, 'Science')
    await game.press('development/science1')
  }

  // A double tap donates once.
  member.tap('donateCoins')
  await member.wait(0.2)
  await member.press('donateCoins')
  expect(member.screenTexts()).toEqual(
    expect.arrayContaining(['Science +10, honour +10', '390/400', 'Times left: 19']),
  )
  await member.press('donateGold')
  // One donation with coins and one with gold have been made, at 10 honour each, hence 20.
  expect([member.text('donateGold/price'), member.text('honourToday/progress'), user.Resource.Honor]).toEqual(
    ['3', '20/400', honour + 20],
  )
  expect(member.text(POPUP)).not.toMatch(/Upgrade|Recommend/)

  await leader.press('upgrade')
  await member.wait(1)
  // The last digit is left open, since the countdown goes on while the test runs.
  expect(member.text(POPUP)).toContain('00:09:5')
  await leader.press('finish')
  expect(member.text(POPUP)).toContain('Level 2')
  expect(bonus()).toBe(before + 100)

  // The mark moves to another science, and a closed one says what opens it.
  await leader.press(`${POPUP}/close`, 'development/science0', 'recommend', `${POPUP}/close`)
  await member.press(`${POPUP}/close`)
  expect(member.text('development/science0')).toContain('Top pick')
  expect(member.text('development/science1')).not.toContain('Top pick')
  await leader.press('warTab', 'war/science9')
  expect(leader.text(POPUP)).toContain('Opens when Sea drill II reaches level 1')
  expect([...leader.errors, ...member.errors]).toEqual([])
})

test('a refusal and a lost answer spend nothing twice; without donations left the player is asked', async () => {
  const game = await play({ player: 'rich' })
  await visit(game, 'Science')
  await game.press('development/science0')
  game.server.faults.refuse('ALLIANCE_DOANTE_SCIENCE', '100323')
  await game.press('donateCoins')
  await game.wait(0.2)
  game.server.faults.loseAnswer('ALLIANCE_DOANTE_SCIENCE')
  await game.press('donateCoins', 'donateCoins', 'donateCoins')
  await game.wait(20)
  // Of four taps one was refused, one lost its answer, and two more came while it was on its way.
  // Together they count as one donation: 10 honour, and 19 times left.
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['370/800', '10/400', 'Times left: 19']))

  // Taking away the 19 that are left empties the stock, so the time to the next one appears.
  game.onServer.gainEnergy(game.player, -19, 4)
  await game.wait(1.2)
  expect(game.text('nextDonation')).toMatch(/^00:19:\d\d to the next$/)
  await game.press('donateCoins', 'donateAnyway')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Science +1', 'Donate anyway']))
  // With one donation back in stock the question has lost its reason, and has to go without a tap.
  game.onServer.gainEnergy(game.player, 1, 4)
  await game.wait(1.2)
  expect(game.screenTexts()).not.toContain('Donate anyway')
})
