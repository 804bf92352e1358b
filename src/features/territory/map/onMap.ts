/*
 * Teaches the world map about alliance buildings: which prefab a tile gets and how it is filled,
 * which popup it opens, and the layer of territory borders.
 */
import { TABLE } from '@/core/table'
import { WorldMapEntityType } from '@/core/world'
import { pooled, type WorldMapExtension } from '@/features/world'
import { UI } from '@/ui'
import { TilePopupUI } from '@/ui/worldMap/TilePopupUI'
import { ALLIANCE_LINE } from '../borders/lines'
import { TerritoryBorders } from '../borders/TerritoryBorders'
import { WITerritory } from './WITerritory'

const BUILDING = 'ko_prefab/world/Territory'

export default {
  assets: [pooled(BUILDING), pooled(ALLIANCE_LINE)],
  tiles: {
    [WorldMapEntityType.Territory]: {
      // Without a table row for `bid` no prefab key is returned.
      prefab: ({ extData }) => TABLE.getTableDataById('alliance_building', extData.bid) && BUILDING,
      setUp: (node, tile) => node.getComponent(WITerritory)?.UpdateItem(tile),
    },
  },
  popups: {
    [WorldMapEntityType.Territory](tile, anchor) {
      const { topPanel } = UI
      // Keeps an open popup for the same tile instead of opening it anew.
      const isShown = topPanel instanceof TilePopupUI && topPanel.shows(tile)
      if (anchor && !isShown) UI.openAnew('WorldFunctionTile', tile, anchor)
    },
  },
  layer: scene => new TerritoryBorders(scene),
} satisfies WorldMapExtension
