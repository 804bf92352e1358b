import { WorldMapEntityType } from '@/core/world'
import type { TilePopup, WorldMapExtension } from '@/features/world'
import { UI } from '@/ui'

const open: TilePopup = (tile, anchor) => UI.OpenUI('WorldBossDetailPanel', tile, anchor)

export default {
  popups: { [WorldMapEntityType.Boss]: open, [WorldMapEntityType.ALLIANCE_BOSS]: open },
} satisfies WorldMapExtension
