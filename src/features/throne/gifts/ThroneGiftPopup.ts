import type { Id } from '#/protocol/core'
import { TABLE } from '@/core/table'
import { hearing } from '@/framework/events'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { THRONE } from '../ThroneController'
import { ThroneGiftCellComponent } from './ThroneGiftCellComponent'

/** The king's gifts, and how many of each are left. Opened for a player, it gives them to him. */
export class ThroneGiftPopup extends BaseUI {
  static override readonly hears = hearing<ThroneGiftPopup>({ ThroneGiftDataUpdate: 'refresh' })

  list!: EntryList

  private target = ''

  override onShow(para: [uid?: Id]): void {
    super.onShow(para)
    this.target = String(para[0] ?? '')
    THRONE.UpdateThroneGiftData()
  }

  refresh(): void {
    const gifts = Object.values(TABLE.getTableGroup('throne_gift') ?? {})
    this.list.show(gifts, ThroneGiftCellComponent, (cell, { id }) => cell.refresh(id, this.target))
  }
}
