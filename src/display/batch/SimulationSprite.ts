import { type Color, type Point, type Rect, type Size, SpriteFrame } from '@/engine'
import type { BatchLayer } from './BatchLayer'
import type { BatchSprite } from './BatchSprite'
import { ManualBatchUtils } from './ManualBatchUtils'

const NO_FRAME = new SpriteFrame()
const MIDDLE: Readonly<Point> = { x: 0.5, y: 0.5 }
const OPAQUE_WHITE = 0xffffffff
// biome-ignore lint/suspicious/noApproximativeNumericConstant: all clients turn sprites by this value
const HALF_TURN = 3.1415926
const NOWHERE = [0, 0, 0, 0, 0, 0, 0, 0]

/** A picture without a node, one of thousands that a `BatchLayer` draws at once. */
export class SimulationSprite {
  /** @internal The layer it was added to, for good. */ layer: BatchLayer | null = null
  /** @internal The batch that draws the sprite; null before it is added and after it is removed. */
  batch: BatchSprite | null = null
  /** @internal */ slot = -1

  private x = 0
  private y = 0
  private _size: Size | null = null
  private _anchor: Point | null = null
  private _rotation = 0
  private _spriteFrame: SpriteFrame | null = null
  private _spriteFrameName: string | null = null
  private _color = OPAQUE_WHITE
  private _uvStart: Point | null = null
  private _uvSize: Size | null = null
  /** Cached corner offsets from the sprite's position; null after a change that affects them. */
  private corners: readonly number[] | null = null

  getPositon(): Point {
    return { x: this.x, y: this.y }
  }

  setPositon({ x, y }: Point): void {
    if (x === this.x && y === this.y) return
    this.x = x
    this.y = y
    this.place()
  }

  getContentSize(): Size | null {
    return this._size
  }

  /** Without one the sprite is as large as its picture. */
  setContentSize({ width, height }: Size): void {
    if (width === this._size?.width && height === this._size.height) return
    this._size = { width, height }
    this.reshape()
  }

  getAnchor(): Point | null {
    return this._anchor
  }

  setAnchor({ x, y }: Point): void {
    if (x === this._anchor?.x && y === this._anchor.y) return
    this._anchor = { x, y }
    this.reshape()
  }

  getRotation(): number {
    return this._rotation
  }

  /** In degrees, counter-clockwise about its place. */
  setRotation(rotation: number): void {
    if (rotation === this._rotation) return
    this._rotation = rotation
    this.reshape()
  }

  getSpriteFrame(): SpriteFrame | null {
    return this._spriteFrame
  }

  /** A picture of the layer's own atlas. */
  setSpriteFrame(frame: SpriteFrame | null): void {
    if (frame === this._spriteFrame) return
    this._spriteFrame = frame
    this.repaint()
  }

  getSpriteFrameFileName(): string | null {
    return this._spriteFrameName
  }

  /** Selects a picture of the layer's atlas by name; a frame set directly takes precedence. */
  setSpriteFrameFileName(name: string | null): void {
    if (name === this._spriteFrameName) return
    this._spriteFrameName = name
    this.repaint()
  }

  getColorUint32(): number {
    return this._color
  }

  /** Red in the lowest byte, then green, blue and alpha. */
  setColorUint32(color: number): void {
    if (color === this._color) return
    this._color = color
    this.tint()
  }

  setColor({ r, g, b, a }: Color): void {
    this.setColorUint32(((a << 24) | (b << 16) | (g << 8) | r) >>> 0)
  }

  getUVStart(): Point | null {
    return this._uvStart && { ...this._uvStart }
  }

  getUVSize(): Size | null {
    return this._uvSize && { ...this._uvSize }
  }

  /**
   * Shows a part of the whole texture, in fractions of it, v growing down. More than the texture repeats it, in a
   * layer that wraps.
   */
  setUVCoord(start: Point, size: Size): void {
    const { _uvStart, _uvSize } = this
    const same = start.x === _uvStart?.x && start.y === _uvStart.y
    if (same && size.width === _uvSize?.width && size.height === _uvSize.height) return
    this._uvStart = { x: start.x, y: start.y }
    this._uvSize = { width: size.width, height: size.height }
    this.paint()
  }

  getImageName(): string {
    return this._spriteFrameName ?? this._spriteFrame?.name ?? ''
  }

  /** @internal Attaches the sprite to its slot and draws it for the first time. */
  appear(layer: BatchLayer, batch: BatchSprite, slot: number): void {
    this.layer = layer
    this.batch = batch
    this.slot = slot
    this.place()
    this.paint()
    this.tint()
  }

  // Corners are bottom-left, bottom-right, top-left, top-right; each gives two numbers.

  protected cornersOf({ x, y, width, height }: Rect): number[] {
    return [x, y, x + width, y, x, y + height, x + width, y + height]
  }

  protected textureOf(frame: SpriteFrame): number[] {
    const { _uvStart, _uvSize } = this
    if (!_uvStart || !_uvSize) return frame.uv
    const { x, y } = _uvStart
    const { width, height } = _uvSize
    return [x, y + height, x + width, y + height, x, y, x + width, y]
  }

  private frame(): SpriteFrame {
    return this._spriteFrame ?? this.layer?.getSpriteFrameNotNull(this._spriteFrameName ?? '') ?? NO_FRAME
  }

  /** The rectangle that the picture fills, seen from its place. */
  private box(): Rect {
    const { rect, offset, originalSize } = this.frame()
    const { _size } = this
    const anchor = this._anchor ?? MIDDLE
    if (!_size || (offset.x === 0 && offset.y === 0)) {
      const { width, height } = _size ?? rect
      return { x: offset.x - width * anchor.x, y: offset.y - height * anchor.y, width, height }
    }
    // The size is that of the whole picture; only what is left of it after trimming is drawn, where it belongs.
    const across = _size.width / originalSize.width
    const up = _size.height / originalSize.height
    const width = rect.width * across
    const height = rect.height * up
    return {
      x: (0.5 - anchor.x) * _size.width + offset.x * across - width / 2,
      y: (0.5 - anchor.y) * _size.height + offset.y * up - height / 2,
      width,
      height,
    }
  }

  private turned(corners: number[]): number[] {
    if (this._rotation === 0) return corners
    const turn = (this._rotation * HALF_TURN) / 180
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)]
    return corners.map((value, i) =>
      i % 2 === 0 ? value * cos - corners[i + 1]! * sin : corners[i - 1]! * sin + value * cos,
    )
  }

  private reshape() {
    this.corners = null
    this.place()
  }

  /** The new picture fills the old one's corners until the sprite is moved, sized or turned. */
  private repaint() {
    this.corners = null
    this.paint()
  }

  private place() {
    const { batch } = this
    if (!batch) return
    this.corners ??= this.turned(this.cornersOf(this.box()))
    batch.updateVertex(this.slot, this.x, this.y, this.corners)
  }

  private paint() {
    if (!this.batch) return
    const frame = this.frame()
    if (!frame.texture) ManualBatchUtils.error(`不支持 SpriteFrame的异步模式 ${this.getImageName()}`)
    this.batch.updateSpriteUV(this.slot, frame.texture ? this.textureOf(frame) : NOWHERE)
  }

  private tint() {
    this.batch?.updateColor(this.slot, this._color)
  }
}
