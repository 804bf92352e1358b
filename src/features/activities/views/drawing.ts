import { LOCAL } from '@/core/local'
import { Label, type Node, type Prefab } from '@/engine'
import { Str } from '@/framework/tool'
import { RewardController } from '@/ui/rewards/RewardController'
import type { ActivityConfig, Data } from '../model/records'

const TO_THE_SECOND = 'yy-MM-dd hh:mm:ss'
export const TO_THE_DAY = 'yyyy-MM-dd'

/** The begin and the end in the device's time zone; none unless both are set. */
export const datesOf = ({ begintime, endtime }: ActivityConfig, pattern = TO_THE_SECOND): string[] =>
  begintime > 0 && endtime > 0
    ? [begintime, endtime].map(time => Str.dateTimeFormat(new Date(1000 * time), pattern))
    : []

/** A caption, the begin and the end; empty for an activity without dates. */
export function periodText(activity: ActivityConfig, captionId = '102495'): string {
  const dates = datesOf(activity)
  return dates.length > 0 ? `${LOCAL.getText(captionId)} ${dates.join(' – ')}` : ''
}

/** Replaces the container's children with one cell for each part of a reward row, such as a target's `rewardXml`. */
export function showRewards(container: Node, cell: Prefab, rewardRow: Data): void {
  const rewards = RewardController.Instance
  container.destroyChildren()
  rewards.setRewardComponent(container, cell, rewards.convertClientConfigRewardToCommonReward(rewardRow))
}

/** Shows a badge with its number while the count is above 0. */
export function showCount(badge: Node, count: number): void {
  badge.active = count > 0
  badge.getComponentInChildren(Label)!.text = String(count)
}
