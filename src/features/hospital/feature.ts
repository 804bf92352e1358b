/*
 * Describes the hospital's two panels by their prefabs and adds them to `Panels`; the type-only
 * imports load no component code.
 */
import { type Described, describePanels, panel } from '@/ui/panels'
import type { HospitalComponent } from './HospitalComponent'
import type { HostipalLearnPanel } from './HostipalLearnPanel'

const panels = describePanels({
  HospitalPanel: panel<HospitalComponent>('ui/NHospitalPanel'),
  HostipalLearnPanel: panel<HostipalLearnPanel>('ui/HostipalLearnPanel'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
