import type { Progress } from '#/protocol/activities'
import type { RewardRow } from '#/protocol/rewards'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { Label, type Node, type Prefab, type ProgressBar } from '@/engine'
import { Str } from '@/framework/tool'
import { RewardController } from '@/ui/rewards/RewardController'
import type { ActivityConfig, ActivityTargetConfig } from '../model/records'

const TO_THE_SECOND = 'yy-MM-dd hh:mm:ss'
export const TO_THE_DAY = 'yyyy-MM-dd'

/** The begin and the end in the device's time zone; none unless both are set. */
export const datesOf = ({ begintime, endtime }: ActivityConfig, pattern = TO_THE_SECOND): string[] =>
  begintime > 0 && endtime > 0
    ? [begintime, endtime].map(time => Str.dateTimeFormat(new Date(1000 * time), pattern))
    : []

/** A caption, the begin and the end; empty for an activity without dates. */
export function periodText(activity: ActivityConfig, captionId = '102495', between = ' – '): string {
  const dates = datesOf(activity)
  return dates.length > 0 ? `${LOCAL.getText(captionId)} ${dates.join(between)}` : ''
}

/** The countdown to the activity's end; empty once it has passed. */
export function timeLeftText({ endtime }: ActivityConfig): string {
  const left = endtime - DATA.ServerTime
  return left > 0 ? LOCAL.getText('100480') + GameTools.getSimpleTimeShow(left) : ''
}

/** Replaces the container's children with one cell for each part of a reward row, such as a target's `rewardXml`. */
export function showRewards(container: Node, cell: Prefab, rewardRow: RewardRow): void {
  const rewards = RewardController.Instance
  container.destroyChildren()
  rewards.setRewardComponent(container, cell, rewards.convertClientConfigRewardToCommonReward(rewardRow))
}

/** Each page's badge counts the page's finished targets, and hides at 0. Pages count from 1. */
export function showClaimable(badges: Node[], targetsOf: (page: number) => ActivityTargetConfig[]): void {
  for (const [i, badge] of badges.entries()) {
    const count = targetsOf(i + 1).filter(
      ({ state }) => state === GameDefine.ActivityTargetState.FINISHED,
    ).length
    badge.active = count > 0
    badge.getComponentInChildren(Label)!.text = String(count)
  }
}

/** Fills the bar of an activity that counts towards a goal. */
export function showOverallProgress(bar: ProgressBar, label: Label, counted?: Progress): void {
  if (!counted?.maxProgress) return
  const { progress = 0, maxProgress } = counted
  label.text = `${progress}/${maxProgress}`
  bar.progress = Math.min(1, progress / maxProgress)
}

/** "Day 1" to "Day 7". */
export const dayName = (day: number): string => LOCAL.getText(String(100291 + day))
