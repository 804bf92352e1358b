/*
 * Checks that the scripted battle replaces the server's helpers and keeps the player's own unit.
 */
import { expect, test } from 'vitest'
import type { Battle } from '#/protocol/battle'
import { scriptFirstBattle } from './firstBattle'

test('the helpers are weak enough to fall, whatever the server sent in their place', () => {
  const side = (...units: [uuid: string, maxPower: number][]) => ({
    units: units.map(([uuid, maxPower]) => ({ uuid, maxPower })),
  })
  const { attacker } = scriptFirstBattle({
    attacker: side(['1', 1000], ['2', 1000], ['3', 1000], ['5001', 48]),
    defender: side(),
  } as Partial<Battle> as Battle)
  // The player's 48 stays because it exceeds the minimum of 20. Each helper has exactly the 20
  // that the leader's critical hit deals.
  expect(attacker.units!.map(({ uuid, maxPower }) => [uuid, maxPower])).toEqual([
    ['5001', 48],
    ['1', 20],
    ['2', 20],
    ['3', 20],
  ])
})
