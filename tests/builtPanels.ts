import '@/boot/features'
import { assets, Prefab } from '@/engine'
import { findPanel, type PanelName, panelNames } from '@/ui/panels'

/** The described panels that have a prefab, without their aliases; `missing.test.ts` demands that there are no others. */
export const builtPanels = (panelNames() as PanelName[])
  .filter((name, i, all) => all.findIndex(other => findPanel(other) === findPanel(name)) === i)
  .filter(name => assets.has(findPanel(name)!.ownPath, Prefab))
