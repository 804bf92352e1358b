/*
 * Connects tile types to the popups that open on them, and gives the scene its tile marker.
 * `TileClicks` merges such `popups` tables and calls the entry for the tapped tile's type with the
 * tile and its anchor. The three boss-like types share one panel.
 */
import { WorldMapEntityType as Type } from '@/core/world'
import { UI } from '@/ui'
import type { WorldMapExtension } from '../extensions'
import { pooled } from '../pools/config'
import { WorldMapScoutView } from '../scouting/WorldMapScoutView'
import { WorldTilePopupComponent } from './WorldTilePopupComponent'

const MARKER = 'ko_prefab/world/prefabWorldTilePopup'

// A tile without an anchor is still being drawn, and opens nothing.
export default {
  popups: {
    [Type.City]: (tile, anchor) => anchor && UI.OpenUI('WorldUICity', tile, anchor),
    [Type.Monster]: (tile, anchor) => anchor && UI.OpenUI('WorldUIEnemy', tile, anchor),
    [Type.Resource]: (tile, anchor) => anchor && UI.OpenUI('WorldResourcePopup', tile, anchor),
    [Type.RALLY_BOSS]: (tile, anchor) => anchor && UI.OpenUI('WorldAssemblyEnemy', tile, anchor),
    [Type.ACTIVITY_BOSS]: (tile, anchor) => anchor && UI.OpenUI('WorldAssemblyEnemy', tile, anchor),
    [Type.ItemGetMonster]: (tile, anchor) => anchor && UI.OpenUI('WorldAssemblyEnemy', tile, anchor),
  },
  assets: [pooled(MARKER)],
  layer(scene) {
    // The non-null assertion relies on `MARKER` being listed in `assets`. The node is hidden
    // before it joins the scene, so no empty pin appears before the first `popup`.
    const marker = scene.pools.getNode(MARKER)!
    marker.active = false
    scene.worldNode.uiNode.addChild(marker)
    scene.marker = marker.getComponent(WorldTilePopupComponent)!
    return new WorldMapScoutView(scene)
  },
} satisfies WorldMapExtension
