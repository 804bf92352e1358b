/*
 * Describes the city buff panel by its prefab path and merges its type into the shared `Panels`
 * interface.
 */
import { type Described, describePanels, panel } from '@/ui/panels'
import type { CityBuffPanel } from './CityBuffPanel'

const panels = describePanels({
  CityBuffPanel: panel<CityBuffPanel>({ prefab: '__subpack/CityBuffPanel', isSnapshot: true }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
