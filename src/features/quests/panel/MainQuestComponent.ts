import { EventId } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { hear, hearing, hearNoMore } from '@/framework/events'
import type { EntryList } from '@/ui/lists'
import { QuestController } from '../QuestController'
import { QuestCellComponent } from './QuestCellComponent'

const HEARS = hearing<MainQuestComponent>({
  [EventId.Quest_Update]: 'UpdateView',
  StoreRenewed: 'UpdateView',
})

/** The tab of the main quests. */
export class MainQuestComponent extends ComponentBase {
  list!: EntryList

  override cpnEnable(): void {
    hear(this, HEARS)
    this.UpdateView()
  }

  override cpnDisable(): void {
    hearNoMore(this, HEARS)
  }

  UpdateView(): void {
    const quests = QuestController.Instance.getShowMainQuest()
    this.list.show(quests, QuestCellComponent, (cell, quest) => cell.UpdateItem(quest))
  }
}
