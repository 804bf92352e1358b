import {
  moveTo,
  type Node,
  point,
  runAction,
  sequence,
  stopAllActions,
  type TouchEvent,
  worldBox,
} from '@/engine'
import { ComponentBase } from '@/framework/component'

/** A finger that moves no further than this taps. */
const TAP = 35
const SETTLE_SECONDS = 0.15

/** A row of cells that is dragged or tapped, and comes to rest with the selected cell in its middle. */
export class SkinStrip extends ComponentBase {
  /** Holds the cells, the first at x 0. */
  castleContent!: Node
  cellWidth = 0
  /** Pixels from one cell to the next. */
  step = 0

  private index = 0
  /** The cell that the panel shows in detail. */
  private shownIndex = 0
  private startX = 0
  private onChange: (index: number) => void = () => {}

  override cpnLoad(): void {
    this.cpnNodeOn(this.node, 'touch-start', this.onTouchStart, this)
    this.cpnNodeOn(this.node, 'touch-move', this.onTouchMove, this)
    this.cpnNodeOn(this.node, 'touch-end', this.onTouchEnd, this)
    this.cpnNodeOn(this.node, 'touch-cancel', this.onTouchEnd, this)
  }

  /** `onChange` runs when the strip has come to rest on another cell. */
  show(cells: Node[], onChange: (index: number) => void): void {
    this.castleContent.destroyChildren()
    for (const [place, cell] of cells.entries()) {
      cell.x = place * this.step
      this.castleContent.addChild(cell)
    }
    this.onChange = onChange
  }

  /** Brings a cell to the middle at once. */
  turnTo(index: number): void {
    this.index = this.shownIndex = index
    stopAllActions(this.castleContent)
    this.castleContent.x = this.getContentX()
  }

  private getContentX() {
    return -this.index * this.step
  }

  private onTouchStart() {
    stopAllActions(this.castleContent)
    this.startX = this.castleContent.x
  }

  private onTouchMove({ touch }: TouchEvent) {
    const offset = touch.point.x - touch.startPoint.x
    this.castleContent.x = this.startX + offset
    if (Math.abs(offset) <= TAP) return
    const index = this.shownIndex - Math.sign(offset) * Math.ceil(Math.abs(offset) / this.cellWidth)
    this.index = Math.max(0, Math.min(index, this.castleContent.children.length - 1))
  }

  private onTouchEnd({ touch }: TouchEvent) {
    const { x } = touch.point
    if (Math.abs(x - touch.startPoint.x) <= TAP) {
      const tapped = this.castleContent.children
        .map(worldBox)
        .findIndex(box => box.x < x && x < box.x + box.width)
      if (tapped >= 0) this.index = tapped
    }
    const settle = moveTo(SETTLE_SECONDS, point(this.getContentX(), this.castleContent.y))
    runAction(
      this.castleContent,
      sequence(
        settle,
        this.cpnCallFunc(() => this.onRest()),
      ),
    )
  }

  private onRest() {
    if (this.index === this.shownIndex) return
    this.shownIndex = this.index
    this.onChange(this.index)
  }
}
