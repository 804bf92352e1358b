import type { Label } from '@/engine'
import { BaseUI } from '@/ui/base'
import { QuestController } from '../QuestController'

/** Asks before a quest with a five-fold reward is swapped, and offers to finish it for gold instead. */
export class DailyQuestRefreshConfirmComponent extends BaseUI {
  costLabel!: Label

  private questId = 0

  override onShow(para: [options?: { questId: number }]): void {
    super.onShow(para)
    this.questId = para[0]?.questId ?? 0
    this.costLabel.text = String(QuestController.Instance.getFinishedCost())
  }

  finishedBtnClick(): void {
    QuestController.Instance.doFastFinishDailyQuest(this.questId)
    this.close()
  }

  refreshBtnClick(): void {
    QuestController.Instance.doRefreshDailyQuest(this.questId)
    this.close()
  }
}
