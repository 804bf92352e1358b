import { FWSAssertCaches } from '@/display/assets'
import type { Prefab } from '@/engine'
import type { ComponentBase } from '@/framework/component'
import { LoadManager } from '@/ui/loading'

/** Hands over a prefab: at once if it has been used before. Nothing happens when the owner is gone by then. */
export function withPrefab(path: string, owner: ComponentBase, use: (prefab: Prefab) => void): void {
  const known = FWSAssertCaches.getPrefab(path)
  if (known) return use(known)
  LoadManager.loadPrefab(
    path,
    (_, prefab) => prefab && use(FWSAssertCaches.PrefabCaches.set(path, prefab)),
    owner,
  )
}
