/*
 * Runs daily quests against a clock that the tests move, with one or two players on a server. The
 * tests cover what a beginner can draw, the mailing of rewards left unclaimed, the level from
 * which letters come, and a request that arrives after midnight. Requests go through `ask`, while
 * starting conditions are written straight into the players' records.
 */
import { expect, test } from 'vitest'
import dailyTask from '#/content/tables/quests/dailyTask'
import type { Reward } from '#/protocol'
import { newClock, rawLine } from '#/tests/rawLine'
import { GameDefine } from '@/core/const'
import { DAY } from '@/core/const/time'
import { stockOf } from '../bag/stock'
import type { PlayerKind } from '../core/Player'
import { CHANGED } from '../core/refusals'
import { knowing } from '../core/sight'
import { seconds } from '../core/time'
import { FESTIVAL_FRAGMENTS } from '../eventGames/fragments'
import { roadOf } from '../growRoad/road'
import { mailsOf } from '../mail/mails'
import { meansOf } from '../player/means'
import { progressOf } from '../player/progress'
import { sumOfRewards } from '../player/rewards'
import { DEEDS } from './counted'
import { dailyQuestsOf, drawDaily } from './quests'

const { CAN_REWARD } = GameDefine.QuestState

test('daily quests don’t lead a beginner to ruins', () => {
  newClock()
  const { player } = rawLine('new')
  // A single draw would prove little; over 300, a condition that can be drawn is very unlikely to
  // be absent.
  const drawn = Array.from({ length: 300 }, () => dailyTask.row(drawDaily(player, [])).condition)
  expect(drawn).toContain(DEEDS.trainUnit.daily)
  expect(drawn).not.toContain(DEEDS.healUnits.daily)
  expect(drawn).not.toContain(DEEDS.collectCoins.daily)
})

test.each<PlayerKind>(['finished', 'rich'])(
  'the quests and boxes of a day that a %s player leaves bring by mail what his claims would have, once',
  kind => {
    const clock = newClock()
    const eager = rawLine(kind)
    const lazy = rawLine(kind, eager.server)
    /** One quest is claimed, and of those that are open four are paid for and done. */
    const play = ({ ask, player }: typeof eager) => {
      // Both players get the same gold, so paying for quests doesn't depend on the starting amount
      // of their kind.
      meansOf(player).resources.gold = 1000
      const { quests } = dailyQuestsOf(player)
      const [first = 0] = quests.keys()
      ask('FAST_FINISH_DAILY_QUEST', { questId: first })
      ask('GET_DAILY_QUEST_REWARD', { questId: first })
      // The quests are read again after the claim, and the first entry is passed over, so it isn't
      // paid for.
      const ids = [...dailyQuestsOf(player).quests.keys()].slice(1)
      for (const questId of ids) ask('FAST_FINISH_DAILY_QUEST', { questId })
      return ids
    }
    // Both must hold the same quests for their rewards to be comparable. The clone is deep, as
    // shared quest objects would let one player's progress change the other's.
    dailyQuestsOf(lazy.player).quests = new Map(structuredClone([...dailyQuestsOf(eager.player).quests]))
    const rewards: Reward[] = play(eager).map(
      questId => eager.ask('GET_DAILY_QUEST_REWARD', { questId }).reward,
    )
    // A refused request answers without a reward, which leaves undefined in the list;
    // `filter(Boolean)` drops it before the sum.
    for (const boxId of [1, 2, 3, 4]) rewards.push(eager.ask('GET_DAILY_QUEST_BOX_REWARD', { boxId }).reward)
    play(lazy)
    const fragments = ({ player }: typeof eager) =>
      FESTIVAL_FRAGMENTS.reduce((sum, id) => sum + stockOf(player, 'items', id), 0)

    const mailed = ({ player }: typeof eager) =>
      [...mailsOf(player).values()].flatMap(mail =>
        mail.title === 'Daily quests' ? (mail.rewardStr ?? []) : [],
      )
    // The first jump passes the day's end, and the second gives a repeated letter the chance to
    // appear. The expected list of exactly one reward would then fail.
    for (const days of [3, 1]) {
      clock.advance(days * DAY)
      for (const { player, server } of [eager, lazy]) server.stateOf(player)
      clock.advance(2)
    }
    expect(mailed(eager)).toEqual([])
    // The letter holds one merged reward, so the eager player's separate claims are summed before
    // the comparison.
    expect(mailed(lazy)).toEqual([sumOfRewards(rewards.filter(Boolean))])
    expect(fragments(lazy)).toBe(fragments(eager))
  },
)

test.each([
  [4, []],
  [5, ['Daily quests', 'Journey']],
])('a player of level %i gets letters about what is open to him: %j', (level, titles) => {
  const clock = newClock()
  const { player } = rawLine('new')
  // Set directly instead of through `gainExperience`, so no feature's `levelReached` runs.
  progressOf(player).level = level
  // All quests and road tasks are made claimable, which leaves the level as the difference between
  // the two cases.
  for (const { quests } of [dailyQuestsOf(player), { quests: roadOf(player).tasks }])
    for (const quest of quests.values()) quest.state = CAN_REWARD
  clock.advance(31 * DAY)
  const letters = [...mailsOf(player).values()].map(({ title }) => title)
  // Other letters may have come in the meantime and are filtered out; sorting makes the order of
  // arrival irrelevant.
  expect(letters.filter(title => /Daily quests|Journey/.test(title!)).sort()).toEqual(titles)
})

test('a request that was made before midnight, when the line was lost, doesn’t pay for a quest of the new day', () => {
  const clock = newClock()
  const { player, server, ask } = rawLine('rich')
  const [questId = 0] = dailyQuestsOf(player).quests.keys()
  const madeAt = seconds()
  clock.advance(DAY)
  // The new day gets a quest with the same id, so the late request can't be refused merely because
  // its quest is gone.
  dailyQuestsOf(player).quests = new Map([[questId, { num: 0, state: 0 }]])
  const { gold } = meansOf(player).resources
  // The handler is fetched and called directly, so that it can run inside `knowing` with the time
  // before midnight.
  const finish = server.answers.get('FAST_FINISH_DAILY_QUEST')!
  const late = () => finish({ player, params: { questId } as never, server, push: () => {} })
  expect(() => knowing(madeAt, late)).toThrow(CHANGED)
  expect(meansOf(player).resources.gold).toBe(gold)
  // The same request made in the present succeeds, which shows that its age was the reason for the
  // refusal.
  expect(ask('FAST_FINISH_DAILY_QUEST', { questId })).toMatchObject({ id: questId })
})
