import { WorldMapEntityType as Type } from '@/core/world'
import type { TilePopup, WorldMapExtension } from '@/features/world'
import { UI } from '@/ui'
import * as tileChecks from '@/ui/worldMap/checks'
import { bossRow } from '../bosses'

/** The popup opens only for a player who has the energy for an attack. */
const ShowView: TilePopup<Type.Boss | Type.ALLIANCE_BOSS> = (tile, anchor) => {
  const row = bossRow(tile.extData?.bossId)
  if (row && tileChecks.checkEnergy(row.cost_energy ?? 0, '100286'))
    UI.OpenUI('WorldBossDetailPanel', tile, anchor)
}

export default {
  popups: { [Type.Boss]: ShowView, [Type.ALLIANCE_BOSS]: ShowView },
} satisfies WorldMapExtension
