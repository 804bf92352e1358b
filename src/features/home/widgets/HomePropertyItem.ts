import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** Holds the templates of the overlays that map items show on demand. */
export class HomePropertyItem extends ComponentBase {
  private static _Instance: HomePropertyItem | null = null

  /** The templates are its children, named by their `PropertyKey`. */
  BaseNode!: Node
  private readonly _CachePool = new Map<string, Node>()

  /** Returns a template to instantiate; callers must not show or modify it. */
  static NodeByKey(key: string): Node | null {
    return HomePropertyItem._Instance?.getNodeByKey(key) ?? null
  }

  override cpnLoad(): void {
    HomePropertyItem._Instance = this
  }

  override cpnDisable(): void {
    if (HomePropertyItem._Instance === this) HomePropertyItem._Instance = null
  }

  getNodeByKey(key: string): Node | null {
    const node = this._CachePool.get(key) ?? this.BaseNode.find(key)
    if (node) this._CachePool.set(key, node)
    return node
  }
}
