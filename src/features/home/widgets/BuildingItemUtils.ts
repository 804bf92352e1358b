import { FWSAssertCaches } from '@/display/assets'
import { FWSNodePool } from '@/display/pool'
import type { Node } from '@/engine'

/** Node pools by prefab path. */
const pools = new Map<string, FWSNodePool.NodePool>()

function poolOf(path: string): FWSNodePool.NodePool | undefined {
  const known = pools.get(path)
  const prefab = !known && FWSAssertCaches.getPrefab(path)
  if (prefab) pools.set(path, FWSNodePool.createPrefabPool(prefab))
  return pools.get(path)
}

/** Nodes that appear over buildings for a short time, and are used again. */
export const BuildingItemUtils = {
  /** Returns null until the prefab has loaded. */
  getNode: (path: string): Node | null => poolOf(path)?.getNode() ?? null,
  putNode: (path: string, node: Node | null): void => poolOf(path)?.putNode(node),
  putAllNode: (path: string): void => poolOf(path)?.putAllNodes(),

  /** Destroys all pooled nodes, including those in use. */
  clear(): void {
    for (const pool of pools.values()) pool.clear()
  },
}
