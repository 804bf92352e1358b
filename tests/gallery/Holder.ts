import { BaseUI } from '@/ui'

/** The root of a sample that is no registered panel. */
export class Holder extends BaseUI {
  override close(): void {
    this.node.destroy()
  }
}
