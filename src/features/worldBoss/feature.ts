import { extendWorldMap, type TilePanel } from '@/features/world'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'

extendWorldMap(() => import('./map/onMap'))

const panels = describePanels({
  WorldBossRankPanel: panel<[bossId?: number]>('world_boss/WorldBossRankPanel'),
  WorldBossAppearTipPanel: 'world_boss/WorldBossAppearTipPanel',
  WorldBossComeTipPanel: 'world_boss/WorldBossComeTipPanel',
  WorldBossAddAtkNumPop: 'world_boss/WorldBossAddAtkNumPop',
  WorldBossDetailPanel: panel<TilePanel>({
    prefab: 'world_boss/WorldBossDetailPanel',
    openAnime: OpenAnime.GrowFast,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
