import '@/boot/features'
import { assets, Prefab } from '@/engine'
import { findPanel, type PanelName, panelNames } from '@/ui/panels'

/** The described panels that have a prefab; `missing.test.ts` accounts for the others. */
export const builtPanels = (panelNames() as PanelName[]).filter(name =>
  assets.has(findPanel(name)!.ownPath, Prefab),
)
