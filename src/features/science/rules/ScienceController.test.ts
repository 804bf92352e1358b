/*
 * Tests the research rules against a small science table and a made-up player. The table has one
 * group of three levels, 301 to 303, that builds on two others. The services read the variable
 * `player` at each call, so a test changes the player's state by writing to it, and beforeEach
 * restores it.
 */
import { beforeEach, expect, test } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { TABLE } from '@/core/table'
import { purgeServices, replaceService } from '@/framework/service'
import { ScienceController } from './ScienceController'

const HOUSES = 300
const [PLAN, COIN] = [7, 100]

/** Three levels of a group that builds on another, and that one. */
const group = (more = {}) =>
  smallTable(
    'science',
    ...[1, 2, 3].map(level => ({
      id: HOUSES + level,
      group_id: HOUSES,
      tree_type: 1,
      level,
      max_level: 3,
      is_open: 1,
      unlock_level: 5,
      condition_science: '401,402,999',
      item_id: PLAN,
      item_amount: 2,
      coin: COIN,
      name: 'houses',
      ...more,
    })),
    { id: 401, group_id: 401, tree_type: 2, level: 1, max_level: 1, name: 'saws' },
    { id: 402, group_id: 402, tree_type: 2, level: 2, max_level: 2, name: 'nails' },
  )

/**
 * `learned` maps a group to the id of its last learned science.
 */
let player: { Level: number; coins: number; plans: number; learned: Record<number, number> }

beforeEach(() => {
  purgeServices()
  player = { Level: 5, coins: COIN, plans: 2, learned: { 401: 401, 402: 402 } }
  smallTable('item', { id: PLAN, icon: 'plan' })
  group()
  // Joins the text id and its values, so an expected "100090 5" checks both the message and its
  // argument.
  replaceService('local', { getText: (id: string, ...values: unknown[]) => [id, ...values].join(' ') } as any)
  replaceService('userData', {
    // A getter, because a test may change the level after the service has been set up.
    get Level() {
      return player.Level
    },
    Resource: { getResource: () => player.coins },
    getMaxLevel: () => 30,
    getItemAmount: () => player.plans,
    getScienceByGroupId(group: number) {
      // A group that was never begun gives undefined, which the controller counts as id 0.
      const id = player.learned[group]
      return id && { ScienceId: id, Data: TABLE.getTableDataById('science', id) }
    },
  } as any)
})

const ids = (rows: Iterable<{ id: number }>) => [...rows].map(({ id }) => id)

test('levels follow one another', () => {
  const { GetCurScienceDataByGroupId, GetNextScienceDataByGroupId, GetScienceDataByGroupId } =
    ScienceController
  const state = () => [GetCurScienceDataByGroupId(HOUSES)?.id, GetNextScienceDataByGroupId(HOUSES)?.id]
  // With nothing learned, the way to level 2 takes both 301 and 302.
  expect([state(), ids(GetScienceDataByGroupId(HOUSES, 2))]).toEqual([
    [undefined, 301],
    [301, 302],
  ])
  player.learned[HOUSES] = 301
  expect([state(), ids(GetScienceDataByGroupId(HOUSES, 3))]).toEqual([
    [301, 302],
    [302, 303],
  ])
  player.learned[HOUSES] = 303
  expect(state()).toEqual([303, undefined])
})

test('a page of the tree shows what comes next, or the end', () => {
  const shown = () => ids(ScienceController.getScienceArrByType(1).values())
  // Groups 401 and 402 have tree_type 2, so they don't appear on page 1.
  expect(shown()).toEqual([301])
  player.learned[HOUSES] = 303
  expect(shown()).toEqual([303])
})

// Each case breaks one condition of a player who could otherwise learn level 1. The 31 lies just
// above the highest level of 30. Condition 999 has no row and is passed over, so with 402
// unlearned the message names "nails" at level 2. Item 8 is not in the item table, so holding none
// doesn't matter.
test.each([
  ['nothing is missing', {}, {}, ''],
  ['all is learned', {}, { learned: { 300: 303 } }, '100087'],
  ['it is closed', { is_open: 0 }, {}, '100088'],
  ['nobody reaches the level', { unlock_level: 31 }, {}, '100089'],
  ['the level is too low', {}, { Level: 4 }, '100090 5'],
  ['another comes first', {}, { learned: { 401: 401 } }, '100091 2 nails'],
  ['a plan is missing', {}, { plans: 1 }, '101064'],
  ['it takes no item', { item_id: 8 }, { plans: 0 }, ''],
  ['a coin is missing', {}, { coins: COIN - 1 }, '101064'],
])('what can be learned: %s', (_, more, has, errStr) => {
  group(more)
  // This replaces `learned` as a whole. The complete group is reported before prerequisites are
  // looked at, so losing 401 and 402 there changes nothing.
  Object.assign(player, has)
  expect(ScienceController.GetScienceCanLearnByGroupId(HOUSES)).toEqual({ result: errStr === '', errStr })
})
