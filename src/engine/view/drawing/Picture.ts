import type { Batch, Batcher, BLEND_MODES, Matrix, Texture } from 'pixi.js'
import type { Color } from '../../geometry/Color'
import type { PictureView } from './PictureView'

/** The renderer's own value for this wish. */
const ROUND = 1
export const GRAY = 2

/**
 * Textured triangles in the space of a node: y up, the origin at its anchor. Pictures of all nodes share batches,
 * whatever component drew them. The fields with an underscore belong to the batcher.
 */
abstract class Picture {
  readonly batcherName = 'pictures'
  readonly topology = 'triangle-list'
  blendMode: BLEND_MODES = 'normal'
  /** Tint as 0xbbggrr, unlike the view's own colour never inherited. */
  tint = 0xffffff
  gray = false
  /** Sets the corners on whole dots of the display, for what has just as many dots itself. */
  round = false
  _textureId = -1
  _attributeStart = 0
  _indexStart = 0
  _batcher!: Batcher
  _batch!: Batch

  constructor(
    readonly view: PictureView,
    public texture: Texture,
  ) {}

  get transform(): Matrix {
    return this.view.groupTransform
  }

  setTint(color: Color): void {
    this.tint = (color.b << 16) | (color.g << 8) | color.r
  }

  /** What the shader needs to know beside the texture. */
  get flags(): number {
    return this.gray ? GRAY : this.round ? ROUND : 0
  }

  /** 0xaabbggrr, with the opacity inherited from above. */
  get color(): number {
    return ((this.view.groupColorAlpha & 0xff000000) | this.tint) >>> 0
  }
}

const WHOLE = new Float32Array([0, 1, 1, 1, 0, 0, 1, 0])

/** One rectangle, by far the most frequent picture. */
export class Quad extends Picture {
  readonly packAsQuad = true
  readonly attributeSize = 4
  readonly indexSize = 6
  left = 0
  bottom = 0
  right = 0
  top = 0
  /** Texture coordinates of the corners: bottom-left, bottom-right, top-left, top-right. */
  uv: Float32Array = WHOLE
}

/** Any triangles. */
export class Triangles extends Picture {
  readonly packAsQuad = false
  readonly indexOffset = 0
  readonly attributeOffset = 0
  positions: ArrayLike<number> = []
  uvs: ArrayLike<number> = []
  /** Another list, never other numbers in the same list, where the triangles join other points. */
  indices: ArrayLike<number> = []
  /** The colour of each point, 0xaabbggrr; `tint` does not count then. */
  colors: ArrayLike<number> | null = null
  /** The indices that the batches hold. */
  packed: ArrayLike<number> | null = null

  get attributeSize(): number {
    return this.positions.length / 2
  }

  get indexSize(): number {
    return this.indices.length
  }
}

export type AnyPicture = Quad | Triangles
