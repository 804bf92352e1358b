import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { ActivityTargetConfig } from '../model/records'
import { type RowLook, TargetRow } from '../views/TargetRow'

const { FINISHED } = GameDefine.ActivityTargetState

/** A task of a returning player. */
export class ActivityTaskItem extends TargetRow {
  protected override lookOf(one: ActivityTargetConfig): RowLook {
    const { num, target, desc, state, guide_id } = one
    const look = super.lookOf(one)
    return {
      ...look,
      // A task with a way to it offers nothing to claim before it is finished.
      claim: guide_id > 0 && state !== FINISHED ? undefined : look.claim,
      title: `(${num}/${target})${LOCAL.getText(desc, String(target))}`,
      progress: '',
    }
  }
}
