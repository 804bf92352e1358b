/*
 * Plays one evening of giving roses: a small gift from the bag, a large one that has to buy what
 * is missing, then the broadcast, the ranking and the reward list. The amounts build on each
 * other, so the steps can't be reordered: 100 roses in the bag, 9 given, then 99.
 */
import { expect, test, vi } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { openActivity } from '../activities/hub'
import { held, hold } from '../bag/holding'

const ROSES = 26

test('roses are given, bought on the way, broadcast and ranked', async () => {
  const game = await play({ player: 'rich' })
  await hold(game, ITEM.rose, 100)
  await openActivity(game, ROSES)
  const score = () => Number(game.text('place1/score'))
  const before = score()
  await game.press('place1', '9Btn')
  // A rose counts one point: 100 − 9 leaves 91, and the score grows by 9.
  expect([held(game, ITEM.rose), score()]).toEqual([91, before + 9])

  // The purchase of the missing eight sends the whole gift once, and shows no reward.
  await game.press('99Btn', 'ItemNumSelectPanel/buy')
  await game.wait(1)
  // The gift of 99 finds 91 in the bag, so eight are bought and nothing is left. The score is 9 +
  // 99 = 108 above the start.
  expect([held(game, ITEM.rose), score()]).toEqual([0, before + 108])
  expect(game.isOpen('CommonRewardPanel')).toBe(false)
  expect(game.text('valentine')).toContain(game.text('place1/name'))
  await game.press('notToday', 'valentine/close')
  expect(game.client.service('valentineGifts').CheckShowAnime()).toBe(false)

  // No later purchase starts a give.
  game.client.service('shop').goldBuyItem(ITEM.rose, 99, false)
  await game.wait(1)
  expect(held(game, ITEM.rose)).toBe(99)

  await game.press('ActivityValentineGivePanel/close', 'below/ranking')
  expect(game.text('selfRank/rank')).toBe('–')
  await game.press('toggle2')
  expect(game.text('selfRank/score')).toBe('108')
  await game.press('allServers')
  expect(game.text('rankRow/note')).toContain('Server 1')
  expect(() => game.text('selfRank/score')).toThrow()
  // Each tab keeps its choice of server and what it has fetched.
  const asked = vi.spyOn(game.client.NET, 'send')
  await game.press('toggle1')
  expect(game.text('selfRank/rank')).toBe('–')
  await game.press('toggle2')
  expect(game.text('rankRow/note')).toContain('Server 1')
  // The spy is set after both tabs have been filled, so a request seen here would mean that
  // switching tabs fetches again.
  expect(asked).not.toHaveBeenCalled()

  await game.press('ActivityValentineRankPanel/close', 'banner/info')
  expect(game.screenTexts()).toContain('Place 11+')
  await game.press('allServers')
  expect(game.screenTexts()).toContain('Overall place 11-50')

  await game.reload()
  expect(game.client.service('valentineGifts').CheckShowAnime()).toBe(false)
  expect(game.errors).toEqual([])
})
