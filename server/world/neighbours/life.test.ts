/*
 * Plays the neighbours' life through up to 85 days of fake time and checks what a visiting player
 * finds. Each scene puts a player into the first ready-made alliance; its comeBackOn() moves the
 * clock to a day and logs him in, which lets the neighbours catch up. Scenes within a test share
 * one clock, so days must be visited in rising order.
 */
import { beforeEach, expect, test } from 'vitest'
import type { HelpRecord } from '#/protocol/allianceHelp'
import type { RankedPlayer } from '#/protocol/core'
import { newClock, settledLine } from '#/tests/rawLine'
import { DAY, HOUR } from '@/core/const/time'
import type { FakeHost } from '@/engine'
import { join } from '../../alliance/membership'
import { allAlliances, neighboursIn } from '../../alliance/readyMade'
import { allianceSciencesOf } from '../../allianceScience/sciences'
import { defenceOf } from '../../battle/defence'
import { unitsIn } from '../../battle/forces'
import { seconds } from '../../core/time'
import { islandOf } from '../../home/islands'
import { meansOf } from '../../player/means'
import { progressOf } from '../../player/progress'
import { fortressesOf } from '../../territory/land'
import { lifeOf } from '../age'
import { neighboursOf } from './neighbours'

/** What `npm run month 90 1.5` prints, a player who comes three times in two days, and what twice as many visits bring. */
const DAYS: [day: number, level: number, power: number, often: number][] = [
  [1, 11, 3.2e3, 7.3e3],
  [10, 18, 527e3, 2e6],
  [30, 27, 18.8e6, 125e6],
  [60, 38, 609e6, 6.2e9],
  [85, 45, 5e9, 76.7e9],
]

let clock: FakeHost
beforeEach(() => void (clock = newClock()))

/** A player among the neighbours who comes back on the days of the table. */
function scene() {
  const line = settledLine('finished')
  const alliance = allAlliances(line.server)[0]!
  join(alliance, line.player)
  meansOf(line.player).resources.coin = 1e15
  const begin = clock.now()
  const comeBackOn = (day: number, level = 12) => {
    progressOf(line.player).level = level
    // The clock counts in milliseconds, workOn() in seconds. Days count from `begin`, so day 10
    // after day 1 moves on nine days.
    clock.workOn((begin + 1000 * day * DAY - clock.now()) / 1000)
    line.ask('LOGIN', { token: line.player.account })
    line.server.memory.caughtUp(line.player)
  }
  return { ...line, alliance, comeBackOn }
}

test('on any day the world and the alliance have somebody stronger and somebody weaker than a player', () => {
  const { ask, alliance, comeBackOn } = scene()
  for (const [day, , power, often] of DAYS) {
    comeBackOn(day)
    const { list }: { list: RankedPlayer[] } = ask('POWER_RANK', { start: 0, end: 99 })
    const [allies, all] = [neighboursIn(alliance).map(one => islandOf(one).power), list.map(one => one.power)]
    // These powers come from the table; the scene's own player doesn't have to reach them.
    for (const own of [power, often]) {
      // The day is in both arrays only so that a failure shows it.
      expect([day, Math.min(...all) < own, Math.max(...all) > own]).toEqual([day, true, true])
      expect([day, Math.max(...allies) > own]).toEqual([day, true])
      if (day > 1) expect([day, Math.min(...allies) < own]).toEqual([day, true])
    }
  }
})

test('allies research and build on, ask for what their level needs, and leave sciences to donate to', () => {
  const { ask, alliance, comeBackOn } = scene()
  const seen = DAYS.map(([day, level]) => {
    comeBackOn(day, level)
    const sciences = [...allianceSciencesOf(alliance).values()]
    const { coinHelps }: { coinHelps: HelpRecord[] } = ask('ALLIANCE_GET_HELPLIST')
    // This sends a real request for each science; an answer that is an object counts as accepted.
    const open = sciences.filter(
      ({ sid }) => typeof ask('ALLIANCE_DOANTE_SCIENCE', { scienceId: sid, type: 1 }) === 'object',
    )
    expect(open.length).toBeGreaterThan(1)
    return {
      levels: sciences.reduce((sum, { lv }) => sum + lv, 0),
      help: Math.max(...coinHelps.map(({ num }) => num)),
      fortresses: fortressesOf(alliance).filter(
        ({ construction: { cur_def, max_def } }) => cur_def === max_def,
      ).length,
    }
  })
  for (const [i, { levels, help }] of seen.entries()) {
    // On the first day there is no earlier entry, so the sum must exceed 6. After that it must
    // rise each time, while the largest help may stay equal. An empty help list gives -Infinity
    // and fails.
    expect(levels).toBeGreaterThan(seen[i - 1]?.levels ?? 6)
    expect(help).toBeGreaterThanOrEqual(seen[i - 1]?.help ?? 1)
  }
  expect(seen.map(({ fortresses }) => fortresses)).toEqual([2, 2, 2, 3, 3])
})

test('whoever looks often finds the same neighbours as one who comes after weeks, and the beaten have recovered', () => {
  const [often, once] = [scene(), scene()]
  // levelAt() reckons from the days since the world began, so the number of catch-ups in between
  // must not show here.
  const stateOf = ({ server }: typeof often) =>
    neighboursOf(server).map(one => [progressOf(one).level, islandOf(one).power])
  for (const day of [1, 2, 3, 9, 10]) often.comeBackOn(day)
  // The catch-up on day 20 has to mend these units through rest().
  for (const unit of neighboursOf(often.server).flatMap(one => islandOf(one).troops)) unit.state = 1
  // The first call moves the shared clock ten days on, the second finds it there and only logs in.
  for (const line of [often, once]) line.comeBackOn(20)
  expect(stateOf(often)).toEqual(stateOf(once))

  // Who plays on sees them get on without a new login.
  clock.advance(2 * HOUR)
  often.ask('GET_WORLD_INFO', { x: 57, y: 529, k: 1, width: 10, height: 14 })
  // liveOn() sets `lived` only once an hour has passed, so equality shows that the map request ran
  // it.
  expect(lifeOf(often.server).lived).toBe(seconds())

  const [neighbour] = neighboursOf(often.server)
  expect(unitsIn(defenceOf(neighbour!)).length).toBeGreaterThan(3)
})
