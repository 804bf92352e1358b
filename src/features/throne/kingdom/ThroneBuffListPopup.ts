import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { showBuffs } from './ThroneBuffCellComponent'

/** Names the kingdom's buffs that can't be bought. */
export class ThroneBuffListPopup extends BaseUI {
  list!: EntryList

  override onShow(para: []): void {
    super.onShow(para)
    showBuffs(this.list, 'others')
  }
}
