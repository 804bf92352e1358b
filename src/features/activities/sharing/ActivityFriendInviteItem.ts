/*
 * Shows one invitation milestone as a step from the goal before it up to its own, and lets the
 * player share or claim. `lastTartetNum` has to be set before `UpdateItem` runs, because
 * `progressOf` works out both the progress text and the bar from it.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { ActivityTargetConfig } from '../model/records'
import { FollowingRow } from '../views/FollowingRow'
import type { RowLook } from '../views/TargetRow'
import { inviteAt } from './shareAt'

const { UNFINISHED, FINISHED, REWARDED } = GameDefine.ActivityTargetState

/** One milestone of invited friends. Its progress counts only the friends beyond the milestone before it. */
export class ActivityFriendInviteItem extends FollowingRow {
  /** The goal of the milestone before. It isn't kept in the target's record, which a push may replace. */
  lastTartetNum = 0

  override UpdateItem(target: ActivityTargetConfig, activityId: number): void {
    super.UpdateItem(target, activityId)
    this.progressBar.progress = GameTools.getFloatPercent(...this.progressOf(target))
  }

  /**
   * The claim compares the whole counts, not the step: `num` must reach `target` itself, whatever
   * the row's bar shows.
   */
  override onReceiveClick(): void {
    if (this.target.num >= this.target.target) super.onReceiveClick()
  }

  override onJumpToClick(): void {
    inviteAt(GameDefine.LumSharePoint.SP_ActivityFriendInviteShare)
  }

  protected override lookOf(milestone: ActivityTargetConfig): RowLook {
    const { target, target1, state, rewardXml } = milestone
    return {
      title: `${target}${LOCAL.getText('recruit_mission001')}${target1}${LOCAL.getText('100318')}`,
      progress: this.progressOf(milestone)
        .map(count => GameTools.GetLargeNumberShow(count))
        .join('/'),
      reward: rewardXml,
      go: state === UNFINISHED ? '102502' : undefined,
      claim: state === FINISHED ? '102135' : undefined,
      mark: state === REWARDED ? '101106' : undefined,
    }
  }

  /**
   * With a previous goal of 4 and a target of 10, 7 friends give [3, 6], 3 friends give [0, 6] and
   * 12 give [6, 6]. The clamp keeps a step from showing less than nothing or more than full.
   */
  private progressOf({ num, target }: ActivityTargetConfig): [current: number, needed: number] {
    const needed = target - this.lastTartetNum
    return [Math.max(0, Math.min(num - this.lastTartetNum, needed)), needed]
  }
}
