/*
 * Extends the world map with the air drop: a plane over the scene, and crates that have a prefab,
 * a set-up and an answer to taps.
 */
import { WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { instantiate } from '@/engine'
import { NOT_POOLED, type WorldMapComponent, type WorldMapExtension } from '@/features/world'
import { LoadManager, UI } from '@/ui'
import { checkSwitch } from '@/ui/worldMap/checks'
import { WIAirDrop } from './WIAirDrop'

/** Seconds after its drop in which a crate can't be tapped. */
const IN_THE_AIR = 3

function InitAirDropPlane(scene: WorldMapComponent) {
  LoadManager.loadPrefab(
    'ko_prefab/__subpack/AirDropPlane',
    (_, prefab) => {
      if (!prefab) return
      const plane = instantiate(prefab)
      plane.name = NOT_POOLED
      scene.worldNode.uiNode.addChild(plane)
    },
    scene,
  )
}

export default {
  layer(scene) {
    // The layer is returned without waiting: the plane joins the scene once its prefab has loaded,
    // or not at all if that fails.
    InitAirDropPlane(scene)
    return {}
  },
  tiles: {
    [WorldMapEntityType.AirDrop]: {
      prefab: () => 'ko_prefab/world/AirDrop',
      setUp: (node, { extData }) => node.getComponent(WIAirDrop)?.InitItem(extData),
    },
  },
  popups: {
    [WorldMapEntityType.AirDrop](tile) {
      // A crate dropped at 100 ignores a tap at 103 and opens at 104. One whose drop time is still
      // ahead of the server's clock opens too.
      const age = DATA.ServerTime - tile.extData.time
      if (checkSwitch('deploy') && (age < 0 || age > IN_THE_AIR)) UI.openAnew('AirDropPanel', tile)
    },
  },
} satisfies WorldMapExtension
