import { instantiate, type Node, type Prefab, NodePool as Store } from '@/engine'

type Creator = (pool: NodePool) => Node | null

interface PutCallback {
  target: unknown
  handler: (node: Node) => void
}

/** Keeps nodes for reuse and knows those that it has handed out. */
export class NodePool {
  private readonly _pool = new Store()
  /** In the order in which they were handed out. */
  private readonly used = new Set<Node>()

  /**
   * Makes `initedCount` nodes at once. With a `limitCount` above 0, whatever its value, it makes no more on demand.
   * `putCallback` hears of each node that is given back by itself.
   */
  constructor(
    readonly creator: Creator | null,
    readonly initedCount = 0,
    readonly limitCount = -1,
    private readonly _creatorTarget: unknown = null,
    private readonly _putCallback: PutCallback | null = null,
  ) {
    this.prepare()
  }

  get usedCount(): number {
    return this.used.size
  }

  get freedCount(): number {
    return this._pool.size
  }

  getNode(): Node | null {
    let node = this._pool.take()
    if (!node?.isValid) node = this.limitCount > 0 ? null : this.create()
    if (node) this.used.add(node)
    return node
  }

  putNode(node: Node | null | undefined): void {
    if (!node) return
    this.used.delete(node)
    if (!node.isValid) return
    this._putCallback?.handler.call(this._putCallback.target, node)
    this._pool.put(node)
  }

  putAllNodes(): void {
    for (const node of this.used) if (node.isValid) this._pool.put(node)
    this.used.clear()
  }

  /** Destroys all its nodes. */
  clear(): void {
    this.putAllNodes()
    this._pool.clear()
  }

  destory(): void {
    this.clear()
  }

  /** Clears the pool and recreates its initial nodes. */
  reset(): void {
    this.clear()
    this.prepare()
  }

  private create() {
    return this.creator?.call(this._creatorTarget, this) ?? null
  }

  private prepare() {
    for (let i = 0; i < this.initedCount; i++) {
      const node = this.create()
      if (node) this._pool.put(node)
    }
  }
}

export const createPrefabPool = (prefab: Prefab | null | undefined): NodePool =>
  new NodePool(() => (prefab ? instantiate(prefab) : null))
