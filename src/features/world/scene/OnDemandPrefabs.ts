import { host, instantiate, type Node, type Prefab } from '@/engine'
import type { ComponentBase } from '@/framework/component'
import { LoadManager } from '@/ui'
import { NOT_POOLED } from '../pools/config'

/** Milliseconds until a prefab that failed to load is asked for again. */
const RETRY_AFTER = 5000

/**
 * The prefabs of rare things, loaded when one first comes into view. Nobody waits for a load: views ask again with
 * the refresh pass that its arrival sets off, so nothing is built for a tile or march that has gone meanwhile.
 */
export class OnDemandPrefabs {
  private readonly loaded = new Map<string, Prefab>()
  /** Before this time a path is not asked for; infinite while its load is in flight. */
  private readonly notBefore = new Map<string, number>()

  constructor(
    private readonly owner: ComponentBase,
    private readonly onArrival: () => void,
  ) {}

  /** A new node, which the pools destroy when it is given to them; undefined until the prefab is there. */
  create(path: string): Node | undefined {
    const prefab = this.loaded.get(path)
    if (!prefab) return void this.load(path)
    const node = instantiate(prefab)
    node.name = NOT_POOLED
    return node
  }

  private load(path: string) {
    if (host().now() < (this.notBefore.get(path) ?? 0)) return
    this.notBefore.set(path, Number.POSITIVE_INFINITY)
    const arrive = (_: Error | null, prefab: Prefab | null) => {
      this.notBefore.set(path, host().now() + RETRY_AFTER)
      if (!prefab) return
      this.loaded.set(path, prefab)
      this.onArrival()
    }
    LoadManager.loadPrefab(path, arrive, this.owner)
  }
}
