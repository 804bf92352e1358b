/*
 * Creates the two halves of a batch: sprites, which come detached and draw nothing until a layer
 * takes them, and layers, which are added to the caller's node and initialised before they are
 * returned.
 */
import type { Node, SpriteAtlas } from '@/engine'
import { BatchLayer } from './BatchLayer'
import { DiamondSimulationSprite } from './DiamondSimulationSprite'
import { SimulationSprite } from './SimulationSprite'

export const ManualBatchFactory = {
  // A diamond takes its texture corners from its frame alone, so `setUVCoord` doesn't change what
  // it shows.
  creatorSimulationSprite: (useDiamond = false): SimulationSprite =>
    useDiamond ? new DiamondSimulationSprite() : new SimulationSprite(),

  /** `enableUVWrap` lets sprites repeat the atlas's texture, for all who use it. */
  creatorBatchLayer(
    atlas: SpriteAtlas | null,
    attachNode: Node,
    initSpriteCapacity = 32,
    enableUVWrap = false,
    useBlend = true,
  ): BatchLayer {
    const layer = attachNode.addComponent(BatchLayer)
    layer.init(atlas, initSpriteCapacity, enableUVWrap, useBlend)
    return layer
  },
}
