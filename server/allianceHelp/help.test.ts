/*
 * Plays help between allies and the newcomers' gift through the requests of clients on one server,
 * with a clock that the tests move by hand. Refusals come back as the text a player reads, so the
 * tests compare answers and refusals alike. Where a test needs a membership to begin or end, it
 * calls `join` and `leave` directly.
 */
import { beforeEach, expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import type { FakeHost } from '@/engine'
import { join, leave } from '../alliance/membership'
import { ownAlliance } from '../alliance/rights'
import { mailsOf } from '../mail/mails'
import { meansOf } from '../player/means'
import { progressOf } from '../player/progress'

/**
 * `forCoins` compares `qid` with the number 0, so this text has to be converted before the answer
 * runs.
 */
const COINS = { type: 0, qid: '0' }

let clock: FakeHost
beforeEach(() => {
  clock = newClock()
})

/**
 * The rich player already leads an alliance. The recruit is put on the same server and joins with
 * rank 1, past the conditions for joining.
 */
function twoMembers() {
  const leader = rawLine('rich')
  const recruit = rawLine('finished', leader.server)
  const alliance = ownAlliance(leader.player)
  join(alliance, recruit.player)
  return { leader, recruit, alliance }
}
/**
 * The first argument is the helper, the second the uid of the asker.
 */
const help = ({ ask }: ReturnType<typeof rawLine>, helpedUid: number) =>
  ask('ALLIANCE_HELP_MEMBER', { helpedUid, ...COINS })

// The parameters below hold the keys for all of these requests at once, so one call suits each
// name.
test.each([
  'ALLIANCE_GET_HELPLIST',
  'ALLIANCE_HELP_APPLY',
  'ALLIANCE_HELP_MEMBER',
  'ALLIANCE_HELP_RECEIVE',
  'ALLIANCE_SHOP',
  'ALLIANCE_BUYSHOP',
] as const)('%s is refused to a stranger', name =>
  expect(rawLine().ask(name, { ...COINS, helpedUid: 1, shopId: 1, amount: 1 })).toBe(
    'You are not in an alliance',
  ),
)

test('coins pass from helper to asker once, within the limits of the day', () => {
  const { leader, recruit } = twoMembers()
  const [giver, taker] = [meansOf(leader.player).resources, meansOf(recruit.player).resources]
  const [coins, honour] = [giver.coin + taker.coin, giver.honor]
  // Five rounds use up both limits of the day: five requests for the recruit, and 5 times 20
  // honour for the leader.
  for (let i = 0; i < 5; i++) {
    recruit.ask('ALLIANCE_HELP_APPLY', COINS)
    expect([recruit.ask('ALLIANCE_HELP_APPLY', COINS), recruit.ask('ALLIANCE_HELP_RECEIVE', COINS)]).toEqual(
      Array(2).fill('Wait for an ally to help you'),
    )
    // Nobody can answer his own request, which looks to him like one that is gone.
    expect(help(recruit, recruit.player.uid)).toMatch('no longer open')
    expect(help(leader, recruit.player.uid)).toEqual({ alHelpCoinDailyHonor: 20 * (i + 1) })
    expect(help(leader, recruit.player.uid)).toMatch('no longer open')
    // Collecting ends the round, as an uncollected request would block the next one.
    recruit.ask('ALLIANCE_HELP_RECEIVE', COINS)
    expect(recruit.ask('ALLIANCE_HELP_RECEIVE', COINS)).toMatch('no longer open')
  }
  // Has to come before the leader's sixth help, whose coins go to somebody else and would lower
  // this sum.
  expect(giver.coin + taker.coin).toBe(coins)
  expect(recruit.ask('ALLIANCE_HELP_APPLY', COINS)).toBe('No requests left today')
  help(leader, leader.ask('ALLIANCE_GET_HELPLIST').coinHelps[0].uid)
  // The sixth help brought no honour, or this would be 120 more.
  expect(giver.honor).toBe(honour + 100)

  // A whole day changes the date at whatever hour the test began.
  clock.advance(DAY)
  expect(recruit.told('LOGIN')).toMatchObject([{ allianceInfo: { selfCoinHelp: { todayRequestCount: 0 } } }])
})

test('nobody helps far above his level, and a request ends when its asker leaves', () => {
  const { leader, recruit, alliance } = twoMembers()
  leader.ask('ALLIANCE_HELP_APPLY', COINS)
  expect(help(recruit, leader.player.uid)).toMatch('too many levels')

  recruit.ask('ALLIANCE_HELP_APPLY', COINS)
  leave(alliance, recruit.player)
  // The end of the recruit's request reaches the ally who stayed.
  expect(leader.told('PUSH_ALLIANCE_HELP_REMOVE')).toMatchObject([{ uid: recruit.player.uid }])
  clock.advance(60)
  join(alliance, recruit.player)
  // Joining again doesn't bring the old request back.
  expect(recruit.ask('ALLIANCE_GET_HELPLIST').selfCoinHelp.requestHelp).toBeUndefined()
})

test('coins that an ally has sent follow by mail whoever leaves before he has claimed them, once', () => {
  const { leader, recruit, alliance } = twoMembers()
  const { requestHelp } = recruit.ask('ALLIANCE_HELP_APPLY', COINS).selfCoinHelp
  help(leader, recruit.player.uid)
  // The second round leaves with nothing to collect, so a repeated payment would show up as a
  // second mail.
  for (const _ of [1, 2]) {
    leave(alliance, recruit.player)
    join(alliance, recruit.player)
  }
  expect(recruit.ask('ALLIANCE_HELP_RECEIVE', COINS)).toMatch('no longer open')
  // Mails without coins drop out, so other letters don't disturb the count.
  const gifts = [...mailsOf(recruit.player).values()].flatMap(
    ({ rewardStr }) => rewardStr?.resource?.coin ?? [],
  )
  expect(gifts).toEqual([requestHelp.num])
})

test('the gift for newcomers comes once, from its level on', () => {
  const { ask, player } = rawLine('new')
  const claim = () => ask('ALLIANCE_RECEIVE_FAKE_GIFT')
  expect(claim()).toMatch('No gift')
  progressOf(player).level = 6
  // The claims run from left to right, so the second one meets a gift already taken.
  expect([claim(), claim()]).toMatchObject([{ fakeAlReward: 1 }, 'No gift is waiting for you'])
})
