/*
 * Opens the quest and chapter panels. The daily quests and the chapter's tasks are first written
 * into `DATA.UserData`, as their panels are not handed the records.
 */
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { UI } from '@/ui'

export default {
  'Main quests': () => UI.OpenUI('QuestComponent'),
  'Daily quests'() {
    const daily = (id: number, progress: number, status: number) => ({ id, progress, status })
    // The next reward lies 20,000 seconds ahead, a little over five and a half hours.
    DATA.UserData.pushResetDailyQuests({
      dailyQuests: [
        daily(2021, 10, 1),
        daily(2032, 2, 0),
        daily(2055, 5, 0),
        daily(2011, 120, 0),
        daily(2071, 2, 2),
      ],
      dailyQuestFinishCount: 6,
      dailyQuestFreeRefreshCount: 3,
      nextRewardTime: DATA.ServerTime + 20_000,
      box1: 2,
      box2: 1,
      box3: 0,
      box4: 0,
    })
    UI.OpenUI('QuestComponent', { showTab: 1 })
  },
  'Swap a daily quest': () => UI.OpenUI('DailyQuestRefreshConfirmComponent', { questId: 2055 }),
  Chapter() {
    // States and amounts are paired by index, so both lists need five entries: the first task is
    // 500201 with state 2 and `num` 1, the last 500205 with 0 and 0.
    const tasks = [2, 1, 0, 0, 0].map((state, i) => ({
      chapter: 500201 + i,
      type: 1,
      num: [1, 4, 3, 4, 0][i]!,
      state,
    }))
    // The chapter's own row has type 0 and goes ahead of its tasks, which have type 1.
    DATA.UserData.updateChapterList([{ chapter: 2, type: 0, num: 0, state: 0 }, ...tasks])
    UI.OpenUI('ChapterTaskPanel')
  },
  'Chapter reward': () => UI.OpenUI('ChapterTaskRewardPanel', TABLE.getTableDataById('reward', 2500)),
  'Chapter banner': () => UI.OpenUI('ChapterAnimationPanel', { chapter: 3 }),
}
