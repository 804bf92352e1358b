import { type Described, describePanels, panel } from '@/ui/panels'
import type { BuildingHandbookPanel } from './BuildingHandbookPanel'
import type { BuildingRecyclePanel } from './BuildingRecyclePanel'

const panels = describePanels({
  BuildingHandbookPanel: panel<BuildingHandbookPanel>('ui/BuildingHandbookPanel'),
  BuildingRecyclePanel: panel<BuildingRecyclePanel>('ui/BuildingRecyclePanel'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
