import { type Node, NodePool } from '@/engine'

/** One battle's finished effects and damage numbers, kept by prefab path for the next shot. */
export class InstancePool {
  private readonly kept = new Map<string, NodePool>()
  private isClosed = false

  take(path: string): Node | null {
    return this.kept.get(path)?.take() ?? null
  }

  /** A closed pool leaves the node where it is, to be destroyed with its parent. */
  put(path: string, node: Node): void {
    if (this.isClosed) return
    if (!this.kept.has(path)) this.kept.set(path, new NodePool())
    this.kept.get(path)!.put(node)
  }

  close(): void {
    this.isClosed = true
    for (const pool of this.kept.values()) pool.clear()
    this.kept.clear()
  }
}
