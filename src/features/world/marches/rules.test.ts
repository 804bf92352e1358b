/*
 * Pins the rules for marches to worked numbers. Timed tests fix the clock with `setClock` before
 * they call a rule, because the rules read the time from `DATA`, and then pass in a march built by
 * `record`. Each row overrides only the fields that matter to it.
 */
import { expect, test, vi } from 'vitest'
import { serverMarch } from '#/tests/serverMarch'
import { MarchState, MarchType, tileCentre } from '@/core/world'
import { DATA } from '@/data'
import { facingOf } from '../armies/facing'
import { marchRecordOf } from './MarchRecord'
import { gatheringOf } from './progress'
import { WorldMarchController as rules } from './WorldMarchController'

const { ARRIVED, GATHERING, MARCHING, RALLY_ASSEMBLED, RETURNING } = MarchState

/** From (0, 0) to (10, 0), which is 800 pixels, between the seconds 60 and 140. */
const record = (more: Parameters<typeof serverMarch>[2] = {}) =>
  marchRecordOf(
    serverMarch({ x: 0, y: 0 }, { x: 10, y: 0 }, { marchStartTime: 60, marchArrive: 139, ...more }),
    tileCentre,
  )
function setClock(now: number) {
  vi.spyOn(DATA, 'ServerFloatTime', 'get').mockReturnValue(now)
  vi.spyOn(DATA, 'ServerTime', 'get').mockReturnValue(Math.floor(now))
}

test.each([
  ['before its start', {}, 50, 0],
  ['on its way', {}, 80, 200],
  ['after its end', {}, 200, 800],
  ['that takes no time', { marchArrive: 59 }, 60, 800],
  ['of a rally that waits', { state: RALLY_ASSEMBLED }, 200, 0],
  [
    'recalled just now',
    { state: RETURNING, marchArrive: 140, returnStartTime: 80, returnArriveTime: 99 },
    80,
    200,
  ],
  ['that leaves its target', { state: RETURNING, returnStartTime: 300, returnArriveTime: 379 }, 320, 600],
])('the place of a march %s', (_, more, now, pixelsFromHome) => {
  setClock(now)
  // The centre of tile (0, 0) lies at x = 80, so that is taken off. At second 80 a quarter of the
  // 80 seconds is over, hence 200 of 800 pixels.
  expect(rules.getCurMarchProgress(record(more)).curPos.x - 80).toBeCloseTo(pixelsFromHome)
})

// The march ends at 140: no fight yet 2.1 seconds before that, but one at 1.5, and overdue two
// seconds after.
test.each([
  [MARCHING, MarchType.ATTACK_MONSTER, 137.9, false, false],
  [MARCHING, MarchType.ATTACK_MONSTER, 138.5, true, false],
  [ARRIVED, MarchType.ATTACK_MONSTER, 138.5, false, false],
  [MARCHING, MarchType.GATHER_RESOURCE, 141.9, false, false],
  [MARCHING, MarchType.GATHER_RESOURCE, 142, false, true],
])('state %i, type %i at %f: fights %s, overdue %s', (state, marchType, now, fights, isOverdue) => {
  setClock(now)
  const march = record({ state, marchType })
  expect([rules.isInBattle(march, rules.getCurMarchProgress(march)), rules.checkDelayDelete(march)]).toEqual([
    fights,
    isOverdue,
  ])
})

// The blank entry is skipped before the cut to five, so '4' still gets in and '5' does not.
test.each([
  [{ mc: 7, av: 'a', mavs: ['1', ' ', '2', '3', '4', '5'] }, ['a', '1', '2', '3', '4']],
  [{ mc: 2, mavs: ['1'] }, ['1']],
  [{ av: 'a', mavs: ['1'] }, []],
])('a rally shows at most five avatars, the leader’s first: %j', (rally, avatars) => {
  expect(record(rally).avatars).toEqual(avatars)
})

// A facing includes its upper bound: 22.5 is still `right`, while 30 is `rightup`, 15 short of 45.
test.each([
  [0, 'right', 0],
  [22.5, 'right', 22.5],
  [30, 'rightup', -15],
  [180, 'left', 0],
  [337.5, 'rightbottom', 22.5],
  [350, 'right', -10],
])('a heading of %f° shows %s, turned by %f°', (heading, facing, turn) => {
  expect(facingOf(heading)).toEqual({ facing, turn })
})

test('gathering has a progress only with a speed', () => {
  setClock(150)
  const gathers = (gatherspeed: number) =>
    gatheringOf(record({ state: GATHERING, gatherStartTime: 140, armyLoad: 100, gatherspeed }))
  // In 10 seconds a speed of 3 gathers 30 of 100; the other 70 take 23.3 seconds, rounded up.
  expect([3, 20, 0].map(gathers)).toEqual([
    { share: 0.3, secondsLeft: 24 },
    { share: 1, secondsLeft: 0 },
    undefined,
  ])
})
