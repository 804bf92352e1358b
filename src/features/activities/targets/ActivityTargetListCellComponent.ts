import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { service } from '@/framework/service'
import type { ActivityTargetConfig } from '../model/records'
import { FollowingRow } from '../views/FollowingRow'
import type { RowLook } from '../views/TargetRow'

const { UNFINISHED, REWARDED, OVERDUE } = GameDefine.ActivityTargetState

/** The progress that a show limit such as "1|300" asks for; NaN without a second field. */
export const limitIn = (setting: string): number => Number.parseFloat(setting.split('|')[1] ?? '')

/** A row of the target list. In a recharge activity an unfinished target leads to the shop. */
export class ActivityTargetListCellComponent extends FollowingRow {
  override onJumpToClick(): void {
    service('exchange').openBasePayView()
  }

  protected override lookOf(one: ActivityTargetConfig): RowLook {
    const { desc, num, target, state, target_show_limit } = one
    const isRecharge = (service('activity').getActivityByActivityId(this.activityId)?.recharge ?? 0) > 0
    const { title, progress, reward } = super.lookOf(one)
    const look = { title, reward, progress: isRecharge ? `${Math.min(num, target)}/${target}` : progress }
    if (state === REWARDED) return { ...look, mark: '101106' }
    if (state === OVERDUE) return { ...look, mark: '101119' }
    if (state !== UNFINISHED) return { ...look, claim: '101117' }
    if (!isRecharge) return { ...look, claim: '101118' }
    return {
      ...look,
      go: '101107',
      title: limitIn(target_show_limit) > num ? LOCAL.getText(desc, '?') : title,
    }
  }
}
