/*
 * Makes the science feature known to the rest of the program when it is imported: its two services
 * and its three panels. Other features can then reach the research rules by service name and the
 * panels by panel name.
 */
import { provide } from '@/framework/service'
import { type Described, describePanels, panel, UIType } from '@/ui/panels'
import type { ScienceLearnPanel } from './learn/ScienceLearnPanel'
import { GuideLearnScience, ShowLearnGuidScience } from './rules/prerequisites'
import { ScienceController } from './rules/ScienceController'
import type { ScienceCompletePanel } from './signs/ScienceCompletePanel'
import type { SciencePanel } from './tree/SciencePanel'

provide('science', () => ScienceController)
provide('scienceGuide', () => ({ GuideLearnScience, ShowLearnGuidScience }))

const panels = describePanels({
  SciencePanel: panel<SciencePanel>({ prefab: 'ui/SciencePanel', initType: 1 }),
  ScienceLearnPanel: panel<ScienceLearnPanel>({ prefab: 'ui/ScienceLearnPanel', initType: 1 }),
  ScienceCompletePanel: panel<ScienceCompletePanel>({
    prefab: 'ui/ScienceCompletePanel',
    uiType: UIType.TYPE_RELATIVELY,
    initType: 1,
  }),
})

/**
 * Merges the described panels into the shared Panels interface, so a panel added to the table
 * above is typed without a second entry here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
