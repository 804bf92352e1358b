import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { ActivityTargetConfig } from '../model/records'
import { inviteAt } from '../sharing/shareAt'
import { type RowLook, TargetRow } from '../views/TargetRow'

const { ActivityTargetState, LumSharePoint } = GameDefine
/** The `targetType` of tasks that count invited friends. */
const INVITE = 8

/** One of the king's tasks. A task to invite friends shares the game and starts no finger. */
export class ActivityKingTaskItem extends TargetRow {
  override onJumpToClick(): void {
    if (this.target.targetType !== INVITE) return super.onJumpToClick()
    inviteAt(LumSharePoint.SP_Activity_Task)
  }

  protected override lookOf(task: ActivityTargetConfig): RowLook {
    const look = {
      ...super.lookOf(task),
      progress: [task.num, task.target].map(count => GameTools.GetLargeNumberShow(count)).join('/'),
      reward: TABLE.getTableDataById('reward', task.rewardId) ?? {},
    }
    const invites = task.targetType === INVITE && task.state === ActivityTargetState.UNFINISHED
    return invites ? { ...look, claim: undefined, go: '102502' } : look
  }
}
