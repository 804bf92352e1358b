/*
 * Drives the activities through a player's requests and checks the answers, refusals and mails
 * that come back. `rawLine` supplies the player and an `ask` function, which returns the answer
 * or, for a refused request, the refusal as text. Deeds come in through `did` or go straight to
 * the targets through `advance`, and the clock is moved by hand over midnights and round ends.
 * Many expected values follow from goals, ids, priorities and prizes in the activity definitions,
 * so changing those means changing these too.
 */
import { expect, test } from 'vitest'
import item from '#/content/tables/goods/item'
import { allTexts } from '#/content/texts'
import type { Reward } from '#/protocol'
import { newClock, rawLine } from '#/tests/rawLine'
import { DAY } from '@/core/const/time'
import { RequestId, type RequestName } from '@/net/ids'
import { did } from '../core/deeds'
import { mailsOf, wordsFor } from '../mail/mails'
import { sumOfRewards } from '../player/rewards'
import { advance } from './targets'

/**
 * Refusals are compared as the player reads them, so rewording these texts breaks the tests.
 */
const [TAKEN, NOT_REACHED, OVER] = [
  'You’ve already claimed that',
  'That goal isn’t reached yet',
  'This event is over',
]

/**
 * One state for each target, in the order of the list: 0 is still open, 1 can be claimed, 2 is
 * claimed, 3 is overdue.
 */
const statesIn = ({ ask }: ReturnType<typeof rawLine>, aid: number): number[] =>
  ask('GET_ACTIVITY_DATA')
    .alist.find(({ id }: any) => id === aid)
    .atarget.map(({ state }: any) => state)

test('every activity has an id of its own, and names only texts and items that exist', () => {
  const { alist } = rawLine('rich').ask('GET_ACTIVITY_DATA')
  const targets = alist.flatMap(({ atarget }: any) => atarget)
  const texts = [
    ...alist.flatMap(({ name, desc }: any) => [name, desc]),
    ...targets.flatMap(({ desc }: any) => desc ?? []),
  ]
  // `rewardXml.item` holds several item ids joined by "|"; a prize without items adds nothing.
  const items = targets.flatMap(({ rewardXml }: any) => (rewardXml?.item ? rewardXml.item.split('|') : []))
  expect(new Set(alist.map(({ id }: any) => id)).size).toBe(alist.length)
  // Comparing the lists of unknown ids with empty ones makes a failure print the ids at fault.
  expect([texts.filter(id => !allTexts[id]), items.filter((id: string) => !item.find(Number(id)))]).toEqual([
    [],
    [],
  ])
})

test('an activity comes first while it has something to claim', () => {
  newClock()
  const { ask, player } = rawLine('finished')
  const first = () => ask('GET_ACTIVITY_DATA').alist.sort((a: any, b: any) => b.priority - a.priority)[0]
  const { id: kingTasks, atarget } = first()
  ask('GET_ACTIVITY_REWARD', { aid: kingTasks, tid: atarget.find(({ state }: any) => state === 1).id })
  // One merge reaches the race's first goal and lifts its priority from 80 to 1080, above the 90
  // that the king tasks fall back to once their reward is claimed. Claiming in the race then drops
  // it to 80 again.
  did(player, 'mergeUnits')
  const meanwhile = first().id
  ask('GET_ACTIVITY_REWARD', { aid: 21, tid: 1 })
  expect([kingTasks, meanwhile, first().id]).toEqual([32, 21, 32])
})

test('claims are refused before the goal, a second time, on a closed page and in another player’s activity', () => {
  newClock()
  const { ask, player } = rawLine('finished')
  // Four merges pass the race's goal of 1 but not that of 5. Five donations fulfil king task 19,
  // so what refuses that claim is its page, which is still closed.
  did(player, 'mergeUnits', { times: 4 })
  did(player, 'donate', { times: 5 })
  expect(ask('GET_ACTIVITY_REWARD', { aid: 21, tid: 1 })).toMatchObject({
    state: 2,
    reward: { items: expect.any(Array) },
  })
  // The last requests fail for different reasons: activity 28 doesn't run for this player, while
  // 21 does run but is of another kind than SUMMER_ACT_AWARD is for. Both give the same text. For
  // the trade, any refusal will do.
  expect([
    ask('GET_ACTIVITY_REWARD', { aid: 21, tid: 1 }),
    ask('GET_ACTIVITY_REWARD', { aid: 21, tid: 2 }),
    ask('GET_ACTIVITY_REWARD', { aid: 30, tid: 1 }),
    ask('GET_ACTIVITY_REWARD', { aid: 32, tid: 19 }),
    ask('ACTIVITY_KING_BOX_REWARD', { aid: 32, rewardId: 1 }),
    ask('RECALL_ACT_REWARD', { aid: 28, rewardId: 1 }),
    ask('SUMMER_ACT_AWARD', { aid: 21 }),
    ask('GET_CONVERT_REWARD', { aid: 30, tid: 7, convertNum: 1 }),
  ]).toEqual([
    TAKEN,
    NOT_REACHED,
    NOT_REACHED,
    'Days until it opens: 1',
    NOT_REACHED,
    OVER,
    OVER,
    expect.any(String),
  ])
})

