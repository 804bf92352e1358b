import { type Described, describePanels, panel } from '@/ui/panels'
import type { CityBuffPanel } from './CityBuffPanel'

const panels = describePanels({
  CityBuffPanel: panel<CityBuffPanel>('__subpack/CityBuffPanel'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
