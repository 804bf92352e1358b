import { type Described, describePanels, panel } from '@/ui/panels'

const panels = describePanels({
  HospitalPanel: 'ui/NHospitalPanel',
  HostipalLearnPanel: panel<[itemId: number, needed: number]>('ui/HostipalLearnPanel'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
