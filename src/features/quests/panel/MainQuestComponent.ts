import { EventId } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import type { EntryList } from '@/ui/lists'
import { QuestController } from '../QuestController'
import { QuestCellComponent } from './QuestCellComponent'

/** The tab of the main quests. */
export class MainQuestComponent extends ComponentBase {
  list!: EntryList

  override cpnEnable(): void {
    EVENT.on(EventId.Quest_Update, this.UpdateView, this)
    this.UpdateView()
  }

  override cpnDisable(): void {
    EVENT.off(EventId.Quest_Update, this.UpdateView, this)
  }

  UpdateView(): void {
    const quests = QuestController.Instance.getShowMainQuest()
    this.list.show(quests, QuestCellComponent, (cell, quest) => cell.UpdateItem(quest))
  }
}
