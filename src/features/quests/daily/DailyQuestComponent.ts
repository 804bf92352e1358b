/*
 * Shows the day's quests, the free refreshes left and a countdown to the next reward time.
 * Enabling the tab or replacing all quests redraws everything, while a refresh message touches
 * only the counter. Changes to a single quest are left to its own row, which listens for them
 * itself.
 */
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { FWSComponent } from '@/display/component'
import type { Label } from '@/engine'
import type { EntryList } from '@/ui/lists'
import { QuestCellComponent } from '../panel/QuestCellComponent'
import { QuestController } from '../QuestController'

/** The tab of the day's quests. Its progress row looks after itself. */
export class DailyQuestComponent extends FWSComponent {
  list!: EntryList
  refreshLabel!: Label
  timeLabel!: Label

  override cpnEnable(): void {
    this.UpdateView()
  }

  override cpnUpdate1000MS(): void {
    // Counts against the server's time, so the device's clock doesn't matter.
    this.timeLabel.text = GameTools.getSimpleTimeShow(
      DATA.UserData.dailyQuestNextRewardTime - DATA.ServerTime,
    )
  }

  UpdateView(): void {
    this.setRefreshCounts()
    // Called by hand so that the label is right at once, without waiting for the next tick.
    this.cpnUpdate1000MS()
    const quests = QuestController.Instance.getShowDailyQuest()
    this.list.show(quests, QuestCellComponent, (cell, quest) => cell.UpdateItem(quest))
  }

  private setRefreshCounts() {
    this.refreshLabel.text = String(QuestController.Instance.freeRefreshesLeft)
  }

  onFMessage_MVC_DAILY_QUEST_REFRESH_UPDATE(): boolean {
    this.setRefreshCounts()
    return true
  }

  onFMessage_MVC_UPDATE_ALL_DAILY_QUEST(): boolean {
    this.UpdateView()
    return true
  }
}
