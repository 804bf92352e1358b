import { ComponentBase } from '@/framework/component'
import { VirtualLayer } from './BuildViewFacade'

/** Tells the `VirtualNode` above to draw this node in a shared layer. */
export class VirtualNodeLayer extends ComponentBase {
  static override readonly copied = ['layer', 'offX', 'offY', 'fades']

  layer = VirtualLayer.Default
  /** From the item's place, in the layer's space. */
  offX = 0
  offY = 0
  /** Whether the node copies its item's opacity. */
  fades = false
  /** True once the node has been moved to its layer, which happens only once. */
  LayerInited = false
}
