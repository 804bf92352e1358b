import { stopActionsInTree } from '../motion/actions/ActionRun'
import type { Node } from '../node/Node'

/**
 * Keeps detached nodes for later use. Their running actions end, else a panel put away while it closes would go on
 * closing at its next opening. Listeners, timers and looks stay as they are, for the user to reset.
 */
export class NodePool {
  private nodes: Node[] = []

  get size(): number {
    return this.nodes.length
  }

  /** A node that is already here stays here once. */
  put(node: Node): void {
    if (this.nodes.includes(node)) return
    stopActionsInTree(node)
    node.removeFromParent()
    this.nodes.push(node)
  }

  take(): Node | null {
    return this.nodes.pop() ?? null
  }

  /** Destroys what is kept. */
  clear(): void {
    const nodes = this.nodes
    this.nodes = []
    for (const node of nodes) node.destroy()
  }
}
