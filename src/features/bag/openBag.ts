import { TABLE } from '@/core/table'
import { UI } from '@/ui'

export const openBag = {
  /** At a tab, counted from 0. */
  ShowView(index: number): void {
    UI.OpenUI('BagPanel', index)
  },

  /** At the items, with this one first and selected. An unknown id opens nothing. */
  ShowView_Detail(itemId: number): void {
    const row = TABLE.getTableDataById('item', itemId)
    if (row) UI.OpenUI('BagPanel', 0, row)
  },
}
