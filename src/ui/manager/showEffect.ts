/*
 * Loads an effect's prefab, puts a copy on the layer for flying things and destroys it after
 * `SECONDS`.
 */
import { instantiate, type Node } from '@/engine'
import { X } from '@/framework/errors'
import { service } from '@/framework/service'
import { UIManagerLoaders } from '../loading'
import { tryWarningSlowLoader } from './slowness'

const SECONDS = 6

/** Shows an effect over the panels for a while, once it is loaded. */
export function showEffect(path: string, name: string, setUp: (node: Node) => void): void {
  const ui = service('ui')
  X.time('showEffect', path)
  UIManagerLoaders.load(
    path,
    (_, prefab) => {
      tryWarningSlowLoader(X.timeEnd('showEffect', path), path)
      // The manager may have gone while the prefab was loading.
      if (!ui.isLive()) return
      const node = instantiate(prefab)
      node.name = name
      ui.flyLayer.addChild(node)
      // Scheduled before `setUp`, so the effect disappears even if that throws.
      ui.cpnScheduleOnce(ui, () => node.destroy(), SECONDS)
      setUp(node)
    },
    ui,
  )
}
