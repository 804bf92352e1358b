import { expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'
import { freeUnitsOf } from '../battle/forces'
import { islandOf } from '../home/islands'
import { admit, isHealing, wardsOf } from './wards'

const HOSPITAL = 2101

/** Wounds the whole army, and counts each minute who is fit again. `treat` runs each minute. */
function recovery({ hasHospital = true, treat = (_: ReturnType<typeof rawLine>) => {} }) {
  const clock = newClock()
  const line = rawLine('finished')
  const { player } = line
  const { buildings, troops } = islandOf(player)
  const hospital = [...buildings.values()].find(({ buildingId }) => buildingId === HOSPITAL)!
  hospital.broken = Number(!hasHospital)
  for (const unit of troops) unit.state = 1
  admit(player, troops)
  return Array.from({ length: 30 }, () => {
    treat(line)
    clock.advance(60)
    return freeUnitsOf(player).length
  })
}

test('no army is weaker for its hospital, and each occupied bed makes it stronger sooner', () => {
  const without = recovery({ hasHospital: false })
  const unused = recovery({})
  const used = recovery({
    treat({ ask, player }) {
      const waiting = wardsOf(player).filter(ward => ward.orderId !== '0' && !isHealing(ward))
      if (waiting.length > 0) ask('ARMY_HEAL_LIST', { ids: waiting.map(({ id }) => id) })
    },
  })
  expect(without.at(-1)).toBe(unused.at(-1))
  expect(unused.every((fit, minute) => fit >= without[minute]!)).toBe(true)
  expect(used.every((fit, minute) => fit >= without[minute]!)).toBe(true)
  expect(used).not.toEqual(without)
})
