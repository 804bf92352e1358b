import { type Described, describePanels, OpenAnime } from '@/ui/panels'

const panels = describePanels({
  WorldSiteDetailPanel: 'world/WorldSiteDetailPanel',
  WorldSiteHistoryPanel: 'world/WorldSiteHistoryPanel',
  WorldSiteSettingPanel: '__subpack/WorldSiteSettingPanel',
  WorldSitePanel: { prefab: '__subpack/WorldSitePanel', openAnime: OpenAnime.GrowFast },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
