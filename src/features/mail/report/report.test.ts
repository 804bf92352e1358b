/*
 * Checks which widgets a report gets, where the sides stand and who wins, and how an army list
 * groups units. The helpers build small reports by hand. The layout cases are worked out while the
 * tests are collected, before beforeAll runs; the other two tests read game data and tables in
 * their own bodies, after gameCanvas().
 */
import { beforeAll, expect, test } from 'vitest'
import type { ReportSide, ReportStr } from '#/protocol/battle'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { NBattleReportType as Type } from '@/core/const/battle'
import { DATA } from '@/data'
import { battleLayout, type Placed, scoutLayout } from './layout'
import { getPlayerByLeftRight, isWinner } from './NBattleReportBiz'
import { getArmyList } from './widgets/NBPWidgetArmyList'

// The void drops the result, since Vitest would wait for a returned promise and call a returned
// function as teardown.
beforeAll(() => void gameCanvas())

const side = (uid: number | string, ...players: number[]): ReportSide => ({
  uid,
  attackPointNum: 5,
  players: players.map(uid => ({ uid })),
})
/**
 * The attackers are listed as 1, 2, 1, so the layouts also prove that a repeated player gets one
 * list only.
 */
const report = (fightType: number, more: Partial<ReportStr> = {}): ReportStr => ({
  battle: { ver: 1, fightType, result: 1, attacker: side(1, 1, 2, 1), defender: side(3, 3) },
  ...more,
})
const names = (layout: Placed[]) =>
  layout.map(({ prefab, addonKey }) => addonKey ?? prefab.replace(/.*Prefab(NBattleMail)?/, '')).join(' ')

// The type 1 is no member of NBattleReportType, hence the empty layout.
test.each([
  [battleLayout(report(Type.PvP)), 'SummaryPvP PropList _attacker_0 _attacker_1 _defender_0'],
  [battleLayout(report(Type.Throne)), 'SummaryPvP _attacker_0 _attacker_1 _defender_0'],
  [battleLayout(report(Type.PvB_Alliance)), 'SummaryPvP PropList _attacker_0 _attacker_1 BossDamage'],
  [battleLayout(report(1)), ''],
  [scoutLayout(report(Type.PvP)), 'Scout PropList _defender_0'],
  [scoutLayout(report(Type.Throne)), 'Scout _defender_0'],
  [scoutLayout(report(Type.PvP, { flag: 1 })), 'Scout'],
  [scoutLayout(report(Type.PvP, { shieldTime: 9 })), 'Scout SuperScoutItem'],
])('layout %#', (layout, expected) => expect(names(layout)).toBe(expected))

test('the side that the player leads or is in stands on the left; only its members win with it', () => {
  const own = Number(DATA.UserData.UID)
  const seen = (attacker: ReportSide) => {
    const detail = { reportStr: { battle: { ...report(Type.PvP).battle, attacker } } }
    return [isWinner(detail), getPlayerByLeftRight(detail, false)?.uid]
  }
  // The player is a member in the first case, only the leader in the second, and absent in the
  // third, which moves the attacker to the right.
  expect([side(1, 1, own), side(own), side(1, 1)].map(seen)).toEqual([
    [true, 3],
    [false, 3],
    [false, 1],
  ])
})

test('an army list groups units by fate, then by level', () => {
  const reportStr = report(Type.PvP)
  const stack = (armyId: number, fates: number[], uid = 1) => ({
    uid,
    armyId,
    uuid: '',
    uuids: fates.map(isDead => ({ uuid: '', isDead })),
  })
  // Without uuids it counts as one unit, by its own isDead.
  const soldier = { uid: 1, armyId: 10002, uuid: '', isDead: 1 }
  // An isDead of 3 falls into state 0 just as 0 does, so 10003 ends as '10003 0 2'. The stack of
  // uid 2 must not appear.
  reportStr.battle.attacker.units = [
    stack(10001, [1, 2, 0]),
    soldier,
    stack(10003, [0, 3]),
    stack(10005, [0], 2),
  ]
  const groups = getArmyList({ reportStr }, { uid: 1 }).map(group => Object.values(group).join(' '))
  expect(groups).toEqual(['10003 0 2', '10001 0 1', '10001 1 1', '10002 2 1', '10001 2 1'])
})
