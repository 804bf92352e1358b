import { type Label, type Node, type Point, screen, toLocal, toWorld } from '@/engine'
import { BaseUI } from '../base'
import { UI } from '../manager'

const MARGIN = 10
/** From the bubble's corner to the middle of its tail. */
const TAIL = 30

/** A few words in a bubble, just below what was tapped. */
export class SimpleDescTips extends BaseUI {
  LabContent!: Label
  bubble!: Node
  /** The bubble's picture, whose tail is on the left. */
  ground!: Node

  static ShowView(targetNode: Node | null | undefined, content: string): void {
    if (targetNode?.isValid)
      SimpleDescTips.ShowViewWithWorldPos(toWorld(targetNode, { x: 0, y: -targetNode.height / 2 }), content)
  }

  static ShowViewWithWorldPos(worldPos: Point, content: string): void {
    UI.OpenUI('SimpleDescTips', worldPos, content)
  }

  override onShow(para: [worldPos: Point, content: string]): void {
    super.onShow(para)
    const [worldPos, content] = para
    const { node } = this
    const { x, y } = toLocal(node.parent!, worldPos)
    const half = screen.design.width / 2
    const leftmost = node.width / 2 + MARGIN - half
    node.setPosition(Math.min(Math.max(x, leftmost), half - MARGIN), y)
    this.LabContent.text = String(content)
    // The tail points at what was tapped, and the bubble goes where there is room for it.
    const side = node.x > 0 ? -1 : 1
    this.ground.scaleX = side
    this.bubble.x = side * (this.bubble.width / 2 - TAIL)
  }

  onCloseClick(): void {
    this.close()
  }
}
