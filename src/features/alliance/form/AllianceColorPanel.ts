import type { Node } from '@/engine'
import { BaseUI } from '@/ui'

/** Picks one of the alliance colours. Only the confirm button hands it back. */
export class AllianceColorPanel extends BaseUI {
  /** The selection mark of each colour, from colour 1 on. */
  marks!: Node[]

  private ColorIndex = 1
  private confirmed: (color: number) => void = () => {}

  override onShow(para: [color: number, confirmed: (color: number) => void]): void {
    super.onShow(para)
    this.confirmed = para[1]
    this.select(para[0])
  }

  /** The chosen color stays. */
  override renew(): void {}

  onColorItemClick(_event: unknown, color: string): void {
    this.select(Number(color))
  }

  onSureClick(): void {
    this.close()
    this.confirmed(this.ColorIndex)
  }

  private select(color: number) {
    this.ColorIndex = color
    for (const [i, mark] of this.marks.entries()) mark.active = i + 1 === color
  }
}
