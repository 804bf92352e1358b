import { Node, Sprite, type SpriteAtlas, type SpriteFrame } from '@/engine'
import { ComponentBase } from '@/framework/component'

/**
 * Fills its node with moving water: a grid of cells that all show the same picture of an atlas, the next one each
 * second. The pictures are named like "wave01".
 */
export class WaterComponent extends ComponentBase {
  spriteAtlas: SpriteAtlas | null = null
  /** What comes before the number. */
  spriteFrameName = ''
  firstFrameIndex = 1
  lastFrameIndex = 1
  /** Width and height of a cell. */
  frameWidth = 128
  frameHeight = 128

  private currentFrameIndex = -1
  private offsetX = 0
  private offsetY = 0
  private cols = 0
  private readonly cells: Sprite[] = []

  override cpnLoad(): void {
    const rows = Math.floor(this.node.height / this.frameHeight) + 3
    this.cols = Math.floor(this.node.width / this.frameWidth) + 3
    for (let i = 0; i < rows * this.cols; i++) {
      const cell = new Node('water')
      this.cells.push(cell.addComponent(Sprite))
      this.node.addChild(cell)
    }
    this.updateFrames()
  }

  override cpnUpdate1000MS(): void {
    const next = this.currentFrameIndex + 1
    const isInside = this.currentFrameIndex >= 0 && next <= this.lastFrameIndex
    this.currentFrameIndex = isInside ? next : this.firstFrameIndex
    this.updateFrames()
  }

  /** Shifts the water, for a view that scrolls over an endless sea. */
  setOffset(ox: number, oy: number): void {
    this.offsetX = (ox % this.frameWidth) - this.frameWidth / 2
    this.offsetY = (oy % this.frameHeight) - this.frameHeight / 2
    this.updateFrames()
  }

  private updateFrames() {
    const frame = this.frame()
    for (const [i, cell] of this.cells.entries()) {
      cell.spriteFrame = frame
      cell.node.setPosition(
        ((i % this.cols) - 0.5) * this.frameWidth + this.offsetX,
        (Math.floor(i / this.cols) - 0.5) * this.frameHeight + this.offsetY,
      )
    }
  }

  private frame(): SpriteFrame | null {
    const index = this.currentFrameIndex < 0 ? this.firstFrameIndex : this.currentFrameIndex
    return this.spriteAtlas?.getSpriteFrame(this.spriteFrameName + `00${index}`.slice(-2)) ?? null
  }
}
