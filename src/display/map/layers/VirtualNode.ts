import { apply, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { serviceInUse } from '@/framework/service'
import { BuildViewFacade } from './BuildViewFacade'
import { VirtualNodeLayer } from './VirtualNodeLayer'
import { wayBetween, wayInFrame } from './ways'

/**
 * Draws parts of its node in layers that all items of the home map share, so that no building hides its neighbour's
 * buttons. The children that carry a `VirtualNodeLayer` move there and follow their item as if they were still on it.
 */
export class VirtualNode extends ComponentBase {
  /** The tags of the moved nodes. */
  private readonly layers: VirtualNodeLayer[] = []
  private inited = false

  override cpnEnable(): void {
    for (const tag of this.layers) layerOf(tag)?.addChild(tag.node)
    if (!this.inited) for (const child of [...this.node.children].reverse()) this.addOneLayer(child)
    this.inited = true
    this.node.onMoved = () => this.follow()
    this.follow()
  }

  override cpnDisable(): void {
    this.node.onMoved = null
    for (const { node } of this.layers) node.removeFromParent()
  }

  override cpnDestroy(): void {
    for (const { node } of this.layers) node.destroy()
    this.layers.length = 0
  }

  /** Updates are skipped while a battle covers the map; the code that uncovers the map refreshes the nodes. */
  private follow() {
    if (this.layers.length > 0 && !serviceInUse('battleView')?.active) this.place(wayInFrame)
  }

  /** Moves a node to the layer that its tag names; false when it stays where it is. */
  addOneLayer(node: Node): boolean {
    const tag = node.getComponent(VirtualNodeLayer)
    const layer = tag && layerOf(tag)
    if (!layer || tag.LayerInited) return false
    tag.LayerInited = true
    this.layers.push(tag)
    layer.addChild(node)
    return true
  }

  /** Brings the moved nodes to their places now. */
  RefreshVirtuaNode(): void {
    this.place(wayBetween)
  }

  private place(wayFrom: typeof wayBetween) {
    const { parent, position, opacity } = this.node
    for (const { node, offX, offY, fades } of this.layers) {
      if (!node.parent || !parent) continue
      const { x, y } = apply(wayFrom(parent, node.parent), position)
      node.setPosition(x + offX, y + offY)
      if (fades) node.opacity = opacity
    }
  }
}

const layerOf = (tag: VirtualNodeLayer) => BuildViewFacade.getVirtualNodeLayer(tag.layer)
