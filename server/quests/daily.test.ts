import { expect, test } from 'vitest'
import dailyTask from '#/content/tables/quests/dailyTask'
import { newClock, rawLine } from '#/tests/rawLine'
import { DEEDS } from './counted'
import { drawDaily } from './quests'

test('daily quests don’t lead a beginner to ruins', () => {
  newClock()
  const { player } = rawLine('new')
  const drawn = Array.from({ length: 300 }, () => dailyTask.row(drawDaily(player, [])).condition)
  expect(drawn).toContain(DEEDS.trainUnit.daily)
  expect(drawn).not.toContain(DEEDS.healUnits.daily)
  expect(drawn).not.toContain(DEEDS.collectCoins.daily)
})
