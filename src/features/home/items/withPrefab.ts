import { FWSAssertCaches } from '@/display/assets'
import type { Prefab } from '@/engine'
import type { ComponentBase } from '@/framework/component'
import { LoadManager } from '@/ui/loading'

/** Calls `use` with the prefab, synchronously if it is cached. Skipped if the owner is destroyed before it loads. */
export function withPrefab(path: string, owner: ComponentBase, use: (prefab: Prefab) => void): void {
  const known = FWSAssertCaches.getPrefab(path)
  if (known) return use(known)
  LoadManager.loadPrefab(
    path,
    (_, prefab) => prefab && use(FWSAssertCaches.PrefabCaches.set(path, prefab)),
    owner,
  )
}
