import { LOCAL } from '@/core/local'
import type { ActivityTargetConfig } from '../model/records'
import { type RowLook, TargetRow } from '../views/TargetRow'

/** A task of a returning player. */
export class ActivityTaskItem extends TargetRow {
  protected override lookOf(one: ActivityTargetConfig): RowLook {
    const { num, target, desc } = one
    return {
      ...super.lookOf(one),
      title: `(${num}/${target})${LOCAL.getText(desc, String(target))}`,
      progress: '',
    }
  }
}
