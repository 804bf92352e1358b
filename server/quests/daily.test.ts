import { expect, test } from 'vitest'
import area from '#/content/tables/island/area'
import dailyTask from '#/content/tables/quests/dailyTask'
import { newClock, rawLine } from '#/tests/rawLine'
import { islandOf } from '../home/islands'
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

test('no daily quest asks for more obstacles than are left', () => {
  newClock()
  const { player } = rawLine('finished')
  const island = islandOf(player)
  const asked = () =>
    Array.from({ length: 300 }, () => dailyTask.row(drawDaily(player, [])))
      .filter(({ condition }) => condition === DEEDS.clearObstacle.daily)
      .map(({ condition_num }) => condition_num)
  expect(new Set(asked()).size).toBeGreaterThan(1)
  for (const { id } of area.rows) if (!island.areas.includes(id)) island.unlock(id)
  for (const obstacle of [...island.obstacles.values()].slice(3)) island.clear(obstacle)
  expect(new Set(asked())).toEqual(new Set([3]))
})
