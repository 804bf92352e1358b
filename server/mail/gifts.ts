import reward from '#/content/tables/goods/reward'
import type { Reward } from '#/protocol'
import type { Mail } from '#/protocol/mail'
import { rewardOfRow, sumOfRewards } from '../player/rewards'

/** What waits in a mail to be claimed. Of several forms, the first holds, as in the client's reward panel. */
export function giftIn({ rewardStatus, rewardId, rewardStr, resouceStr, itemStr }: Mail): Reward | null {
  if (rewardStatus !== 0) return null
  if (rewardId) return rewardOfRow(reward.row(rewardId))
  if (rewardStr) return rewardStr
  if (!resouceStr && !itemStr?.length) return null
  const items = itemStr?.map(({ itemId, amount }) => ({ itemId, itemCount: amount }))
  return { resource: resouceStr ?? undefined, items }
}

export const giftsIn = (mails: readonly Mail[]): Reward =>
  sumOfRewards(mails.flatMap(mail => giftIn(mail) ?? []))
