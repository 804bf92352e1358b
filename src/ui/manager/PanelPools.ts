import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { type Node, NodePool } from '@/engine'
import { BaseUI } from '../base'
import type { UIDataInfo } from '../panels'

/** Closed panels that are kept for their next opening, where the server has this switched on. */
export class PanelPools {
  private readonly pools = new Map<string, NodePool>()

  keeps(panel: UIDataInfo | undefined): boolean {
    return panel?.initType === 1 && DATA.UserData.FunctionOn(GameDefine.FunctionKey.ui_optimize)
  }

  take(name: string): Node | null {
    const node = this.pools.get(name)?.take()
    if (!node?.isValid) return null
    // The closing animation left the node scaled down and transparent.
    node.scale = 1
    node.opacity = 255
    node.getComponent(BaseUI)?.reuse()
    return node
  }

  /** Returns false for a panel that is not pooled. */
  put(node: Node): boolean {
    const panel = node.getComponent(BaseUI)
    if (!panel || !this.keeps(panel.dataInfo)) return false
    let pool = this.pools.get(panel.UIName)
    if (!pool) this.pools.set(panel.UIName, (pool = new NodePool()))
    panel.unuse()
    pool.put(node)
    return true
  }

  clear(name: string): void {
    this.pools.get(name)?.clear()
  }

  clearAll(): void {
    for (const pool of this.pools.values()) pool.clear()
  }
}
