import type { Point } from '@/engine'
import { extendWorldMap } from '@/features/world'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'

extendWorldMap(() => import('./map/onMap'))

const panels = describePanels({
  WorldSiteDetailPanel: 'world/WorldSiteDetailPanel',
  WorldSiteHistoryPanel: 'world/WorldSiteHistoryPanel',
  WorldSiteSettingPanel: '__subpack/WorldSiteSettingPanel',
  WorldSitePanel: panel<[siteId: number, anchor?: Point, districtId?: number]>({
    prefab: '__subpack/WorldSitePanel',
    openAnime: OpenAnime.GrowFast,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
