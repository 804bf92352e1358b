/*
 * Plays single activities from progress to reward: the merge race, the sign-in, exchanges, the
 * king's pages, recharges and the festival. Progress is mostly made on the server through
 * game.onServer, and reaches the client by itself, by a reload or by a new request for the list,
 * so each test refreshes before it reads. Claims are then checked by the gold or tokens gained.
 * Rows are named by inRow from the list as it stands at the call, so a name should be made after
 * the list has settled.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { held, hold } from '../bag/holding'
import type { Game } from '../Game'
import { buy } from '../offers/buying'
import { claim, inRow, isHubOpen, openActivity, shownViews, tabIds } from './hub'

const SIGN_IN = 2019041917
const DAY = 86_400
const tokens = (game: Game) => held(game, ITEM.exchangeToken)
const gold = (game: Game) => game.client.DATA.UserData.Resource.Gold

async function closePanel(game: Game, name: string) {
  await game.press(`${name}/close`)
}

test('a merge counts in the race; its target is claimed once, through a refusal and a lost answer', async () => {
  const game = await play({ player: 'rich' })
  await openActivity(game, 21)
  expect(game.text(inRow(game, 0, ''))).toContain('In progress')
  // The server reports the merge by itself: the count on the tab goes to 1 without a reload or a
  // request.
  game.onServer.did(game.player, 'mergeUnits')
  await game.wait(0.5)
  expect(game.text('strip/21/count')).toBe('1')

  const before = tokens(game)
  game.server.faults.refuse('GET_ACTIVITY_REWARD', 'activity_over')
  await game.press(inRow(game, 0, 'claim'))
  game.server.faults.loseAnswer('GET_ACTIVITY_REWARD')
  // Both names are worked out before the first tap, so the two taps go to the same row even if the
  // list changes between them. Together with the lost answer this must still give 2 tokens, not 4.
  await game.press(inRow(game, 0, 'claim'), inRow(game, 0, 'claim'))
  await game.wait(15)
  await game.press('prefabRewardPanel/ordinary')
  expect([tokens(game) - before, game.text(inRow(game, 0, 'mark'))]).toEqual([2, 'Claimed'])

  await game.press('banner/detail')
  // The s flag lets the dots run over line breaks, so the pattern checks the order of the parts
  // over the whole panel.
  expect(game.text('prefabActivityDetail')).toMatch(/Units merged.*Your score.*Place 1.*Place 2.*Place 3/s)
  await game.press('prefabActivityDetail/prizes')
  expect(game.text('prefabActivityRewardRankListNode')).toMatch(/Place 1.*Places 2–3.*100 and below/s)
  await closePanel(game, 'prefabActivityRewardRankListNode')
  await game.press('prefabActivityDetail/ranking')
  // An empty part names the row itself, and the last argument looks for the row in the ranking
  // panel instead of the hub's view.
  await game.press(inRow(game, 0, '', 'prefabActivityRankListNode'))
  expect(game.screenTexts()).toContain('Units merged:120')
})

test('the sign-in pays on seven days, also in a hub that was kept, and is gone on the eighth', async () => {
  const game = await play()
  const before = gold(game)
  for (const day of [2, 3, 4, 5, 6, 7]) {
    // Moves the server's record back by a day instead of the clock forward. The client isn't
    // restarted in this loop, so it has to be handed the new signs as well.
    game.onServer.signInOf(game.player).cameUntil -= DAY
    game.client.DATA.UserData.UpdateSigns(game.server.stateOf(game.player).signs)
    await openActivity(game, SIGN_IN)
    // An unawaited tap and a press make a double tap. The exact sum after the loop would show a
    // gift that was paid twice.
    game.tap('views/claim')
    await game.press('views/claim')
    expect(game.client.DATA.UserData.SevenDayData[day]).toBe(2)
    // A share would double the gift.
    await game.press('prefabRewardPanel/close')
    await closePanel(game, 'prefabActivity')
  }
  expect(gold(game) - before).toBe(30 + 40 + 100)
  await game.reload()
  await openActivity(game, 32)
  expect(tabIds(game)).not.toContain(SIGN_IN)
})

test('exchanges offer as many trades as the tokens pay; the returning player’s rows keep their places', async () => {
  const game = await play({ player: 'rich' })
  await hold(game, ITEM.exchangeToken, 17)
  await openActivity(game, 30)
  // At 5 tokens a trade, 17 pay for three: 15 are spent and 2 are left, and the limit goes from 10
  // to 7. More taps on plus can't raise the number beyond that.
  await game.press(inRow(game, 0, 'exchange'), 'plus', 'plus', 'plus')
  await claim(game, 'confirm')
  expect([tokens(game), game.text(inRow(game, 0, 'left')), game.text(inRow(game, 0, 'haveCount'))]).toEqual([
    2,
    'Times left: 7/10',
    '2',
  ])
  // The 2 tokens left don't pay for another trade, so the panel for choosing a number must stay
  // shut.
  await game.press(inRow(game, 0, 'exchange'))
  expect(game.isOpen('ActivityExchangeSelectPanel')).toBe(false)

  // The first login has finished a task.
  await openActivity(game, 27)
  expect(game.text('page1/count')).toBe('1')
  await claim(game)
  await openActivity(game, 28)
  await claim(game, inRow(game, 0, 'claim'))
  // The claimed gift must still be in the first row, where other lists might move it down.
  expect([tokens(game), game.text(inRow(game, 0, ''))]).toEqual([
    25,
    expect.stringMatching(/Welcome gift.*Claimed/s),
  ])

  // A trade that can be made only once needs no count.
  await hold(game, ITEM.exchangeToken, 30)
  await openActivity(game, 28)
  await claim(game, inRow(game, 1, 'buy'))
  expect(tokens(game)).toBe(0)

  await openActivity(game, 27)
  await game.press('page3')
  await game.press(inRow(game, 0, 'go'))
  expect([isHubOpen(game), game.client.service('taskGuide').Guiding]).toEqual([false, true])
})

test('the king’s pages open day by day, and his chests after the countdown', async () => {
  const game = await play()
  await openActivity(game, 32)
  await game.press('day5')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Days until it opens: 2', 'Coins']))
  // While the countdown runs, the chest explains itself in a message instead of opening.
  await game.press('views/chest')
  expect(game.isOpen('MessageInfoPanel')).toBe(true)

  // Day 5 was two days off, so moving the first day back by three opens it. The reload brings this
  // and the ten victories to the client.
  game.onServer.activitiesFirstDayOf(game.server).day -= 3
  game.onServer.did(game.player, 'beatMonster', { times: 10 })
  await game.reload()
  await openActivity(game, 32)
  await game.press('day5', 'type3')
  await claim(game)
  expect(game.text('views')).toMatch(/1\/30.*ready to open.*X1/s)
  const before = gold(game)
  await game.press('views/chest')
  await claim(game, 'button_yes')
  // The chest pays its 10 gold once, and the view no longer counts it as ready.
  expect([gold(game) - before, game.text('views')]).toEqual([10, expect.not.stringContaining('X1')])
})

test('a gold pack is doubled, and counts in all recharge activities', async () => {
  const game = await play({ player: 'rich' })
  await openActivity(game, 11)
  expect(game.text('views')).toContain('Top up ? gold')
  await openActivity(game, 13)
  await game.press('views/go')
  await game.wait(1)
  const before = gold(game)
  // Finds the pack by its price in either currency, whichever the shop shows. The anchors keep out
  // longer texts that merely contain the price.
  await buy(game, game.screenTexts().find(text => /^(\$0\.99|¥6)$/.test(text))!)
  // The pack's 60 gold are doubled to 120. This is a lower bound, while the recharge sum further
  // down counts the plain 60.
  expect(gold(game) - before).toBeGreaterThanOrEqual(120)
  game.client.service('ui').CloseAllUI()
  await game.wait(1)

  await openActivity(game, 11)
  await claim(game)
  await openActivity(game, 12)
  await claim(game, 'views/claim')
  expect(game.text('day1/tip')).toBe('Already claimed')
  await game.press('day3')
  // A level or a login brings a new list, which turns back to the first day that isn't done.
  game.client.service('activity').requestActivityData()
  await game.wait(1)
  expect([game.text('day2/tip'), game.text('views/claim')]).toEqual(['Opens tomorrow', 'Not open yet'])
  await closePanel(game, 'prefabActivity')

  // Its button waits until the offers for first purchases are gone.
  expect(game.client.service('mainUI').findEntry('addUpChargeNode')?.active).toBeFalsy()
  // Enters the offers as bought in the server's ledger, which the client learns of at the reload.
  // They add nothing to the recharge sum, which stays at 60.
  for (const id of [3001, 13001, 13002, 13003, 13004, 190114101])
    game.onServer.ledgerOf(game.player).push({ offerId: id, ordered: 0, time: 0 })
  await game.reload()
  await game.wait(1)
  await game.press('addUpChargeNode')
  await claim(game, 'chest1')
  // The fifth chest is out of reach at 60, so a tap shows a preview of its contents instead of
  // paying.
  await game.press('chest5')
  expect([game.text('sum'), game.isOpen('RewardPreviewPanel')]).toEqual(['Topped up so far: 60', true])
  game.client.service('ui').CloseUI('RewardPreviewPanel')
  await game.wait(0.5)
  await game.press('prefabAddUpChargePop/go')
  await game.wait(0.5)
  // The popup leads to activity 66, where the first row must already count as claimed, because
  // chest1 was taken in the popup.
  expect([shownViews(game), game.text(inRow(game, 0, 'mark'))]).toEqual([[66], 'Claimed'])

  // A task's button clears the way to the island, also of the panel under the hub.
  await openActivity(game, 27)
  await game.press('page3')
  await game.press(inRow(game, 0, 'go'))
  expect([game.client.service('ui').topPanel, game.client.service('taskGuide').Guiding]).toEqual([null, true])

  // So does a daily quest's, to which the rescue's page has led.
  await openActivity(game, 59)
  await game.press('daily/go', 'prefabQuestPanel/go')
  expect([game.client.service('ui').topPanel, game.client.service('taskGuide').Guiding]).toEqual([null, true])
})

test('the festival’s tasks fill its bar, and a task’s button closes the festival hub', async () => {
  const game = await play({ player: 'rich' })
  // The festival has a hub of its own behind another button. The later calls can leave the button
  // out, as that hub is still open.
  await openActivity(game, 68, 'activity1BtnNode')
  await game.press('views/go')
  expect(shownViews(game)).toEqual([67])
  // The festival's page shows what has happened when its tab is selected.
  game.onServer.did(game.player, 'recruit')
  await openActivity(game, 68)
  await openActivity(game, 67)
  await claim(game, inRow(game, 2, 'claim'))
  expect(game.text('views')).toContain('1/12')
  await game.press('bigReward')
  expect(game.isOpen('MessageInfoPanel')).toBe(true)
  game.client.service('ui').CloseUI('MessageInfoPanel')
  await game.wait(0.5)

  // Sets the tally to the full 12 claims directly, to spare the test eleven more tasks. The client
  // sees it after the new request.
  game.onServer.tallyOf(game.player, game.onServer.FESTIVAL_TASKS).claims = 12
  game.client.service('activity').requestActivityData()
  await game.wait(0.5)
  const before = gold(game)
  await claim(game, 'bigReward')
  // The second press comes after the reward was taken: the gold must have grown by 200 once, and
  // no further reward panel may open.
  await game.press('bigReward')
  expect([gold(game) - before, game.isOpen('CommonRewardPanel')]).toEqual([200, false])

  await game.press(inRow(game, 0, 'go'))
  await game.wait(4)
  expect([isHubOpen(game), game.client.service('scenes').curSceneName]).toEqual([false, 'WorldMap'])
})
