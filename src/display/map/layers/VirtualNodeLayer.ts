import { ComponentBase } from '@/framework/component'
import { VirtualLayer } from './BuildViewFacade'

/** Tells the `VirtualNode` above to draw this node in a shared layer. */
export class VirtualNodeLayer extends ComponentBase {
  static override readonly copied = ['layer', 'offX', 'offY', 'fades']

  layer = VirtualLayer.Default
  /** From the item's place, in the layer's space. */
  offX = 0
  offY = 0
  /** It is as opaque as its item. */
  fades = false
  /** The node has been moved; that happens once in its life. */
  LayerInited = false
}
