import convert from '#/content/tables/activities/convert'
import rewards from '#/content/tables/goods/reward'
import { GameDefine } from '@/core/const'
import { spend } from '../bag/stock'
import { type Answers, Refusal } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { superRecruitment } from '../heroes/superRecruitment'
import { give, rewardOfRow, sumOfRewards } from '../player/rewards'

const { UNFINISHED, REWARDED } = GameDefine.ActivityTargetState

/** Runs without end. Its targets are the rows of "convert". */
const EXCHANGE = {
  id: 30,
  type: 6,
  priority: 1,
  name: 'convert_name',
  desc: 'convert_desc',
  showUiType: GameDefine.ActivityShowUIType.ActivityExchange,
}

/** How often the player has made each trade. */
const tradesOf = slice(() => new Map<number, number>())

function stateOf(player: Player, id: number) {
  const num = tradesOf(player).get(id) ?? 0
  return { num, state: num < convert.row(id).times ? UNFINISHED : REWARDED }
}

export const activityAnswers = {
  GET_ACTIVITY_DATA: ({ player }) => ({
    alist: [
      {
        ...EXCHANGE,
        atarget: convert.rows.map(({ id, times, reward }) => ({
          id,
          target: times,
          rewardId: reward,
          ...stateOf(player, id),
        })),
      },
      superRecruitment(),
    ],
  }),

  GET_CONVERT_REWARD({ player, params: { aid, tid, convertNum } }) {
    const trade = aid === EXCHANGE.id ? convert.find(tid) : undefined
    const made = (tradesOf(player).get(tid) ?? 0) + convertNum
    if (!trade || made > trade.times) throw new Refusal('activity_none_left')
    for (const price of trade.needItem.split(',')) {
      const [item, count] = price.split('|').map(Number)
      spend(player, 'items', item, count * convertNum)
    }
    tradesOf(player).set(tid, made)
    const reward = give(player, sumOfRewards(Array(convertNum).fill(rewardOfRow(rewards.row(trade.reward)))))
    return { aid, tid, ...stateOf(player, tid), reward }
  },
} satisfies Answers
