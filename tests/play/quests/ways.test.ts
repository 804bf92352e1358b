import { expect, test } from 'vitest'
import dailyTask from '#/content/tables/quests/dailyTask'
import guide_free from '#/content/tables/quests/guide_free'
import task from '#/content/tables/quests/task'
import { WAYS } from '#/content/tables/quests/ways'
import { type Game, play } from '#/tests/play'
import { enterWorld } from '../world/travelling'
import { followFinger } from './followFinger'

type Go = (game: Game) => void

/** Where each chain of "guide_free" ends for a player on the world map, by its group. */
const PLACES: Record<number, string | string[]> = {
  10: 'ProductingNode',
  // A laboratory that has come far sells better houses, whose confirm button he finds himself.
  12: ['BtnSure', 'BuildingListPanel'],
  13: 'ScienceLearnPanel',
  14: 'WorldUIEnemy',
  15: 'WorldUIEnemy',
  // Two to merge, or one more.
  16: ['BuildingItem 1700', 'BtnSure', 'BuildingListPanel'],
  18: ['ArmyItem 101', 'ProductingNode'],
  19: 'ProductingNode',
  20: 'Btn',
  21: 'BuildingItem 1800',
  22: 'BtnMoneyTree',
  23: 'BtnHospital',
  24: 'gather',
  // His laboratory stands, so there is no more to do.
  27: 'nothing',
  28: 'one',
  29: 'dailyQuests',
  30: 'allianceBtn',
  31: 'slot101_2',
  35: 'AllianceJoinPopup',
}
/** The search panel's tab. */
const RESOURCES = 2
/** What only happens to a player, has a button of its own, or can be done in many places. */
const WITHOUT_WAY = ['login', 'recharge', 'invite', 'friendSettled', 'speedUp']

/** Every row that can be dealt, and what its "Go" does. */
function dealt({ server, onServer }: Game): [name: string, group: number, go: Go][] {
  const special = (row: number): [number, Go] => [
    guide_free.find(row)?.group ?? 0,
    ({ client }) => client.service('taskGuide').StartSpecialGuide(row),
  ]
  const targets = server.features.flatMap(({ activities = [] }) =>
    activities.flatMap(({ id, targets = [] }) => targets.map(target => ({ ...target, id }))),
  )
  return [
    ...task.rows.map((row): [string, number, Go] => [
      `task ${row.id}`,
      row.guide_group,
      ({ client }) => client.service('taskGuide').StartTaskGuide(row.id),
    ]),
    ...dailyTask.rows
      .filter(onServer.canBeDealt)
      .map((row): [string, number, Go] => [
        `daily quest ${row.id}`,
        row.guide_group,
        ({ client }) => client.service('taskGuide').StartDailyTaskGuide(row.id),
      ]),
    ...targets
      .filter(({ counts }) => !WITHOUT_WAY.includes(counts))
      .map(({ id, counts, record }): [string, number, Go] => [
        `${counts} of activity ${id}`,
        ...special(Number(record?.guideId)),
      ]),
  ]
}

test('every "Go" leads from the world map to where the thing is done', async () => {
  const game = await play()
  const rows = dealt(game)
  expect(rows.filter(([, group]) => !PLACES[group]).map(([name]) => name)).toEqual([])

  // Only what is left to do has a "Go".
  for (const quest of game.client.DATA.UserData.Quests) quest.Num = 0
  await enterWorld(game)
  // The first row of each chain and each kind of start: the weakest monster, the fewest things.
  const starts = new Map(rows.toReversed().map(row => [`${row[1]} ${row[0].replace(/\d.*/, '')}`, row]))
  const wrong = []
  for (const [name, group, go] of starts.values()) {
    if (game.client.screen.find('BtnWorld')) await enterWorld(game)
    game.client.service('taskGuide').ResetGuide()
    go(game)
    const place = await followFinger(game)
    if (place === 'gather')
      expect([name, game.client.service('worldSearchMemory').kind]).toEqual([name, RESOURCES])
    if (![PLACES[group]].flat().includes(place)) wrong.push(`${name}: ${place}`)
    game.client.service('ui').CloseAllUI()
    await game.wait(0.5)
  }
  expect(wrong).toEqual([])

  // A quest for a monster of some level leads to the weakest that counts and that this player still meets.
  const ways = task.rows.filter(({ guide_group: group }) => group === WAYS.beatLevel)
  const levels = []
  for (const { id, condition_num: asked } of ways.filter(
    ({ condition_num }) => condition_num % 3 === 0 && condition_num <= game.client.DATA.UserData.Level,
  )) {
    game.client.service('taskGuide').ResetGuide()
    game.client.service('taskGuide').StartTaskGuide(id)
    await followFinger(game)
    levels.push([asked, Number(/Level (\d+)/.exec(game.text('WorldUIEnemy'))?.[1])])
    game.client.service('ui').CloseAllUI()
    await game.wait(0.5)
  }
  expect(levels).toEqual(levels.map(([asked]) => [asked, Math.max(asked!, 6)]))
  expect(game.errors).toEqual([])
})
