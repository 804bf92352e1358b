/*
 * Describes the two monthly card panels by prefab and opening options, and merges their names into
 * the `Panels` interface, so that each name is typed with its component.
 */
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import type { MonthlyCardComponent } from './MonthlyCardComponent'
import type { PrefabMonthlyAdvanceCard } from './PrefabMonthlyAdvanceCard'

const panels = describePanels({
  MonthlyCardPanel: panel<MonthlyCardComponent>({ prefab: 'ui/prefabMonthlyCard', initType: 1 }),
  monthlyAdvanceCardPanel: panel<PrefabMonthlyAdvanceCard>({
    prefab: '__subpack/prefabMonthlyAdvanceCard',
    openAnime: OpenAnime.None,
    initType: 1,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
