import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { TargetRow } from './TargetRow'

/** A row that draws itself again when its own target changes. The list around it keeps its entries and their order. */
export class FollowingRow extends TargetRow {
  onFMessage_MVC_ACTIVITY_STATE_UPDATE({ data }: FMessage<'MVC_ACTIVITY_STATE_UPDATE'>): boolean {
    const { activityId, target } = this
    if (!data || Number(data.aid) !== activityId || Number(data.tid) !== target?.id) return true
    const changed = service('activity').getActivityTargetById(activityId, target.id)
    if (changed) this.UpdateItem(changed, activityId)
    return true
  }
}
