/*
 * Plays server answers about fights through `pushed` and compares the strings it returns with the
 * messages, events and tips expected. State is reset before each test, so the store check in the
 * last one sees only its own push.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { DATA } from '@/data'

beforeEach(startAnew)

test('the answer to an attack starts the fight; plain words in its place are shown', () => {
  const told = ['NBattle_StartAdventure {"type":0,"data":{"a":1}}', 'STARTADVENTURE {"a":1}']
  expect(pushed('STARTA_PVE_OBSTACLE', { a: 1 })).toEqual(told)
  // Text in place of an object ends as a tip, and no fight starts.
  expect(pushed('STARTA_PVE_OBSTACLE', 'No fights today')).toEqual(['tip "No fights today"'])
  expect(pushed('STARTA_PVE_OBSTACLE', '')).toEqual([])
  // With 3 as the third argument, even a text payload shows no tip.
  expect(pushed('ADVENTURECLICK', '100474', 3)).toEqual([])
})

test.each([
  [
    'STARTA_PVE_OBSTACLE_ATTACK',
    ['NBattle_ClickAdventure {"type":0,"data":{"data":[5]}}', 'ADVENTURECLICK {"data":[5]}'],
  ],
  ['RemoveHomeObstaclePointServer', ['RemoveHomeObstacle 5']],
  ['GET_ORDER', ['GetOrderResponse']],
] as const)('%s is told', (name, events) => {
  expect(pushed(name, { data: [5] })).toEqual(events)
})

test('an adventure tells of one level or two', () => {
  pushed('ADVENTURE', { nextAdventure: { itemId: 4, stat: 1 } })
  // `adventure` is absent here, so one entry is stored: item 4, whose `stat` of 1 reads back as
  // true.
  expect(DATA.UserData.PVEData).toEqual(new Map([[4, true]]))
})
