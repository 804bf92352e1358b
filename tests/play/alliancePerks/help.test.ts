/*
 * Checks the help that members give each other with coins, and the gift that brings a newcomer
 * into an alliance. A request for help travels through the server to the other members' lists, and
 * the coins given wait on the main screen until they are claimed. The tests compare balances
 * before and after, so that a refusal, a double tap or a lost answer can't pass unnoticed when it
 * costs too much.
 */
import { expect, test } from 'vitest'
import { experienceAt } from '#/content/tables/curves'
import { type Game, play } from '#/tests/play'
import { bringMember, visit } from './visit'

const requestsOf = (game: Game) => game.client.DATA.UserData.Alliance.AllianceHelpList

test('the player asks, a neighbour helps, and the strip on the main screen leads to the coins', async () => {
  const game = await play({ player: 'rich' })
  const { Alliance, Resource } = game.client.DATA.UserData
  await visit(game, 'Help')
  await game.press('ask', 'waiting')
  expect(game.screenTexts()).toEqual(
    expect.arrayContaining(['Requests today (1/5)', 'Wait for an ally to help you']),
  )
  game.client.service('ui').CloseAllUI()
  // The test does nothing to bring the help about: a neighbour gives it by himself within this
  // time.
  await game.wait(21)

  // The expected balance is worked out before the claim, from the coins at hand and the amount
  // that waits.
  const coins = Resource.Coin + Alliance.SelfHelpData!.Num
  expect(game.text('helpStrip')).toContain(Alliance.HelperInfo!.getDisplayName())
  await game.press('helpStrip', 'claim')
  expect([Resource.Coin, game.text('ask')]).toEqual([coins, 'Ask'])
  expect(game.screenTexts()).not.toContain('Sent you coins')

  // With the alliance go the coins that wait.
  game.client.service('ui').CloseAllUI()
  const requestHelp = { uid: game.player.uid, type: 0, qid: 0, num: 100, state: 1 }
  // The push puts coins in waiting without a neighbour, so that the strip is on the screen when
  // the player is expelled.
  game.push('PUSH_ALLIANCE_HELP_DATA', { requestHelp } as any)
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('Sent you coins')
  game.push('PUSH_ALLIANCE_KICKED', {})
  await game.wait(0.5)
  expect(game.screenTexts()).not.toContain('Sent you coins')
})

test('a member helps: asked about higher levels until he says no more, and paying once on a lost line', async () => {
  const leader = await play({ player: 'rich' })
  const game = await bringMember(leader)
  const { Resource } = game.client.DATA.UserData
  game.onServer.earn(game.player, { coin: 1e7 })
  await visit(game, 'Help')
  // A name finds the last of the rows.
  const [refused, first, second] = requestsOf(game).toReversed()
  // A gap of four levels is enough for the question whether to help someone higher. All three rows
  // get it, so the two later helps show that the ticked checkbox keeps the question away.
  for (const request of [refused!, first!, second!])
    request.PlayerInfo.update({ level: game.client.DATA.UserData.Level + 4 }, true)
  const [coins, honour] = [Resource.Coin, Resource.Honor]

  game.server.faults.refuse('ALLIANCE_HELP_MEMBER', '100323')
  await game.press('request/help', 'ConfirmPanel/checkbox', 'button_yes')
  // A refused request isn't offered again until the list is fetched anew.
  expect([requestsOf(game).at(-1), Resource.Coin]).toEqual([first, coins])

  // The answer is held back for two seconds, so the second tap falls into the time when the first
  // is still open. It must neither pay again nor move on to the next row.
  game.server.faults.stall('ALLIANCE_HELP_MEMBER', 2)
  await game.press('request/help', 'request/help')
  await game.wait(1)
  expect(game.screenTexts()).toContain(`You helped ${first!.PlayerInfo.getDisplayName()}`)
  game.server.faults.loseAnswer('ALLIANCE_HELP_MEMBER')
  await game.press('request/help')
  await game.wait(20)
  // Two of the three requests have gone through, at 20 honour each, which makes 40. The refused
  // one took no coins.
  expect([Resource.Coin, Resource.Honor]).toEqual([coins - first!.Num - second!.Num, honour + 40])
  expect(game.text('honourToday/progress')).toBe('40/100')

  // His own request reaches the leader, who sees it at once.
  await visit(leader, 'Help')
  await game.press('ask')
  expect(requestsOf(leader).at(-1)!.Uid).toBe(game.player.uid)
})

test('the gift for newcomers shows at its level, and leads into an alliance', async () => {
  const game = await play({ player: 'new' })
  const ui = game.client.service('ui')
  expect(game.screenTexts()).not.toContain('An ally')
  // So the first hero, whose words would cover the screen, isn't due.
  game.client.DATA.UserData.Level = 4
  game.onServer.gainExperience(game.player, experienceAt(5))
  // Reaching the level brings other panels up one after another. They are closed once a second for
  // nine seconds, so that the strip can be tapped.
  for (let level = 0; level < 9; level++) {
    await game.wait(1)
    ui.CloseAllUI()
  }
  await game.press('giftStrip')
  await game.press('AllianceWelfarePanel/claim')
  expect(game.text('prefabRewardPanel')).toContain('For you!')
  expect(game.screenTexts()).toContain('In your bag now: level 4 Rocket car')
  await game.wait(1)
  await game.press('prefabRewardPanel/ordinary')
  const { Alliance } = game.client.DATA.UserData
  expect(Alliance.isInAlliance()).toBe(true)
  expect(game.text('AllianceFirstJoinRewardPopup')).toContain(`You are a member of ${Alliance.Name}`)
  expect(game.screenTexts()).not.toContain('An ally')
})
