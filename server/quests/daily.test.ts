import { expect, test } from 'vitest'
import area from '#/content/tables/island/area'
import area_unlock from '#/content/tables/island/area_unlock'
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

test('what can’t be done any more is asked by no daily quest, and is done on the grow road', () => {
  newClock()
  const { ask, player } = rawLine('finished')
  const island = islandOf(player)
  const clearing = () =>
    Array.from({ length: 300 }, () => dailyTask.row(drawDaily(player, []))).filter(
      ({ condition }) => condition === DEEDS.clearObstacle.daily,
    )
  const landTask = () =>
    ask('LOGIN', { token: player.account }).growRoadTasks.find(
      ({ id }: { id: number }) => id === DEEDS.unlockArea.road,
    )
  expect([landTask().status, clearing().length > 0]).toEqual([0, true])

  island.wars.clear()
  for (const { id } of area.rows) if (!island.areas.includes(id)) island.unlock(id)
  island.unlocks = area_unlock.rows.length
  for (const obstacle of [...island.obstacles.values()].slice(3)) island.clear(obstacle)
  expect(landTask()).toMatchObject({ status: 1 })
  expect(new Set(clearing().map(({ condition_num }) => condition_num))).toEqual(new Set([3]))
})
