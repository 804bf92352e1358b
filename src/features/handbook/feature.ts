/*
 * Registers the two handbook panels with their prefabs and merges their types into the shared
 * Panels interface; the classes are imported as types only, so their code isn't loaded here.
 */
import { type Described, describePanels, panel } from '@/ui/panels'
import type { BuildingHandbookPanel } from './BuildingHandbookPanel'
import type { BuildingRecyclePanel } from './BuildingRecyclePanel'

const panels = describePanels({
  BuildingHandbookPanel: panel<BuildingHandbookPanel>({
    prefab: 'ui/BuildingHandbookPanel',
    isSnapshot: true,
  }),
  BuildingRecyclePanel: panel<BuildingRecyclePanel>({ prefab: 'ui/BuildingRecyclePanel', isSnapshot: true }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
