import type { Label, Node } from '@/engine'
import { BaseUI } from '@/ui/base'
import type { Pay } from '@/ui/confirm/spendGold'
import { QuestController } from '../QuestController'

interface Offer {
  questId: number
  pay: Pay
}

/** Asks before a quest with a five-fold reward is swapped, and offers to finish it for gold instead. */
export class DailyQuestRefreshConfirmComponent extends BaseUI {
  costLabel!: Label
  swapLabel!: Label
  freeSwap!: Node
  paidSwap!: Node

  private offer!: Offer

  override onShow(para: [offer: Offer]): void {
    super.onShow(para)
    this.offer = para[0]
    const quests = QuestController.Instance
    const swapCost = quests.getRefreshCost()
    this.costLabel.text = String(quests.getFinishedCost())
    this.swapLabel.text = String(swapCost)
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
    const { pay, questId } = this.offer
    pay(() => {
      change(questId)
      this.close()
    })
  }
}
