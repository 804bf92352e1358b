/*
 * Draws a festival task with its own button texts and sends the player to where the task is done.
 * The view that owns the row sets `claimed` to redraw itself.
 */
import { GameDefine } from '@/core/const'
import { withService } from '@/framework/service'
import type { ActivityTargetConfig } from '../model/records'
import { leaveHub } from '../views/ActivityView'
import { type RowLook, TargetRow } from '../views/TargetRow'

const { UNFINISHED, FINISHED, REWARDED } = GameDefine.ActivityTargetState

/** A daily task of the festival. Its go button follows the target's `purpose`. */
export class SummerTaskRow extends TargetRow {
  /** Draws the festival's view again. */
  override claimed = (): void => {}

  override onJumpToClick(): void {
    const { purpose, para } = this.target
    // Leaving comes first: it closes all UI, so after the jump it would also close whatever the
    // jump had opened.
    leaveHub()
    withService('jumps', jumps => jumps.jumpTo(purpose, para))
  }

  protected override lookOf(task: ActivityTargetConfig): RowLook {
    return {
      ...super.lookOf(task),
      go: task.state === UNFINISHED ? 'summer_activity012' : undefined,
      claim: task.state === FINISHED ? 'summer_activity011' : undefined,
      mark: task.state === REWARDED ? 'grow_013' : undefined,
    }
  }
}
