/*
 * Tells the world map which prefab a throne tile gets, how its node is set up, and what a tap
 * opens. The table row's `throne_type` decides the look, so turrets and towers share one prefab.
 */
import { TABLE } from '@/core/table'
import { ThroneType, WorldMapEntityType } from '@/core/world'
import type { WorldMapExtension } from '@/features/world'
import { UI } from '@/ui'
import { checkSwitch } from '@/ui/worldMap/checks'
import { WIThrone } from './WIThrone'

/** A small throne has none. */
const PREFABS: Record<number, string | undefined> = {
  [ThroneType.Throne]: 'ko_prefab/world/ThroneCity',
  [ThroneType.Turret]: 'ko_prefab/world/ThroneCity2',
  [ThroneType.Tower]: 'ko_prefab/world/ThroneCity2',
}

export default {
  tiles: {
    [WorldMapEntityType.Throne]: {
      prefab: ({ extData }) => PREFABS[TABLE.getTableDataById('throne', extData.itemId)?.throne_type ?? 0],
      // The labels go to the map's label layer, with the tile's y as their z-index.
      setUp: (node, { extData, tileY }, { worldNode }) =>
        node.getComponent(WIThrone)?.InitItem(extData.itemId, worldNode.labelNode, tileY),
    },
  },
  popups: {
    [WorldMapEntityType.Throne]: (tile, anchor) =>
      checkSwitch('world_throne') && UI.OpenUI('WorldThronePopup', tile, anchor),
  },
} satisfies WorldMapExtension
