/*
 * Runs the list of promoted games and pays gold for trying them, plus a single gift for the app
 * list. A game is first reported as tried, then claimed once its waiting time is over; both steps
 * are kept per player in `visitsOf`.
 */
import reward from '#/content/tables/goods/reward'
import { APP_LIST_GIFT } from '#/content/tables/settings/rewards'
import { APP_LIST_SHARE, PromotionOp, PromotionStatus } from '@/core/const/account'
import type { Answers } from '../core/Feature'
import { slice } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { give, rewardOfRow } from '../player/rewards'

const promoted = (id: number, name: string, time_limit: number, diamond_reward: number) => ({
  id,
  appid: name,
  path: 'pages/start',
  app_name: `promotion_${name}`,
  dialogId: `promotion_${name}_text`,
  icon: `promotion_${name}`,
  time_limit,
  diamond_reward,
})

/**
 * The third has no reward, so it can be tried but a claim for it is always refused.
 */
const PROMOTIONS = [promoted(1, 'darts', 0, 20), promoted(2, 'garden', 3, 50), promoted(3, 'dice', 0, 0)]
const MINUTE = 60_000

/** The entry of the login's share list. */
export const APP_LIST_ENTRY = {
  id: APP_LIST_SHARE,
  type: 0,
  shareBoxId: 0,
  reward: APP_LIST_GIFT.id,
  ison: 1,
}

const visitsOf = slice(() => ({
  /** When each game was first tried, in milliseconds. */
  tried: new Map<number, number>(),
  claimed: new Set<number>(),
  hasAppListGift: false,
}))

export const promotionAnswers = {
  PromotionOP({ player, server, params: { op, id } }) {
    const { tried, claimed } = visitsOf(player)
    if (op === PromotionOp.List) {
      const { New, Claimable, Done } = PromotionStatus
      // A tried game shows as claimable at once, even while its waiting time still runs; the claim
      // itself checks the time.
      const statusOf = (id: number) => (claimed.has(id) ? Done : tried.has(id) ? Claimable : New)
      return { promotion: PROMOTIONS.map(entry => ({ ...entry, status: statusOf(entry.id) })) }
    }
    const entry = PROMOTIONS.find(one => one.id === id)
    must(entry)
    const triedAt = tried.get(entry.id)
    if (op === PromotionOp.Tried) {
      // Keeps the first time, so trying again doesn't restart the wait.
      tried.set(entry.id, triedAt ?? server.now())
      return {}
    }
    must(op === PromotionOp.Claim && triedAt !== undefined && entry.diamond_reward > 0)
    if (claimed.has(entry.id)) throw new Refusal('app_reward_taken')
    // For 3 minutes the wait is 180,000 ms: a claim 179,999 ms after the first try is refused, one
    // at 180,000 ms passes.
    if (server.now() < triedAt + entry.time_limit * MINUTE) throw new Refusal('100101', entry.time_limit)
    claimed.add(entry.id)
    return give(player, { resource: { gold: entry.diamond_reward } })
  },

  ShareId({ player, params: { id } }) {
    must(id === APP_LIST_SHARE)
    const visits = visitsOf(player)
    if (visits.hasAppListGift) throw new Refusal('app_reward_taken')
    // Noted before the gift is given, so a second request meets the refusal above.
    visits.hasAppListGift = true
    give(player, rewardOfRow(reward.row(APP_LIST_GIFT.id as number)))
    return {}
  },
} satisfies Answers
