/*
 * Writes a row's index into its label, so a cell can be filled again for another row.
 */
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'

export class TableViewTemplateCellComponent extends ComponentBase {
  index!: Label

  init(data: { index: number }): void {
    this.index.text = String(data.index)
  }
}
