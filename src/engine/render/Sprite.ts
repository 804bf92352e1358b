import type { SpriteFrame } from '../assets/SpriteFrame'
import type { Point } from '../geometry/Point'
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

export class Sprite extends RenderComponent {
  static override readonly copied = [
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

  private _spriteFrame: SpriteFrame | null = null
  private _type = SpriteType.Simple
  private _sizeMode = SizeMode.Trimmed
  private _trim = true
  private _fillType = FillType.Horizontal
  private _fillCenter: Point = { x: 0.5, y: 0.5 }
  private _fillStart = 0
  private _fillRange = 1
  private _gray = false

  get spriteFrame(): SpriteFrame | null {
    return this._spriteFrame
  }

  /** May be set late or cleared; fits the node's size as `sizeMode` says. */
  set spriteFrame(frame: SpriteFrame | null) {
    this._spriteFrame = frame
    this.fit()
    this.redraw()
  }

  get type(): SpriteType {
    return this._type
  }

  set type(type: SpriteType) {
    this._type = type
    this.redraw()
  }

  get sizeMode(): SizeMode {
    return this._sizeMode
  }

  set sizeMode(sizeMode: SizeMode) {
    this._sizeMode = sizeMode
    this.fit()
  }

  /** Whether the transparent edges are left out of the node's box. */
  get trim(): boolean {
    return this._trim
  }

  set trim(trim: boolean) {
    this._trim = trim
    this.redraw()
  }

  get fillType(): FillType {
    return this._fillType
  }

  set fillType(fillType: FillType) {
    this._fillType = fillType
    this.redraw()
  }

  /** Of a radial fill, in fractions of the picture. */
  get fillCenter(): Point {
    return this._fillCenter
  }

  set fillCenter(fillCenter: Point) {
    this._fillCenter = fillCenter
    this.redraw()
  }

  /** 0 to 1; for a radial fill 0 is to the right, counting counter-clockwise. */
  get fillStart(): number {
    return this._fillStart
  }

  set fillStart(fillStart: number) {
    this._fillStart = fillStart
    this.redraw()
  }

  /** −1 to 1; negative fills clockwise. */
  get fillRange(): number {
    return this._fillRange
  }

  set fillRange(fillRange: number) {
    if (fillRange === this._fillRange) return
    this._fillRange = fillRange
    this.redraw()
  }

  get gray(): boolean {
    return this._gray
  }

  set gray(gray: boolean) {
    if (gray === this._gray) return
    this._gray = gray
    this.redraw()
  }

  override onLoad(): void {
    this.fit()
  }

  private fit() {
    const frame = this._spriteFrame
    if (!frame || !this.node || this._sizeMode === SizeMode.Custom) return
    const { width, height } = this._sizeMode === SizeMode.Raw ? frame.originalSize : frame.rect
    this.node.setSize(width, height)
  }
}
