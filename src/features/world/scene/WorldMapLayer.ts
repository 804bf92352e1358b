/*
 * Builds the node tree that the world map is drawn on: one main node, which WorldMapComponent puts
 * into its container, and twelve children of the same size, stacked in a fixed order.
 */
import { Node, OwnBatches, type Size } from '@/engine'

/** The layers of the world map, from the lowest to the topmost. */
export class WorldMapLayer {
  readonly mainNode: Node
  readonly terrainNode: Node
  readonly floorNode: Node
  readonly areaNode: Node
  readonly unitsNode: Node
  readonly pathNode: Node
  readonly armyNode: Node
  readonly armyHeaderBorderNode: Node
  readonly armyHeaderNode: Node
  readonly labelNode: Node
  readonly bmLabelNode: Node
  readonly effectsNode: Node
  readonly uiNode: Node

  constructor(name: string, size: Size) {
    this.mainNode = this.createNode(name, size)
    const layer = (name: string) => this.createNode(name, size, this.mainNode)
    // The order of these calls is the stacking order, as each appends its node after the earlier
    // ones; creating the floor after the units would let it cover them.
    this.terrainNode = layer('terrain')
    this.floorNode = layer('floor')
    this.areaNode = layer('area')
    this.unitsNode = layer('unit')
    this.pathNode = layer('path')
    this.armyNode = layer('army')
    this.armyHeaderBorderNode = layer('armyHeaderBorder')
    this.armyHeaderNode = layer('armyHeader')
    this.labelNode = layer('label')
    this.bmLabelNode = layer('bmLabel')
    this.effectsNode = layer('effect')
    this.uiNode = layer('ui')
    // Things enter and leave these layers all the time.
    for (const busy of [this.unitsNode, this.armyNode, this.labelNode]) busy.addComponent(OwnBatches)
  }

  createNode(name: string, size: Size, parent?: Node): Node {
    const node = new Node(name)
    node.size = size
    // The main node comes without a parent and stays detached until the scene adds it.
    parent?.addChild(node)
    return node
  }
}
