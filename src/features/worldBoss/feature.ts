import { type Described, describePanels, OpenAnime } from '@/ui/panels'

const panels = describePanels({
  WorldBossRankPanel: 'world_boss/WorldBossRankPanel',
  WorldBossAppearTipPanel: 'world_boss/WorldBossAppearTipPanel',
  WorldBossComeTipPanel: 'world_boss/WorldBossComeTipPanel',
  WorldBossAddAtkNumPop: 'world_boss/WorldBossAddAtkNumPop',
  WorldBossDetailPanel: { prefab: 'world_boss/WorldBossDetailPanel', openAnime: OpenAnime.GrowFast },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
