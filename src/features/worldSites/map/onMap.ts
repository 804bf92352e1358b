/*
 * Tells the world map how to handle world site tiles: which prefab to use, how to set it up and
 * which popup to open. The tile's extData serves as site id throughout, and checkSwitch('domain')
 * must pass before the popup opens.
 */
import { WorldMapEntityType } from '@/core/world'
import type { WorldMapExtension } from '@/features/world'
import { UI } from '@/ui'
import { checkSwitch } from '@/ui/worldMap/checks'
import { WIWorldSite } from './WIWorldSite'

export default {
  tiles: {
    [WorldMapEntityType.WorldSite]: {
      prefab: () => 'ko_prefab/world/WorldSite',
      setUp: (node, tile, { worldNode }) =>
        node.getComponent(WIWorldSite)?.InitItem(tile, tile.extData, worldNode.labelNode),
    },
  },
  popups: {
    [WorldMapEntityType.WorldSite]: ({ extData }, anchor) =>
      checkSwitch('domain') && UI.OpenUI('WorldSitePanel', extData, anchor),
  },
} satisfies WorldMapExtension
