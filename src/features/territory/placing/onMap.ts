/*
 * Names the marker's prefab as an asset of the map and adds the placement layer.
 */
import type { WorldMapExtension } from '@/features/world'
import { BuildingPlacement, MARKER } from './BuildingPlacement'

export default {
  assets: [{ key: MARKER, type: 'prefab' }],
  layer: scene => new BuildingPlacement(scene),
} satisfies WorldMapExtension
