/*
 * Shows the finished count and a red mark on the main screen, and opens the daily tab on a tap.
 * Enabling it calls the message handler directly, so both paths draw the same way.
 */
import { FWSComponent } from '@/display/component'
import type { Label, Node } from '@/engine'
import { UI } from '@/ui'
import { finishedText } from '../daily/DailyQuestProgressCellComponent'
import { QuestController } from '../QuestController'

/** The main screen's button to the daily quests, with their count. */
export class DailyQuestNodeComponent extends FWSComponent {
  finishedLabel!: Label
  redNode!: Node

  override cpnEnable(): void {
    this.onFMessage_MVC_DAILY_QUEST_MAINUI_UPDATE()
  }

  onFMessage_MVC_DAILY_QUEST_MAINUI_UPDATE(): boolean {
    this.finishedLabel.text = finishedText()
    this.redNode.active = QuestController.Instance.checkDailyQuestCanReward()
    return true
  }

  showDailyQuest(): void {
    // Tab 1 is the daily one; QuestComponent falls back to the main tab while the player's level
    // is too low.
    UI.OpenUI('QuestComponent', { showTab: 1 })
  }
}
