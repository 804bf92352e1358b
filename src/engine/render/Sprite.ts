import type { SpriteFrame } from '../assets/SpriteFrame'
import type { Point } from '../geometry/Point'
import { watchFields } from '../node/watchFields'
import { RenderComponent } from './RenderComponent'

export enum SpriteType {
  Simple = 0,
  /** Stretches the middle and keeps the borders that the frame names. */
  Sliced = 1,
  Tiled = 2,
  /** Shows a sector or a strip, as much as `fillRange` says. */
  Filled = 3,
}

export enum SizeMode {
  /** The node keeps its size. */
  Custom = 0,
  /** The node takes the size of the picture without its transparent edges. */
  Trimmed = 1,
  /** The node takes the picture's full size. */
  Raw = 2,
}

export enum FillType {
  Horizontal = 0,
  Vertical = 1,
  Radial = 2,
}

/** Shows a picture, tinted by the node's colour. */
export class Sprite extends RenderComponent {
  static override readonly copied: readonly string[] = [
    'type',
    'sizeMode',
    'trim',
    'spriteFrame',
    'fillType',
    'fillCenter',
    'fillStart',
    'fillRange',
    'gray',
  ]

  static {
    const sizing = ['spriteFrame', 'sizeMode']
    const looks = this.copied.filter(field => !sizing.includes(field))
    watchFields(this, looks, sprite => sprite.redraw())
    watchFields(this, sizing, sprite => sprite.fit())
  }

  /** May be set late or cleared. */
  spriteFrame: SpriteFrame | null = null
  type = SpriteType.Simple
  /** Unless told otherwise, a sprite keeps the size that its node already has. */
  sizeMode = SizeMode.Trimmed
  /** Whether the transparent edges are left out of the node's box. */
  trim = true
  fillType = FillType.Horizontal
  /** The centre of a radial fill, in fractions of the picture. */
  fillCenter: Point = { x: 0.5, y: 0.5 }
  /** 0 to 1; for a radial fill 0 is to the right, counting counter-clockwise. */
  fillStart = 0
  /** −1 to 1; negative fills clockwise. */
  fillRange = 1
  gray = false

  override attached(): void {
    if (this.node.isSized && !this.boundFields?.includes('sizeMode')) this.sizeMode = SizeMode.Custom
    this.fit()
  }

  private fit() {
    if (!this.node) return
    const frame = this.spriteFrame
    if (frame && this.sizeMode !== SizeMode.Custom) {
      const isRaw = this.sizeMode === SizeMode.Raw && !frame.reach
      const { width, height } = isRaw ? frame.originalSize : frame.size
      this.node.setSize(width, height)
    }
    this.redraw()
  }
}
