/*
 * Lists the main quests chosen by QuestController, one QuestCellComponent per quest. The whole
 * list is drawn again on enabling, on a quest update and when the panels are renewed, so no quest
 * data is kept here.
 */
import { EventId } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import type { EntryList } from '@/ui/lists'
import { QuestController } from '../QuestController'
import { QuestCellComponent } from './QuestCellComponent'

/** The tab of the main quests. */
export class MainQuestComponent extends ComponentBase {
  static override readonly hears = hearing<MainQuestComponent>({
    [EventId.Quest_Update]: 'UpdateView',
    PanelsRenewed: 'UpdateView',
  })

  list!: EntryList

  override cpnEnable(): void {
    this.UpdateView()
  }

  UpdateView(): void {
    const quests = QuestController.Instance.getShowMainQuest()
    this.list.show(quests, QuestCellComponent, (cell, quest) => cell.UpdateItem(quest))
  }
}
