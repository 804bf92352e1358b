import { SceneName } from '@/boot/scenes'
import { extendWorldMap } from '@/features/world'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import type { WorldBossAddAtkNumPanel } from './popup/WorldBossAddAtkNumPanel'
import type { WorldBossDetailPanel } from './popup/WorldBossDetailPanel'
import type { WorldBossRankPanel } from './ranks/WorldBossRankPanel'
import type { WorldBossAppearTipPanel } from './tips/WorldBossAppearTipPanel'
import type { WorldBossComeTipPanel } from './tips/WorldBossComeTipPanel'

extendWorldMap(() => import('./map/onMap'))

addToMainScreen({
  BossBtn: {
    slot: 'right',
    order: 90,
    prefab: 'world_boss/BossBtn',
    scene: SceneName.WORLD,
    switch: 'world_boss',
  },
})

const panels = describePanels({
  WorldBossRankPanel: panel<WorldBossRankPanel>({
    prefab: 'world_boss/WorldBossRankPanel',
    isSnapshot: true,
  }),
  WorldBossAppearTipPanel: panel<WorldBossAppearTipPanel>('world_boss/WorldBossAppearTipPanel'),
  WorldBossComeTipPanel: panel<WorldBossComeTipPanel>('world_boss/WorldBossComeTipPanel'),
  WorldBossAddAtkNumPop: panel<WorldBossAddAtkNumPanel>('world_boss/WorldBossAddAtkNumPop'),
  WorldBossDetailPanel: panel<WorldBossDetailPanel>({
    prefab: 'world_boss/WorldBossDetailPanel',
    openAnime: OpenAnime.GrowFast,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
