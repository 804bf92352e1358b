import { type Point, point, type Rect, rect as rectangle, type Size, size } from '../geometry/Point'
import type { Slice } from './pictures'
import type { Texture } from './Texture'

const NOWHERE: Slice = [0, 0, 0, 0]

/** A piece of a texture. `rect` is measured from the texture's upper left corner. */
export class SpriteFrame {
  /** Turned by 90 degrees clockwise in the texture; `rect` then has the upright size. */
  rotated = false
  /** From the middle of the untrimmed picture to the middle of `rect`; y up. */
  offset: Point = point()
  /** The picture's size before its transparent edges were cut. */
  originalSize: Size = size()
  slice: Slice | null = null
  /** How far the picture goes beyond the node that shows it, on each side: the ink and shadow around a button. */
  reach: Slice | null = null

  constructor(
    public name = '',
    public texture: Texture | null = null,
    public rect: Rect = rectangle(0, 0, texture?.width, texture?.height),
  ) {
    this.originalSize = size(this.rect.width, this.rect.height)
  }

  /** The size of the thing that the picture shows. */
  get size(): Size {
    const [left, top, right, bottom] = this.reach ?? NOWHERE
    return size(this.rect.width - left - right, this.rect.height - top - bottom)
  }

  /** Texture coordinates of the corners: bottom-left, bottom-right, top-left, top-right. */
  get uv(): number[] {
    const { x, y, width, height } = this.rect
    const w = this.texture?.width || 1
    const h = this.texture?.height || 1
    if (this.rotated) {
      const [left, right, top, bottom] = [x / w, (x + height) / w, y / h, (y + width) / h]
      return [left, top, left, bottom, right, top, right, bottom]
    }
    const [left, right, top, bottom] = [x / w, (x + width) / w, y / h, (y + height) / h]
    return [left, bottom, right, bottom, left, top, right, top]
  }
}
