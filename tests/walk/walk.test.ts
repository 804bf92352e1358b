/*
 * Runs the whole walk for each kind of player and fails with all faults at once, while panels not
 * reached are only logged.
 */
import { expect, test } from 'vitest'
import { PLAYER_KINDS } from '#/server/core/Player'
import { builtPanels } from '#/tests/builtPanels'
import { walkAll } from './walkAll'

test.each(PLAYER_KINDS)(
  'every button of the %s player leads somewhere',
  { timeout: 600_000 },
  async player => {
    const { faults, panels } = await walkAll(player)
    console.log(`Not reached: ${builtPanels.filter(name => !panels.has(name)).join(' ')}`)
    expect(faults.join('\n')).toBe('')
  },
)
