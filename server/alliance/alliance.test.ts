/*
 * Plays alliance requests as a client would: `ask` gives back the answer object, or the text or
 * status of the refusal, and the tests compare these with the alliance's state, pushes and mail.
 * `withRank` prepares most of the rank and mail tests by placing a second player on the rich
 * player's server. Time stands still unless a test advances the shared clock, which is renewed
 * before each test, so waits of seconds or days end on an exact second.
 */
import { beforeEach, expect, test } from 'vitest'
import { newClock, rawLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import type { FakeHost } from '@/engine'
import type { RequestName } from '@/net/ids'
import type { Player } from '../core/Player'
import { mailsOf } from '../mail/mails'
import { meansOf } from '../player/means'
import { allianceOf, applicantsOf } from './Alliance'
import { allianceDid } from './deeds'
import { join } from './membership'
import { allAlliances } from './readyMade'
import { ownAlliance } from './rights'

/**
 * Settings that pass the checks of a founding; -1 sets no province limit. Tests spread this object
 * and change one field, so that a refusal can only come from that field.
 */
const BASIC = { name: 'Lanterns', tag: 'LAN', symbolTotem: 1, joinType: 0, levelLimit: 0, provinceLimit: -1 }
const NO_RIGHT = 'Your rank doesn’t allow this'

let clock: FakeHost
beforeEach(() => {
  clock = newClock()
})

/** The rich player's alliance, and a second player who has this rank in it; 0 makes him a stranger. */
function withRank(rank: number) {
  // The rich player already leads an alliance once his line exists, so `ownAlliance` finds it
  // without a founding. Rank 5 makes the leader himself the actor, because nobody else can hold
  // that rank beside him.
  const leader = rawLine('rich')
  const alliance = ownAlliance(leader.player)
  const actor = rank === 5 ? leader : rawLine('finished', leader.server)
  if (rank > 0 && rank < 5) join(alliance, actor.player, rank)
  // Both lookups rely on the ready-made alliance having a member of rank 1 and at least one
  // applicant. Without them the `!` would fail here, before any request is asked.
  const ids = {
    allianceId: alliance.id,
    recruit: alliance.players.find(one => alliance.rankOf(one) === 1)!.uid,
    applicant: [...applicantsOf(alliance)][0]!.uid,
  }
  return { leader, alliance, actor, ids }
}
const lettersTo = (player: Player, title: string) =>
  [...mailsOf(player).values()].filter(mail => mail.title === title)
type Ids = ReturnType<typeof withRank>['ids']

// Each row ends in a function because the ids exist only after `withRank` has built the alliance.
test.each<[RequestName, lowest: number, (ids: Ids) => object]>([
  ['ALLIANCE_GET_APPLYLIST', 1, () => ({})],
  ['Get_Alliance_Star_Task_Reward', 1, () => ({})],
  ['ALLIANCE_AGREE_APPLY', 4, ({ allianceId, applicant }) => ({ allianceId, targetUid: applicant })],
  ['ALLIANCE_REFUSE_APPLY', 4, ({ allianceId, applicant }) => ({ allianceId, targetUid: applicant })],
  ['ALLIANCE_CHANGE_MEMBER_RANK', 4, ({ recruit }) => ({ targetUid: recruit, rank: 2 })],
  ['ALLIANCE_KICK_MEMBER', 4, ({ recruit }) => ({ targetUid: recruit })],
  ['ALLIANCE_REVISE_NOTICE', 4, ({ allianceId }) => ({ allianceId, notice: 'Hi' })],
  ['ALLIANCE_CHANGE_MANIFESTO', 4, ({ allianceId }) => ({ allianceId, manifesto: 'Hi' })],
  ['ALLIANCE_CHANGE_INFO', 4, () => ({ ...BASIC, symbolColor: 2 })],
  ['ALLIANCE_SEND_TO_ALL_MAIL', 4, () => ({ title: 'Hi', content: 'All' })],
  ['ALLIANCE_CHANGE_LEADER', 5, ({ recruit }) => ({ targetUid: recruit })],
  ['ALLIANCE_DISSOLUTION', 5, ({ allianceId }) => ({ allianceId })],
])('%s needs rank %i', (name, lowest, paramsOf) => {
  const { actor, alliance, leader, ids } = withRank(0)
  // The actor asks by default; the last step passes the leader's line instead.
  const ask = ({ ask } = actor) => ask(name, paramsOf(ids))
  expect(ask()).toBe('You are not in an alliance')
  join(alliance, actor.player)
  // Writes the rank straight into `members`, so each rank below the lowest is tried on the same
  // alliance. With a lowest rank of 4 it tries 1, 2 and 3; with 1 the loop doesn't run.
  for (let rank = 1; rank < lowest; rank++) {
    alliance.members.set(actor.player, rank)
    expect(ask()).toBe(NO_RIGHT)
  }
  // For requests of rank 5 the real leader asks, rather than a member given a second rank 5. The
  // request that succeeds comes last, since a kick or a dissolution would spoil the ids for
  // further tries.
  if (lowest < 5) alliance.members.set(actor.player, lowest)
  expect(ask(lowest < 5 ? actor : leader)).toBeTypeOf('object')
})

test('an officer reaches only those below him, and only in his own alliance', () => {
  const { actor, alliance, leader, ids } = withRank(4)
  // The actor holds rank 4 too, so he has to be left out to find an equal.
  const peer = alliance.players.find(one => one !== actor.player && alliance.rankOf(one) === 4)!
  const rival = allAlliances(actor.server).find(one => one !== alliance)!
  // Five ways to overreach: removing or demoting an equal, raising a recruit to the officer's own
  // rank, and writing to or dissolving another alliance. The last shows that even rank 5 counts
  // only at home.
  expect([
    actor.ask('ALLIANCE_KICK_MEMBER', { targetUid: peer.uid }),
    actor.ask('ALLIANCE_CHANGE_MEMBER_RANK', { targetUid: peer.uid, rank: 1 }),
    actor.ask('ALLIANCE_CHANGE_MEMBER_RANK', { targetUid: ids.recruit, rank: 4 }),
    actor.ask('ALLIANCE_REVISE_NOTICE', { allianceId: rival.id, notice: '' }),
    leader.ask('ALLIANCE_DISSOLUTION', { allianceId: rival.id }),
  ]).toEqual(Array(5).fill(NO_RIGHT))
  expect(leader.ask('ALLIANCE_CHANGE_LEADER', { targetUid: leader.player.uid })).toMatch('already')
  // An outsider gets a different refusal from the one for a lacking right.
  expect(actor.ask('ALLIANCE_KICK_MEMBER', { targetUid: rival.leader.uid })).toMatch('not a member')
  expect(leader.ask('ALLIANCE_EXIT')).toMatch('must hand over')
  // The rival's info can be read, but `infoFor` adds the notice for members only.
  expect(actor.ask('ALLIANCE_GET_INFO', { allianceId: rival.id }).allianceInfo.notice).toBeUndefined()
  expect(actor.ask('ALLIANCE_GET_INFO', { allianceId: 999 })).toBe('This alliance no longer exists')
})

test('an officer replaces a leader who has been away for three days', () => {
  const { actor, alliance, leader } = withRank(4)
  const recall = () => actor.ask('ALLIANCE_RECALL_LEADER', { targetUid: leader.player.uid })
  // Closing the leader's session starts his absence; the two advances then test the last second
  // before three days and the exact third day.
  leader.server.leave(leader.server.sessionOf(leader.player)!)
  clock.advance(3 * DAY - 1)
  expect(recall()).toMatch('after 3 days')
  clock.advance(1)
  // The array is filled from left to right, so `recall()` has run before the leader and the old
  // leader's rank are read. He stays a member, with rank 4.
  expect([recall(), alliance.leader, alliance.rankOf(leader.player)]).toEqual([{}, actor.player, 4])
  expect(lettersTo(leader.player, alliance.basic.name)[0]!.content).toContain('leads the alliance now')
})

// Each row spoils one field of `BASIC`. The last two share a status because `checkAndPay` has a
// single objection for all settings: a totem above `ICON_NUM` and an unknown province both end
// there.
test.each([
  [{ name: 'brassanchors' }, '2203'],
  [{ tag: 'anc' }, '2204'],
  [{ name: 'a b c' }, '2205'],
  [{ tag: 'FIVES' }, '2206'],
  [{ symbolTotem: 3 }, '2251'],
  [{ provinceLimit: 99 }, '2251'],
])('founding with %j is refused and costs nothing', (change, status) => {
  const { ask, player } = rawLine('finished')
  // Read before the request, to prove that the refusal comes ahead of the payment.
  const { gold } = meansOf(player).resources
  expect(ask('ALLIANCE_CREATE', { ...BASIC, ...change })).toBe(status)
  expect([meansOf(player).resources.gold, allianceOf(player).alliance]).toEqual([gold, null])
})

test('neighbours accept an application, and the gift for joining is paid once', () => {
  const { ask, player, told } = rawLine('finished')
  const { gold } = meansOf(player).resources
  // Depends on the order of the ready-made alliances: the first takes players at once, the second
  // by application, and the next two refuse this player.
  const [open, careful, veterans, provincial] = ask('ALLIANCE_GET_RECOMMEND_LIST').list
  const apply = ({ aid }: { aid: number }) => ask('ALLIANCE_APPLY', { allianceId: aid })
  // The requests run in this order. The second one to `careful` is refused because the first,
  // answered with `{}`, left an application standing.
  expect([veterans, provincial, { aid: 1 }, careful, careful].map(apply)).toEqual([
    '2211',
    '2215',
    '2202',
    {},
    '2209',
  ])
  // Exactly the neighbour's `THINKING` time, after which his timer accepts the application.
  clock.advance(5)
  expect(told('PUSH_ALLIANCE_APPLY_ACCEPTED')).toMatchObject([
    { allianceInfo: { aid: careful.aid, rank: 1 } },
  ])
  expect(apply(open)).toBe('2201')
  // He has to leave first: the line above shows that a member can't apply elsewhere. Joining
  // `open` is then his second alliance, so the gold has grown by one gift of 100, not two.
  ask('ALLIANCE_EXIT')
  expect(apply(open).allianceInfo.aid).toBe(open.aid)
  expect(meansOf(player).resources.gold).toBe(gold + 100)
})

// The three neighbours attracted by the founding either join or merely apply, depending on the
// join type. This founder accepts nobody, so applicants would never become members.
test.each([
  [0, true],
  [1, false],
])('a new alliance with join type %i outlives its probation: %s', (joinType, survives) => {
  const { ask, player } = rawLine('finished')
  ask('ALLIANCE_CREATE', { ...BASIC, joinType })
  expect(ask('Get_Alliance_Star_Task')).toMatchObject({ star: 0, reward: 0, dismiss: expect.any(Number) })
  clock.advance(3 * DAY + 1)
  expect(allianceOf(player).alliance !== null).toBe(survives)
  // Searches by the constant name, as the alliance may be gone by now. Its end is told in one
  // letter; survival brings none.
  expect(lettersTo(player, BASIC.name)).toHaveLength(survives ? 0 : 1)
})

test('stars come in their order, and a player is paid once for each', () => {
  const { ask, player, server } = rawLine('finished')
  const alliance = allAlliances(server)[1]!
  // The alliance already has its first star, and a member who joins later may still collect for
  // it.
  join(alliance, player)
  expect(ask('Get_Alliance_Star_Task')).toMatchObject({ star: 1, reward: 1, dismiss: 0 })
  expect(ask('Get_Alliance_Star_Task_Reward').reward.resource).toEqual({ gold: 10, honor: 50 })
  expect(ask('Get_Alliance_Star_Task_Reward')).toBe('That has just changed. Take another look.')
  // Twenty donations bring the next star, which opens a second reward for the same player.
  allianceDid(alliance, 'donation', 20)
  expect(ask('Get_Alliance_Star_Task_Reward').reward.resource).toEqual({ gold: 50, honor: 250 })
})

test.each<[string, (line: ReturnType<typeof withRank>) => unknown, RegExp]>([
  [
    'an officer removes',
    ({ leader, actor }) => leader.ask('ALLIANCE_KICK_MEMBER', { targetUid: actor.player.uid }),
    /^You have been removed/,
  ],
  [
    'whose alliance is dissolved',
    ({ leader, ids }) => leader.ask('ALLIANCE_DISSOLUTION', ids),
    /^The leader has dissolved/,
  ],
])('a member %s reads it in his mail, and gets the rewards of its stars', (_, end, words) => {
  const line = withRank(1)
  const { actor, leader, alliance } = line
  // Without a session he gets no pushes, so whatever he learns must be in his mail.
  actor.server.leave(actor.server.sessionOf(actor.player)!)
  end(line)
  const letters = lettersTo(actor.player, alliance.basic.name)
  expect(letters.map(({ content }) => content)).toContainEqual(expect.stringMatching(words))
  // Letters without a reward drop out through `?? []`. Exactly one reward must remain, so the
  // stars are neither lost nor paid twice.
  expect(letters.flatMap(({ rewardStr }) => rewardStr?.resource ?? [])).toEqual([{ gold: 150, honor: 750 }])
  // The leader caused the end himself and must not get the letter written for the others.
  expect(lettersTo(leader.player, alliance.basic.name).filter(({ content }) => words.test(content!))).toEqual(
    [],
  )
})
