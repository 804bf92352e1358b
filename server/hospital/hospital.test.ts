/*
 * Checks the hospital by wounding a whole army on a test clock and watching who recovers when. The
 * first test compares armies with no hospital, an unused one and a used one; the others cover new
 * beds and late treatments. The order of the setup matters: whether the hospital is broken must be
 * settled before the wounding, because `admit` fills the beds at once.
 */
import { expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'
import { ArmyState } from '@/data/home'
import { freeUnitsOf } from '../battle/forces'
import { islandOf } from '../home/islands'
import { progressOf } from '../player/progress'
import { earn } from '../player/purse'
import { admit, isHealing, restOf, wardsOf } from './wards'

type Line = ReturnType<typeof rawLine>

const HOSPITAL = 2101
/** The second level of the research that grants beds; the first is learned. */
const MORE_BEDS = 329002

const hospitalOf = ({ player }: Line) =>
  [...islandOf(player).buildings.values()].find(({ buildingId }) => buildingId === HOSPITAL)!

/** Another player has hurt the whole army. */
function hurtAll({ player }: Line) {
  const { troops } = islandOf(player)
  // `admit` doesn't set this state itself; it only turns those who get a bed into patients.
  for (const unit of troops) unit.state = ArmyState.Injured
  admit(player, troops)
  return troops
}

/** Wounds the whole army, and counts each minute who is fit again. `treat` runs each minute. */
function recovery({ hasHospital = true, treat = (_: Line) => {} }) {
  const clock = newClock()
  const line = rawLine('finished')
  hospitalOf(line).broken = Number(!hasHospital)
  hurtAll(line)
  // Entry 0 is the count after the first minute. A unit of level 2 rests 80 seconds without a bed
  // and so belongs to entry 1, while 40 seconds in a treated bed bring it into entry 0.
  return Array.from({ length: 30 }, () => {
    treat(line)
    clock.advance(60)
    return freeUnitsOf(line.player).length
  })
}

test('no army is weaker for its hospital, and each occupied bed makes it stronger sooner', () => {
  const without = recovery({ hasHospital: false })
  const unused = recovery({})
  const used = recovery({
    treat({ ask, player }) {
      // Empty wards and running heals must be left out, as `startHeal` refuses both.
      const waiting = wardsOf(player).filter(ward => ward.orderId !== '0' && !isHealing(ward))
      if (waiting.length > 0) ask('ARMY_HEAL_LIST', { ids: waiting.map(({ id }) => id) })
    },
  })
  expect(without.at(-1)).toBe(unused.at(-1))
  expect(unused.every((fit, minute) => fit >= without[minute]!)).toBe(true)
  expect(used.every((fit, minute) => fit >= without[minute]!)).toBe(true)
  // The comparisons above would also pass if treatment changed nothing, so this one demands a
  // difference.
  expect(used).not.toEqual(without)
})

test.each<[string, (line: Line) => void]>([
  ['bought', ({ ask }) => ask('ORDER_QUEUE_ADD', { type: 1, useGold: 1 })],
  ['researched', ({ ask }) => ask('Science_LevelUp', { scienceId: MORE_BEDS, gold: 1000 })],
  ['in a repaired hospital', line => line.ask('BUILD_REPAIR', { id: hospitalOf(line).id })],
])('whoever lies outside gets a bed that is %s, and the player is told', (how, open) => {
  newClock()
  const line = rawLine('finished')
  Object.assign(progressOf(line.player), { level: 13 })
  earn(line.player, { coin: 1e9, gold: 1000 })
  // The setup depends on the name of the case: only a name with 'repaired' starts with a broken
  // hospital, where nobody has a bed at first.
  hospitalOf(line).broken = Number(how.includes('repaired'))
  const troops = hurtAll(line)
  // Reads the states anew at each call, so it can be asked before and after the beds open.
  const patients = () => troops.filter(({ state }) => state === ArmyState.Hospital).map(({ id }) => id)
  const before = patients()
  open(line)
  const taken = patients().filter(id => !before.includes(id))
  expect(taken.length).toBeGreaterThan(0)
  const told = line.told('ARMY_INFO_LIST').flatMap(({ updateArmys }) => updateArmys)
  // `sort` compares the ids as text while `taken` keeps the order of `troops`, so both orders have
  // to agree.
  expect(told.map(({ id }) => id).sort()).toEqual(taken)
  expect(wardsOf(line.player).every(({ orderId }) => orderId !== '0')).toBe(true)
})

test('a treatment that begins late takes no longer than the rest that is left', () => {
  const clock = newClock()
  const line = rawLine('finished')
  hurtAll(line)
  const [ward] = wardsOf(line.player)
  const unit = islandOf(line.player).units.get(Number(ward!.orderId))!
  // Leaves 30 seconds of rest. A unit of level 5 would rest 200 seconds and need 100 in bed; after
  // 170 seconds the smaller of 100 and 30 counts.
  clock.advance(restOf(line.player, unit) - 30)
  const { startTime, endTime, durationTime } = line.ask('ARMY_HEAL', { id: ward!.id })
  expect([endTime - startTime, durationTime]).toEqual([30, 30])
})
