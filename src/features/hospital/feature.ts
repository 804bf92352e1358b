import { type Described, describePanels } from '@/ui/panels'

const panels = describePanels({
  HospitalPanel: 'ui/NHospitalPanel',
  HostipalLearnPanel: 'ui/HostipalLearnPanel',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
