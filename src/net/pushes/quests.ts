/*
 * Passes quest and chapter pushes on to `DATA.UserData`. Main quests get their event here, after
 * the write; for daily quests and chapters the handlers add none.
 */
import { EventId, EventTool } from '@/core/const'
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_QUEST, quest => {
  DATA.UserData.UpdateMainQuestData(quest)
  EventTool.emit(EventId.Quest_Update)
})
// One event covers the whole batch, however many quests it brings.
handle(ResponseId.PUSH_QUESTS, quests => {
  DATA.UserData.UpdateMainQuestDatas(quests)
  EventTool.emit(EventId.Quest_Update)
})
handle(ResponseId.PUSH_DAILY_QUEST_INFO, quest => DATA.UserData.pushUpdateDailyQuest(quest))
handle(ResponseId.PUSH_DAILY_QUEST_ALL_INFO, quests => DATA.UserData.pushResetDailyQuests(quests))
handle(ResponseId.PUSH_CHAPTER_TASK, ({ chapters }) => DATA.UserData.updataChapterTasks(chapters))
