import type { Reward } from '#/protocol'
import { MailType } from '@/data/mail/MailType'
import { type Player, slice } from '../core/Player'
import { at, seconds } from '../core/time'
import { sumOfRewards } from '../player/rewards'
import { sendMail, wordsFor } from './mails'

/** What waits for its mail, by the text that names where it comes from. */
const waitingOf = slice(() => new Map<string, Reward[]>())

/**
 * Mails what a player had earned and not claimed when its time was over, or has paid for and not used. It goes out a second
 * later, since he may be logging in: his client can't hear of it yet.
 */
export function mailLeftovers(
  player: Player,
  titleId: string,
  rewards: readonly Reward[],
  contentId = 'reward_time_over',
): void {
  if (rewards.length === 0) return
  const waiting = waitingOf(player)
  if (!waiting.has(titleId)) at(seconds() + 1, () => send(player, titleId, contentId))
  waiting.set(titleId, [...(waiting.get(titleId) ?? []), ...rewards])
}

function send(player: Player, titleId: string, contentId: string) {
  const waiting = waitingOf(player)
  sendMail(player, MailType.type_system, {
    title: wordsFor(player, titleId),
    content: wordsFor(player, contentId),
    rewardStr: sumOfRewards(waiting.get(titleId)!),
  })
  waiting.delete(titleId)
}
