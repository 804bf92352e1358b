import { BaseUI } from '@/ui'
import type { ThroneBuffCellComponent } from './ThroneBuffCellComponent'

/** Presents one buff that the kingdom has gained. */
export class ThroneGetBuffPopup extends BaseUI {
  cell!: ThroneBuffCellComponent

  override onShow(para: [buffId?: number]): void {
    super.onShow(para)
    if (para[0] !== undefined) this.cell.refresh(para[0])
  }
}
