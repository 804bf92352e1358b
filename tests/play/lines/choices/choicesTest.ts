import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { lastingPanels } from '../lastingPanels'
import { Chooser } from './Chooser'

/**
 * A refused request for coins is listed again by a renewal only, and each login leads the VIP screen back to the page of
 * the player's own level.
 */
const RIGHTLY_CHANGED = ['AllianceHelpPanel', 'VipMainPanel']

/** Each half of the panels has a test file, since a file runs in one thread. */
export const choicesTest = (half: 0 | 1): void =>
  test('after each renewal the player finds the same tab, the same choice and the same action under his finger', async () => {
    const [calm, renewed] = [await play({ player: 'rich' }), await play({ player: 'rich' })]
    const renew = async () => {
      // As at midnight, and after a lost line.
      renewed.push('LOGIN', JSON.parse(JSON.stringify(renewed.server.stateOf(renewed.player))))
      await renewed.wait(0.8)
    }
    const faults: string[] = []
    for (const name of lastingPanels.filter((_, i) => i % 2 === half)) {
      const [one, other] = [new Chooser(calm, name, () => calm.wait(0.8)), new Chooser(renewed, name, renew)]
      await one.tryAll()
      await other.tryAll()
      if (RIGHTLY_CHANGED.includes(name)) continue
      const at = one.log.findIndex((line, i) => line !== other.log[i])
      // A panel that has nothing left to show has closed.
      if (at < 0 || other.log[at] === undefined) continue
      const tap = one.log.slice(0, at).findLast(line => line.includes(': '))
      faults.push(`${name} after ${tap}\n- ${one.log[at]}\n+ ${other.log[at]}`)
    }
    expect([...calm.errors, ...renewed.errors, ...faults]).toEqual([])
  })
