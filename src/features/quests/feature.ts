import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen, levelFromSetting } from '@/ui/slots'

const panels = describePanels({
  QuestComplete: { prefab: 'ui/QuestComplete', openAnime: OpenAnime.None },
  QuestComponent: panel<[options?: { showTab: number }]>({
    prefab: 'ui/quest/prefabQuestPanel',
    initType: 1,
  }),
  DailyQuestRefreshConfirmComponent: { prefab: 'ui/quest/prefabDailyQuestRefreshConfirmPanel', initType: 1 },
  ChapterTaskPanel: '__subpack/chapter/ChapterTaskPanel',
  ChapterTaskRewardPanel: '__subpack/chapter/ChapterRewardPanel',
  ChapterAnimationPanel: '__subpack/chapter/ChapterAnimationPanel',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  DailyQuestNode: {
    slot: 'right',
    order: 20,
    icon: 'icon/tasks',
    text: 'main_tasks',
    level: levelFromSetting(9962, 0),
    onTap: () => UI.OpenUI('QuestComponent', { showTab: 1 }),
  },
})
