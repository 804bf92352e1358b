/*
 * Plays seasons of the journey on a simulated server: tasks raise the score, the score opens
 * stages, and the pass opens their second side. Gold and boxes are counted from a baseline, so
 * later sums include what was paid before. Coming back after some days ends the season and leaves
 * unclaimed rewards to the mail.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { RequestId } from '@/net/ids'
import { held } from '../bag/holding'
import { buy } from '../offers/buying'
import { closeReward, goldOf } from './paying'

test('tasks earn the score, stages pay once, the pass opens their other side, and a season ends', async () => {
  const game = await play({ player: 'rich' })
  const { NET } = game.client
  const [gold, boxes] = [goldOf(game), held(game, ITEM.treasureBox)]
  const head = () => ['claimedCount', 'score', 'daysLeft'].map(name => game.text(`${name}/value`))
  await game.press('growRoadNode')
  expect(head()).toEqual(['0/10', '120', '30'])
  await game.press('superNode')
  game.drag('tasks', 0, 300)
  await game.wait(2)
  await game.press('getRewardBtn')
  expect(game.screenTexts()).toContain('+30 points')

  const { ScrollView } = game.client.engine
  const scrolled = () => game.client.screen.find('tasks')!.getComponentsInChildren(ScrollView)[0]!.offset.y
  const before = scrolled()
  await game.press('normalNode', 'superNode')
  expect([before > 0, scrolled()]).toEqual([true, before])
  await game.press('normalNode')
  // Neither request may pay: the first wants the pass's side without the pass, the second a stage
  // out of reach. The 20 gold below come from stage 1 alone.
  NET.send(RequestId.AWARD_GROW_ROAD_STAGE, { id: 1, isSuper: 1 })
  NET.send(RequestId.AWARD_GROW_ROAD_STAGE, { id: 10, isSuper: 0 })
  await game.wait(0.5)
  game.server.faults.loseAnswer('AWARD_GROW_ROAD_STAGE')
  game.tap('stage1/juniorBtn')
  // The answer to the claim is lost on the way; the long wait lets the client recover, and the
  // count still rises by one.
  await game.wait(20)
  await closeReward(game)
  expect([head(), goldOf(game) - gold]).toEqual([['1/10', '150', '30'], 20])

  await buy(game, 'buyPass')
  expect(game.screenTexts()).not.toContain('Buy the pass')
  await game.press('claimAll')
  await closeReward(game)
  // Counted from the start: 680 with the pass and five stages of 30, 830 in all, of which stage 1
  // had already paid 20.
  expect([goldOf(game) - gold, held(game, ITEM.treasureBox) - boxes]).toEqual([680 + 5 * 30, 5])
  await game.press('claimAll')
  expect(game.screenTexts()).toContain('Nothing to claim yet')

  // What he has reached counts again in the next season, but the pass ends with the old one.
  await game.comeBackAfter(30)
  await game.press('growRoadNode')
  const { GrowRoadSuperFlag, GrowRoadTasks } = game.client.DATA.UserData
  expect([head(), GrowRoadSuperFlag]).toEqual([['0/10', '0', '30'], 0])
  expect(GrowRoadTasks!.filter(({ status }) => status === 1).map(({ id }) => id)).toEqual([9])
  await game.press('superNode', 'task1/unfinishBtn')
  expect(game.isOpen('growRoadPrefab')).toBe(false)
})

test('what a player has reached but not claimed comes by mail when the season ends', async () => {
  const game = await play({ player: 'rich' })
  await game.press('growRoadNode')
  await buy(game, 'buyPass')
  const boxes = held(game, ITEM.treasureBox)
  await game.comeBackAfter(400)
  const mails = [...game.onServer.mailsOf(game.player).values()].filter(({ title }) => title === 'Journey')
  // Done tasks count as well, and lead to the fifth stage.
  const items = [{ itemId: ITEM.treasureBox, itemCount: 5 }]
  // Five stages make 5 × 30 = 150 gold and five boxes, and although 400 days went by, there is
  // just one such mail.
  expect(mails).toMatchObject([{ rewardStatus: 0, rewardStr: { resource: { gold: 150 }, items } }])
  // The free boxes of a day have waited for him.
  expect(held(game, ITEM.treasureBox) - boxes).toBe(3)
})

test('the pass is not offered to a player who cannot buy it', async () => {
  const game = await play({ player: 'rich' })
  // An empty list of offers takes the pass from sale, while the button to claim stays.
  game.push('PUSH_EXCHANGE', { exchange: [] })
  await game.press('growRoadNode')
  expect(game.screenTexts()).toContain('Claim all')
  expect(game.screenTexts()).not.toContain('Buy the pass')
})