test('daily targets begin anew, a missed day is overdue, and a round ends with its prizes by mail', () => {
  const clock = newClock()
  const line = rawLine('rich')
  const { ask, player } = line
  did(player, 'mergeUnits', { times: 500 })
  // Places count from 0 here. The neighbours reach 120 at most, so 500 merges are sure to lead.
  expect(ask('GET_ACTIVITY_REWARD_RANK', { aid: 21 })).toMatchObject({ rankNum: 0, score: 500 })
  clock.advance(DAY)
  advance(player, 'recharge', 60)
  // The merge targets are back at 0 after midnight. In the seven-day recharge, day 1 passed
  // without a payment and is overdue, and the 60 paid on day 2 make that day claimable.
  expect([statesIn(line, 21), statesIn(line, 12)]).toEqual([
    [0, 0, 0, 0],
    [3, 1, 0, 0, 0, 0, 0],
  ])

  // One day and six more complete the seven-day round. First place brings the 300 gold of the top
  // band, in a single mail. Afterwards the player has no place (-1), and day 2 of the recharges is
  // open again.
  clock.advance(6 * DAY)
  const prizes = [...mailsOf(player).values()].filter(({ content }) => content?.includes('place 1'))
  expect(prizes).toMatchObject([{ rewardStr: { resource: { gold: 300 } } }])
  expect([ask('GET_ACTIVITY_REWARD_RANK', { aid: 21 }).rankNum, statesIn(line, 12)[1]]).toEqual([-1, 0])
})

test('what a player reaches in an event and doesn’t claim comes by mail, once: as much as his claims would have brought', () => {
  const clock = newClock()
  const eager = rawLine('rich')
  const { server } = eager
  // Both players share one server and therefore one clock, so they go through the same rounds.
  const lazy = rawLine('rich', server)
  const activities = server.features.flatMap(feature => feature.activities ?? [])
  const deeds = new Set(activities.flatMap(({ targets = [] }) => targets.map(({ counts }) => counts)))
  /** The requests that claim something of an activity as a whole. */
  const claims = (Object.keys(RequestId) as RequestName[]).filter(
    name => /A?WARD/.test(name) && /aid/.test(String(eager.ask(name))),
  )
  const gains: Reward[] = []
  // Targets are claimed before the rewards for the activity as a whole, because the festival prize
  // and the king's chests depend on how many tasks have been claimed. A refusal is a text without
  // `reward` and adds undefined, which `total` filters out.
  const claimAll = () => {
    for (const { id: aid, atarget } of eager.ask('GET_ACTIVITY_DATA').alist) {
      for (const { id: tid } of atarget) gains.push(eager.ask('GET_ACTIVITY_REWARD', { aid, tid }).reward)
      for (const name of claims) gains.push(eager.ask(name, { aid, rewardId: 1 }).reward)
    }
  }
  for (let day = 1; day <= 7; day++) {
    // 20,000 is well above the highest recharge goal of 9,000, so one call for each deed is enough
    // for a day.
    for (const { player } of [eager, lazy]) for (const deed of deeds) advance(player, deed, 20_000)
    claimAll()
    lazy.ask('GET_ACTIVITY_DATA')
    // The clock stays within day 7, as one more day would end the weekly rounds before the claims
    // are complete.
    if (day < 7) clock.advance(DAY)
  }

  const mailed = ({ player }: typeof lazy) => {
    // He stays away for several rounds, and comes back twice.
    server.sessionOf(player)?.close()
    // Only the call for the eager player moves the shared clock, so `mailed` has to be called for
    // him first. 30 days also outlast the recharge round of 14 days.
    if (player === eager.player) clock.advance(30 * DAY)
    // The second visit must not bring the same mails again.
    for (const _ of [1, 2]) server.stateOf(player)
    clock.advance(2)
    // Mails about places in a ranking carry an activity's name as well, so the start of the
    // content is what tells leftovers apart.
    const names = activities.map(({ name }) => wordsFor(player, name))
    const mails = [...mailsOf(player).values()]
    return mails.flatMap(({ title = '', content = '', rewardStr }) =>
      names.includes(title) && content.startsWith('For you') ? (rewardStr ?? []) : [],
    )
  }
  // Items are sorted by id because claims and mails add them up in a different order.
  const total = (rewards: Reward[]) => {
    const { items = [], ...rest } = sumOfRewards(rewards.filter(Boolean))
    return { ...rest, items: items.toSorted((a, b) => a.itemId - b.itemId) }
  }
  // The lazy player has to be offline before the clock jumps, so that his rounds end while he is
  // away.
  server.sessionOf(lazy.player)!.close()
  expect(mailed(eager)).toEqual([])
  expect(total(mailed(lazy))).toEqual(total(gains))
})

test('the sign-in opens one day for each day with a login, and doubles a claimed day once', () => {
  const clock = newClock()
  const { ask, server, player } = rawLine('new')
  const sign = (params: object) => ask('GetSignReward', params).resource?.gold ?? 'refused'
  const doubled = { day: 1, share: 1 }
  // Doubling is refused until day 1 is claimed, and day 2 isn't open yet. The claim brings 20
  // gold, the doubling 20 more, and repeating either is refused.
  expect([doubled, { day: 2 }, {}, { day: 1 }, { day: 1 }, doubled, doubled].map(sign)).toEqual([
    'refused',
    'refused',
    'refused',
    20,
    'refused',
    20,
    'refused',
  ])
  // He plays on over a midnight, and then stays away for a while.
  clock.advance(DAY)
  server.sessionOf(player)!.close()
  clock.advance(3 * DAY)
  // He was there on days 1, 2 and 5, which opens three days, not five. Day 1 stands at 2 because
  // it is claimed, and the second visit on the same day opens nothing further.
  for (const _ of [1, 2])
    expect(server.stateOf(player).signs).toEqual({ 1: 2, 2: 1, 3: 1, 4: 0, 5: 0, 6: 0, 7: 0 })
})
