/*
 * Hooks the quests into the rest of the game: it describes their panels, adds two entries to the
 * main screen and announces the daily quests after a login. The panel classes are imported as
 * types only, so these imports load none of their code at run time.
 */
import { MvcMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { callAfterLogin } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import { addToMainScreen, levelFromSetting } from '@/ui/slots'
import type { ChapterAnimationPanel } from './chapters/ChapterAnimationPanel'
import type { ChapterTaskPanel } from './chapters/ChapterTaskPanel'
import type { ChapterTaskRewardPanel } from './chapters/ChapterTaskRewardPanel'
import type { DailyQuestRefreshConfirmComponent } from './daily/DailyQuestRefreshConfirmComponent'
import type { QuestComponent } from './panel/QuestComponent'

/**
 * The keys are the names given to UI.OpenUI, and each type argument ties a name to its panel
 * class.
 */
const panels = describePanels({
  QuestComponent: panel<QuestComponent>({ prefab: 'ui/quest/prefabQuestPanel', initType: 1 }),
  DailyQuestRefreshConfirmComponent: panel<DailyQuestRefreshConfirmComponent>({
    prefab: 'ui/quest/prefabDailyQuestRefreshConfirmPanel',
    initType: 1,
  }),
  ChapterTaskPanel: panel<ChapterTaskPanel>({
    prefab: '__subpack/chapter/ChapterTaskPanel',
    isSnapshot: true,
  }),
  ChapterTaskRewardPanel: panel<ChapterTaskRewardPanel>('__subpack/chapter/ChapterRewardPanel'),
  ChapterAnimationPanel: panel<ChapterAnimationPanel>('__subpack/chapter/ChapterAnimationPanel'),
})

/**
 * Merges the names above into the panel types known to the whole program, so a panel added there
 * needs no second entry here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

// A login fills the day's quests without a message.
callAfterLogin(ended => {
  // The first message redraws the daily tab and its progress row, the second the main screen's
  // button, which doesn't listen for the first.
  MvcMsgs.send(MvcMsgs.Names.MVC_UPDATE_ALL_DAILY_QUEST)
  MvcMsgs.send(MvcMsgs.Names.MVC_DAILY_QUEST_MAINUI_UPDATE)
  ended()
})

addToMainScreen({
  MainQuestNode: { slot: 'quest', order: 0, prefab: 'hud/QuestBubble', clearedInTutorial: true },
  DailyQuestNode: {
    slot: 'right',
    order: 20,
    prefab: 'hud/DailyQuestNode',
    level: levelFromSetting(SETTING.dailyQuestsButtonLevel, 0),
  },
})
