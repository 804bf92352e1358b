import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** The base of a map item whose texts must lie above all units: they move to the label layer, yet come and go with it. */
export class LabelBlock extends ComponentBase {
  UINode!: Node

  protected liftLabels(uiLayer: Node, zIndex: number): void {
    const { UINode, node } = this
    UINode.parent = uiLayer
    UINode.zIndex = zIndex
    UINode.position = node.position
  }

  override cpnEnable(): void {
    this.UINode.active = true
  }

  override cpnDisable(): void {
    if (this.UINode.isValid) this.UINode.active = false
  }

  override cpnDestroy(): void {
    if (this.UINode.isValid) this.UINode.destroy()
  }
}
