import { WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { isSwitchedOn, type WorldMapExtension } from '@/features/world'
import { UI } from '@/ui'
import { WIAirDrop } from './WIAirDrop'

/** Seconds after its drop in which a crate can't be tapped. */
const IN_THE_AIR = 3

export default {
  tiles: {
    [WorldMapEntityType.AirDrop]: {
      prefab: () => 'ko_prefab/world/AirDrop',
      setUp: (node, { extData }) => node.getComponent(WIAirDrop)?.InitItem(extData),
    },
  },
  popups: {
    [WorldMapEntityType.AirDrop](tile) {
      const age = DATA.ServerTime - tile.extData.time
      if (isSwitchedOn('deploy') && (age < 0 || age > IN_THE_AIR))
        UI.OpenUI('AirDropPanel', tile, tile.extData)
    },
  },
} satisfies WorldMapExtension
