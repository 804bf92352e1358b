/*
 * Plays the power ranking through one long session: a refused first load, paging by scrolling, a
 * lost line, a switch of tabs, and visits to another player. The list starts records which pages
 * the server was asked for, and later steps lean on it, so the order of the steps matters.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { enterWorld } from '../world/travelling'

test('the power ranks load page by page, survive failures, and come back after a visit', async () => {
  const game = await play()
  const starts: number[] = []
  const answer = game.server.answers.get('POWER_RANK')!
  // The wrapper notes the first place of the page asked for, then lets the usual handler answer.
  // The refused request never gets here, which is why starts holds one 0 and not two after the
  // retry.
  game.server.answers.set('POWER_RANK', call => {
    starts.push((call.params as { start: number }).start)
    return answer(call)
  })
  await enterWorld(game)
  game.server.faults.refuse('POWER_RANK', '100080')
  await game.press('btnPowerRank')
  expect(game.text('PowerRankPanel')).toContain('The ranking did not load')
  await game.press('retry')
  expect(game.text('selfRank')).toContain(game.client.DATA.UserData.Name)

  // Drags until a second page is asked for, but at most 14 times, so that a list which never asks
  // fails the check below instead of looping on.
  for (let i = 0; i < 14 && starts.length < 2; i++) {
    game.drag('ranking/scroll', 0, 300)
    await game.wait(1)
  }
  expect(starts).toEqual([0, 30])

  // After a lost line the list fetches all pages down to the player's place.
  game.drag('ranking/scroll', 0, 600)
  await game.wait(1)
  const list = game.client.screen.find('ranking/scroll')!.getComponent(game.client.engine.ScrollView)!
  const { offset } = list
  game.loseLine()
  await game.wait(12)
  // Only the last two requests count, as starts still holds those from before the line was lost.
  expect(starts.slice(-2)).toEqual([0, 30])
  expect(list.offset).toEqual(offset)

  // The alliances' answer comes when the players' tab shows again.
  game.server.faults.delay('ALLIANCE_POWER_RANK', 3)
  await game.press('Alliances', 'Players’ power')
  await game.wait(3)
  expect(game.text('PowerRankPanel')).not.toContain('BrassAnchors')
  await game.press('Alliances')
  expect(game.text('PowerRankPanel')).toContain('[BrassAnchors]')
  expect(game.text('selfRank')).toContain('No alliance yet')

  // The strongest player is everybody's friend.
  const [friend] = game.client.DATA.UserData.Friends.values()
  await game.press('Players’ power')
  // The way back decides: BtnWorld brings the ranking up again, BtnHome does not.
  for (const [back, isRanking] of [
    ['BtnWorld', true],
    ['BtnHome', false],
  ] as const) {
    await game.press(JSON.parse(friend!.playerInfo!).nickname, 'visit')
    await game.wait(3)
    await game.press(back)
    await game.wait(5)
    expect(game.isOpen('PowerRankPanel')).toBe(isRanking)
  }
})
