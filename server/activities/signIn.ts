import { rewards } from '#/content/tables/settings/rewards'
import { DAY } from '@/core/const/time'
import type { Answers } from '../core/Feature'
import { type Player, type PlayerKind, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { midnightOf, nextDay } from '../core/time'
import { gameStarted, letOffersCome } from '../offers/giftFirst'
import { give } from '../player/rewards'
import { rewardOfPrize } from './prizes'
import { comeBackFrom } from './recall'
import { advance } from './targets'

const [NOT_YET, CLAIMABLE, TAKEN] = [0, 1, 2]

/** The days of the ready-made players, up to today. */
const PAST: Record<PlayerKind, number[]> = {
  new: [CLAIMABLE],
  finished: [TAKEN],
  rich: [TAKEN, TAKEN, CLAIMABLE],
}

export const signInOf = slice(({ kind }) => ({
  /** The state of each day that he has reached. */
  days: [...PAST[kind]],
  /** The claimed days whose gift he can still have a second time. */
  doublable: new Set<number>(),
  /** The end of the day on which he last came; 0 before his first login. */
  cameUntil: 0,
}))

/** For somebody who has long had the gifts of his first days. */
export const endSignIn = (player: Player): void =>
  void (signInOf(player).days = rewards.signIn.map(() => TAKEN))

/** Counts the day of a login, and returns the sign-in's states by day. */
export function signIn(player: Player): Record<number, number> {
  const signs = signInOf(player)
  const isBack = signs.cameUntil > 0
  if (signs.cameUntil !== nextDay()) {
    if (signs.cameUntil > 0) comeBackFrom(player, Math.round((midnightOf() - signs.cameUntil) / DAY))
    if (signs.cameUntil > 0 && signs.days.length < rewards.signIn.length) signs.days.push(CLAIMABLE)
    signs.cameUntil = nextDay()
    advance(player, 'login')
  }
  if (player.server.memory.hasJustStarted(player))
    gameStarted(player, isBack && signs.days.includes(CLAIMABLE))
  return Object.fromEntries(rewards.signIn.map((_, i) => [i + 1, signs.days[i] ?? NOT_YET]))
}

export const signInAnswers = {
  GetSignReward({ player, params: { day = 0, share } }) {
    const { days, doublable } = signInOf(player)
    const isDue = share ? doublable.delete(day) : days[day - 1] === CLAIMABLE
    if (!isDue) throw new Refusal(days[day - 1] === TAKEN ? 'activity_taken' : 'activity_not_reached')
    if (!share) doublable.add(day)
    days[day - 1] = TAKEN
    letOffersCome(player)
    return give(player, rewardOfPrize(rewards.signIn[day - 1]!))
  },
} satisfies Answers
