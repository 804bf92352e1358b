import '@/boot/features'
import { assets, Prefab } from '@/engine'
import { findPanel, type PanelName, panelNames } from '@/ui/panels'
import { unopened } from '@/ui/panels/unopened'

/** The panels that `OpenUI` opens, without their aliases; `missing.test.ts` demands a prefab for each. */
export const builtPanels = (panelNames() as PanelName[])
  .filter((name, i, all) => all.findIndex(other => findPanel(other) === findPanel(name)) === i)
  .filter(name => !(name in unopened) && assets.has(findPanel(name)!.ownPath, Prefab))
