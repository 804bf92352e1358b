/*
 * Plays requests against a ready-made alliance on a fake clock and checks ranks, donation limits,
 * level-ups and bonuses. Each test gets a fresh clock, and member() sets up a player with plenty
 * of coins, so that only the limits under test can stop him. The expected numbers rest on the
 * furnished levels and on the content tables, and change with them.
 */
import { beforeEach, expect, test } from 'vitest'
import alliance_science from '#/content/tables/alliance/alliance_science'
import effect_buff_table from '#/content/tables/science/effect_buff_table'
import { newClock, rawLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import type { FakeHost } from '@/engine'
import { join, leave } from '../alliance/membership'
import { allAlliances } from '../alliance/readyMade'
import { buffsOf } from '../player/buffs'
import { meansOf } from '../player/means'
import { scienceIn } from './sciences'

/** In a ready-made alliance the first lacks two donations, the second has room for many, the third is closed. */
const [COIN_GATHERING, PURSES, TRAINING] = [10200, 10100, 10700]
const COIN_GATHERING_BUFF = 143001

let clock: FakeHost
beforeEach(() => {
  clock = newClock()
})

/** A player of this rank among ready-made members; 0 makes him a stranger. */
function member(rank: number) {
  const line = rawLine('finished')
  const alliance = allAlliances(line.server)[0]!
  if (rank) join(alliance, line.player, rank)
  meansOf(line.player).resources.coin = 1e9
  const donate = (scienceId: number, type = 1) => line.ask('ALLIANCE_DOANTE_SCIENCE', { scienceId, type })
  return { ...line, alliance, donate }
}

test.each([
  ['ALLIANCE_GET_SCIENCE', 1],
  ['ALLIANCE_SCIENCE_INFO', 1],
  ['ALLIANCE_DOANTE_SCIENCE', 1],
  ['ALLIANCE_UPLEVEL_DONE', 1],
  ['ALLIANCE_RECOMMEND', 3],
  ['ALLIANCE_UPLEVEL_SCIENCE', 4],
] as const)('%s needs rank %i', (name, lowest) => {
  // He starts as a stranger, so the first attempt must fail for want of an alliance, whatever the
  // request.
  const { ask, alliance, player } = member(0)
  const science = scienceIn(alliance, COIN_GATHERING)
  // The two level-up requests also need a science in the right state, or they would be refused for
  // that instead of the rank.
  if (name === 'ALLIANCE_UPLEVEL_SCIENCE') science.exp = 400
  if (name === 'ALLIANCE_UPLEVEL_DONE') science.status = 1
  const attempt = () => ask(name, { scienceId: COIN_GATHERING, type: 1 })
  expect(attempt()).toBe('You are not in an alliance')
  // One rank below the needed one, but at least 1. Where 1 is enough, there is no lower rank to
  // refuse.
  join(alliance, player, Math.max(1, lowest - 1))
  if (lowest > 1) expect(attempt()).toBe('Your rank doesn’t allow this')
  alliance.members.set(player, lowest)
  expect(attempt()).toBeTypeOf('object')
})

test('donations keep to their prices and limits, which begin anew each day', () => {
  const { alliance, ask, donate, player, told } = member(1)
  const { resources } = meansOf(player)
  expect(donate(TRAINING)).toMatch('has changed')
  // Twenty are regular and bring 10 honour each, 200 in all. The 21st is beyond them and adds a
  // single point of experience.
  const coinDonations = Array.from({ length: 21 }, () => donate(PURSES))
  expect(coinDonations.slice(-2)).toMatchObject([
    { addExp: 10, addPoint: 10 },
    { addExp: 1, addPoint: 0 },
  ])

  const { gold, honor } = resources
  const goldDonations = Array.from({ length: 21 }, () => donate(PURSES, 2))
  // With 200 honour earned by coins and a limit of 400, the first 20 gold donations bring 10 each
  // and the 21st none, though it still gives full experience. The 21 cost 116 gold together.
  expect([gold - resources.gold, resources.honor - honor]).toEqual([14 + 17 * 6, 200])
  expect(goldDonations.at(-1)).toMatchObject({ addExp: 10, addPoint: 0 })
  resources.gold = 5
  expect(donate(PURSES, 2)).toBeTypeOf('string')
  const counts = { alDiamondDonateNum: 21, alDonateDailyHonor: 400 }
  expect(ask('ALLIANCE_SCIENCE_INFO')).toEqual(counts)
  // They go with him into his next alliance.
  leave(alliance, player)
  join(alliance, player)
  expect(told('PUSH_ALLIANCE_DIAMOND_DONATE_NUM').at(-1)).toEqual(counts)

  clock.advance(DAY)
  expect(ask('ALLIANCE_SCIENCE_INFO')).toEqual({ alDiamondDonateNum: 0, alDonateDailyHonor: 0 })
})

test('a ready-made officer raises a full science, whose bonus lasts as long as the membership', () => {
  const { donate, player, alliance, told } = member(1)
  const bonus = () => buffsOf(player).find(({ id }) => id === COIN_GATHERING_BUFF)?.val ?? 0
  const before = bonus()
  // Two donations fill the level. The third meets a full science that has not been started,
  // because the officer waits 20 seconds.
  expect([donate(COIN_GATHERING), donate(COIN_GATHERING), donate(COIN_GATHERING)][2]).toMatch('is full')
  clock.advance(20 + 600)
  // The pushes leave out the donor, whose reply has the record, so he sees just the start and the
  // finish of the level.
  expect(told('PUSH_ALLIANCE_SCIENCEDATA').map(({ scs }) => scs[0])).toMatchObject([
    { status: 1 },
    { lv: 2, exp: 0 },
  ])
  expect(told('PUSH_BUFF')).toEqual([{ id: COIN_GATHERING_BUFF, val: before + 100 }])
  leave(alliance, player)
  // The bonus before already held 100 from level 1, and level 2 makes it 200. Leaving takes all of
  // it, which ends 100 below the start.
  expect(bonus()).toBe(before - 100)
  expect(told('PUSH_BUFF')).toContainEqual({ id: COIN_GATHERING_BUFF, val: before - 100 })
})

test('a level that gold has finished is not finished again by its timer', () => {
  const { ask, alliance } = member(4)
  const science = Object.assign(scienceIn(alliance, COIN_GATHERING), { exp: 400 })
  // Each request succeeds once. Repeated, the first finds the science rising already, and the
  // second finds it no longer rising.
  for (const name of ['ALLIANCE_UPLEVEL_SCIENCE', 'ALLIANCE_UPLEVEL_DONE'] as const) {
    expect(ask(name, { scienceId: COIN_GATHERING })).toBeTypeOf('object')
    expect(ask(name, { scienceId: COIN_GATHERING })).toMatch('has changed')
  }
  // The timer of the start fires now, but it remembers level 1 and the science is at 2, so it does
  // nothing. Otherwise the level would be 3.
  clock.advance(600)
  expect(science.lv).toBe(2)
})

test('the city’s page lists every bonus that an alliance’s research gives', () => {
  const listed = effect_buff_table.rows.map(({ buff_id }) => buff_id)
  // Comparing the rows themselves with an empty list makes a failure show which ones are missing.
  expect(alliance_science.rows.filter(({ parm1 }) => !listed.includes(parm1))).toEqual([])
})
