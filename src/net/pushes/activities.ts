/*
 * Passes activity pushes to the activity service if there is one; a single activity also triggers
 * an icon update, with or without it.
 */
import { EventId, EventTool } from '@/core/const'
import { findService } from '@/framework/service'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_ACTIVITY_STATE, state => findService('activity')?.activityStateUpdate(state))
handle(ResponseId.PUSH_ONE_ACTIVITY, activity => {
  findService('activity')?.UpdateActivityData(activity)
  EventTool.emit(EventId.ACTIVITY_ICON_UPDATE)
})
