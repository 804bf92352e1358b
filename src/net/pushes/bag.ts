/*
 * Brings items, boxes and the treasure time into the user data as the server sends them. Where an
 * event follows, it comes after the change, so listeners see the new contents.
 */
import { EventId, EventTool } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

handle(ResponseId.PUSH_TOOL, item => {
  DATA.UserData.UpdateItem(item, true)
  EVENT.emit(EventId.Item_Update)
})
handle(ResponseId.PUSH_ITEMS, ({ items }) => {
  DATA.UserData.UpdateItems(items, true)
  EVENT.emit(EventId.Items_Update)
})
handle(ResponseId.PUSH_ArmyBox, box => {
  DATA.UserData.UpdataSingleArmyBox(box)
  EVENT.emit(EventId.ArmyBox_Update)
})
// This is the reply to a request, handled like a push: whoever sends the request, the boxes are
// stored here. No event is emitted from here.
handle(RequestId.Get_BuildBoxesData, ({ buildboxs }) => DATA.UserData.UpdataBuildBoxs(buildboxs))
handle(ResponseId.PUSH_BUILDING_BOX, box => DATA.UserData.UpdataSingleBuildBox(box))
handle(ResponseId.PUSH_TREASURE_TIME, ({ time }) => {
  DATA.UserData.UpdateTreasureBoxTime(time)
  EventTool.emit(EventId.TreasureBoxUpdate)
})
