/*
 * Shows the prices of swapping a daily quest and of finishing it at once, then carries out the one
 * chosen. onShow must run first, since it stores the quest's id that both buttons use. Both go
 * through pay, which hands the change to payAsShown.
 */
import type { Label, Node } from '@/engine'
import { BaseUI } from '@/ui/base'
import { payAsShown } from '@/ui/confirm/spendGold'
import { QuestController } from '../QuestController'

/** Asks before a quest with a five-fold reward is swapped, and offers to finish it for gold instead. */
export class DailyQuestRefreshConfirmComponent extends BaseUI {
  costLabel!: Label
  swapLabel!: Label
  freeSwap!: Node
  paidSwap!: Node

  private questId = 0

  override onShow(para: [offer: { questId: number }]): void {
    super.onShow(para)
    this.questId = para[0].questId
    const quests = QuestController.Instance
    const swapCost = quests.getRefreshCost()
    this.costLabel.text = String(quests.getFinishedCost())
    this.swapLabel.text = String(swapCost)
    // Exactly one of the two swap buttons shows for a cost of 0 or more.
    this.freeSwap.active = swapCost === 0
    this.paidSwap.active = swapCost > 0
  }

  finishedBtnClick(): void {
    this.pay(id => QuestController.Instance.doFastFinishDailyQuest(id))
  }

  refreshBtnClick(): void {
    this.pay(id => QuestController.Instance.doRefreshDailyQuest(id))
  }

  private pay(change: (questId: number) => void) {
    // The close sits inside the callback, so the panel stays open until the change is really made.
    payAsShown(() => {
      change(this.questId)
      this.close()
    })
  }
}
