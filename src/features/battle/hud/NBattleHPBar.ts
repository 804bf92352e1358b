import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** A bar whose fill node is as wide as its share of the width that it has at load. */
export class NBattleHPBar extends ComponentBase {
  curNode!: Node
  private fullWidth = 0
  private share = 1

  override cpnLoad(): void {
    this.fullWidth = this.curNode.width
  }

  get progress(): number {
    return this.share
  }

  set progress(value: number) {
    const share = Math.min(Math.max(value, 0), 1)
    if (share === this.share) return
    this.share = share
    this.curNode.width = share * this.fullWidth
  }
}
