import {
  DeviceBuffer,
  InputAssembler,
  MAX_QUADS,
  quadIndices,
  type Texture,
  VERTEX_BYTES,
  type VertexAssembler,
  VertexMaterial,
  VertexRenderer,
} from '@/engine'
import { X } from '@/framework/errors'

/** Numbers to a vertex, and to a picture of four; see `VERTEX_FORMAT`. */
const VERTEX = VERTEX_BYTES / 4
const QUAD = 4 * VERTEX
const GROWTH = 50

const assembler: VertexAssembler<BatchSprite> = {
  useModel: true,
  updateRenderData: ({ ia }) => ia.vertices.update(),
  renderIA: (batch, draw) => draw(batch),
}

/** The pictures of a layer in one buffer, drawn at once. Each has a slot; a free slot draws nothing. */
export class BatchSprite extends VertexRenderer {
  readonly assembler = assembler
  readonly material = new VertexMaterial()
  readonly ia = new InputAssembler(
    new DeviceBuffer(new Float32Array(0), true),
    new DeviceBuffer(new Uint16Array(0), false),
  )
  private data = new Float32Array(0)
  /** An integer view of the same buffer, for writing colours. */
  private colors = new Uint32Array(0)
  /** Free slots; the one freed last is reused first. */
  private readonly free: number[] = []

  get capacity(): number {
    return this.data.length / QUAD
  }

  setTexture(texture: Texture): void {
    this.material.texture = texture
    this.redraw()
  }

  /** A free slot, or -1 when the layer can't grow by a whole step: then the last slots go to the calls after this one. */
  getHandle(): number {
    if (this.free.length === 0 && !this.grow(this.capacity + GROWTH)) {
      X.error('BatchLayerError: initIA :imageTotalCount range out')
      return -1
    }
    return this.free.pop() ?? -1
  }

  /** The new slots are taken before all others, the highest first. False when there is not room for so many. */
  grow(count: number): boolean {
    const { capacity, ia } = this
    const next = Math.min(count, MAX_QUADS)
    const fits = next === count
    if (next <= capacity) return fits
    const data = new Float32Array(next * QUAD)
    data.set(this.data)
    this.data = data
    this.colors = new Uint32Array(data.buffer)
    for (let slot = capacity; slot < next; slot++) this.free.push(slot)
    ia.vertices.destroy()
    ia.indices.destroy()
    ia.vertices = new DeviceBuffer(data, true)
    ia.indices = new DeviceBuffer(quadIndices(next), false)
    ia.indexCount = ia.indices.data.length
    this.redraw()
    return fits
  }

  remove(slot: number): void {
    this.data.fill(0, slot * QUAD, (slot + 1) * QUAD)
    this.free.push(slot)
    this.redraw()
  }

  removeAll(): void {
    this.data.fill(0)
    this.free.length = 0
    for (let slot = 0; slot < this.capacity; slot++) this.free.push(slot)
    this.redraw()
  }

  /** x and y of the corners, as seen from a point. */
  updateVertex(slot: number, x: number, y: number, corners: readonly number[]): void {
    const { data } = this
    for (let i = 0, word = slot * QUAD; i < 8; i += 2, word += VERTEX) {
      data[word] = x + corners[i]!
      data[word + 1] = y + corners[i + 1]!
    }
    this.redraw()
  }

  /** u and v of the corners. */
  updateSpriteUV(slot: number, uv: readonly number[]): void {
    const { data } = this
    for (let i = 0, word = slot * QUAD + 2; i < 8; i += 2, word += VERTEX) {
      data[word] = uv[i]!
      data[word + 1] = uv[i + 1]!
    }
    this.redraw()
  }

  updateColor(slot: number, color: number): void {
    for (let corner = 0; corner < 4; corner++) this.colors[slot * QUAD + (corner + 1) * VERTEX - 1] = color
    this.redraw()
  }

  override onDestroy(): void {
    this.ia.vertices.destroy()
    this.ia.indices.destroy()
  }
}
