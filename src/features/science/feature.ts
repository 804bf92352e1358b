import { provide } from '@/framework/service'
import { type Described, describePanels, panel, UIType } from '@/ui/panels'
import { ScienceController } from './rules/ScienceController'
import type { ScienceCompletePanel } from './signs/ScienceCompletePanel'

provide('science', () => ScienceController)

const panels = describePanels({
  SciencePanel: { prefab: 'ui/SciencePanel', initType: 1 },
  ScienceLearnPanel: panel<[scienceId: number]>({ prefab: 'ui/ScienceLearnPanel', initType: 1 }),
  ScienceCompletePanel: panel<ScienceCompletePanel>({
    prefab: 'ui/ScienceCompletePanel',
    uiType: UIType.TYPE_RELATIVELY,
    initType: 1,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
