import { EventId, EventTool, SubPackMsgs } from '@/core/const'
import { DATA } from '@/data'
import { findService } from '@/framework/service'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_QUEST, quest => {
  DATA.UserData.UpdateMainQuestData(quest)
  EventTool.emit(EventId.Quest_Update)
})
handle(ResponseId.PUSH_QUESTS, quests => {
  DATA.UserData.UpdateMainQuestDatas(quests)
  EventTool.emit(EventId.Quest_Update)
})
handle(ResponseId.PUSH_DAILY_QUEST_INFO, quest => DATA.UserData.pushUpdateDailyQuest(quest))
handle(ResponseId.PUSH_DAILY_QUEST_ALL_INFO, quests => DATA.UserData.pushResetDailyQuests(quests))
handle(ResponseId.PUSH_CHAPTER_TASK, ({ chapters }) => DATA.UserData.updataChapterTasks(chapters))

handle(ResponseId.GROW_ROAD_INFO, data => DATA.UserData.updateGrowRoad(data))
handle(ResponseId.GROW_ROAD_SUPER_FLAG, data => DATA.UserData.updateGrowRoadSuperFlag(data))
handle(ResponseId.GROW_ROAD_ALL_TASK_INFO, data => DATA.UserData.updataAllGrowRoadTasks(data))
handle(ResponseId.GROW_ROAD_UPDATED_TASK_INFO, data => DATA.UserData.updataGrowRoadTasks(data))

handle(ResponseId.PUSH_ACTIVITY_STATE, state => findService('activity')?.activityStateUpdate(state))
handle(ResponseId.PUSH_ONE_ACTIVITY, activity => {
  findService('activity')?.UpdateActivityData(activity)
  EventTool.emit(EventId.ACTIVITY_ICON_UPDATE)
})
handle(ResponseId.EVERYDAYREWARD_UPDATE_PUSH, counters =>
  SubPackMsgs.send(SubPackMsgs.Names.SUBPACK_ACTIVITY_EVERYDAY_UPDATE, counters),
)
