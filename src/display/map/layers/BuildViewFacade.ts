import type { Node } from '@/engine'

/** Where a child of a home item is drawn: with its item, or in a layer shared by all items. */
export enum VirtualLayer {
  Default = 0,
  BuildUI = 1,
  BuildBitmapLabel = 2,
  BuildSystemLabel = 3,
  TileShadow = 4,
}

/** The nodes on which the home map draws its items' shared layers; it sets them while it lives. */
export const BuildViewFacade = {
  BuildUINode: null as Node | null,
  TileShadowNode: null as Node | null,

  getVirtualNodeLayer(layer: VirtualLayer): Node | null {
    if (layer === VirtualLayer.BuildUI) return this.BuildUINode
    return layer === VirtualLayer.TileShadow ? this.TileShadowNode : null
  },
}
