import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { DATA } from '@/data'

beforeEach(startAnew)

test('the answer to an attack starts the fight; what is no answer is never shown', () => {
  const told = ['NBattle_StartAdventure {"type":0,"data":{"a":1}}', 'STARTADVENTURE {"a":1}']
  expect(pushed('STARTA_PVE_OBSTACLE', { a: 1 })).toEqual(told)
  for (const text of ['<html>', '', '100474']) expect(pushed('STARTA_PVE_OBSTACLE', text)).toEqual([])
  expect(pushed('ADVENTURECLICK', '100474', 3)).toEqual([])
})

test('an adventure tells of one level or two', () => {
  pushed('ADVENTURE', { nextAdventure: { itemId: 4, stat: 1 } })
  expect(DATA.UserData.PVEData).toEqual(new Map([[4, true]]))
})
