/*
 * Draws a particle system as one mesh of quads, rewritten from the particles' values at each
 * paint. The picture stays with the view and is reused while the capacity is the same, so its
 * arrays are not allocated anew in every frame. Texture coordinates come first, then positions and
 * colours, then the view is shown the picture. Systems without a sprite frame share one soft dot.
 */
import { Texture as GpuTexture } from 'pixi.js'
import { ParticleSystem } from '../../motion/particles/ParticleSystem'
import { type Particles, Value } from '../../motion/particles/Particles'
import { Triangles } from '../drawing/Picture'
import type { NodeView } from '../mirror/NodeView'
import { gpuTexture } from '../textures'
import { painter } from './Painter'
import { quadIndices } from './spriteShapes'

/** All particles of a node are one picture with room for the most that there can be. */
class ParticlePicture extends Triangles {
  override readonly positions: Float32Array
  override readonly uvs: Float32Array
  override readonly colors: Uint32Array
  /**
   * Number of quads filled by the last write, which tells the next one how far old particles
   * reach.
   */
  drawn = 0
  private corners: Corners | null = null

  constructor(
    view: NodeView,
    texture: GpuTexture,
    readonly capacity: number,
  ) {
    super(view, texture)
    // A quad takes eight numbers for its four corners, x and y each, but only four colours, one
    // packed number a corner.
    this.positions = new Float32Array(capacity * 8)
    this.uvs = new Float32Array(capacity * 8)
    this.colors = new Uint32Array(capacity * 4)
    this.indices = quadIndices(capacity)
  }

  /** All particles show the same part of the texture, which seldom changes. */
  mapTo(corners: Corners): void {
    if (this.corners?.every((value, at) => value === corners[at])) return
    this.corners = corners
    const [left, low, right, lowRight, leftTop, top, rightTop, topRight] = corners
    // The frame lists its corners row by row, the quad goes around its rim, so the two upper
    // corners change places.
    const quad = [left, low, right, lowRight, rightTop, topRight, leftTop, top]
    for (let i = 0; i < this.capacity; i++) this.uvs.set(quad, i * 8)
  }
}

export default painter(ParticleSystem, (system, view) => {
  const { particles, spriteFrame } = system
  // Only a missing frame falls back to the dot; a frame whose texture can't be had yet shows
  // nothing.
  const texture = spriteFrame ? spriteFrame.texture && gpuTexture(spriteFrame.texture, view) : softDot()
  if (!texture || particles.capacity === 0) return view.showNothing()
  const last = view.pictures[0]
  const picture =
    last instanceof ParticlePicture && last.capacity === particles.capacity
      ? last
      : new ParticlePicture(view, texture, particles.capacity)
  picture.texture = texture
  picture.blendMode = system.additive ? 'add' : 'normal'
  const { rect, uv } = spriteFrame ?? { rect: { width: 1, height: 1 }, uv: WHOLE }
  picture.mapTo(uv as Corners)
  write(picture, particles, rect.height / rect.width)
  view.show([picture])
})

type Corners = [number, number, number, number, number, number, number, number]
/**
 * The lower corners have 1 as their second coordinate, because textures count from the top.
 */
const WHOLE = [0, 1, 1, 1, 0, 0, 1, 0]

function write(picture: ParticlePicture, { values, count }: Particles, proportion: number) {
  const { positions, colors } = picture
  for (let i = 0; i < count; i++) {
    const at = i * Value.Count
    const x = values[at + Value.X]!
    const y = values[at + Value.Y]!
    const half = values[at + Value.Size]! / 2
    const turn = (values[at + Value.Rotation]! * Math.PI) / 180
    // Cosine and sine already carry half the width, so (cos, sin) leads from the centre to the
    // right edge and (upX, upY) to the upper one. With size 10, no rotation and proportion 0.5
    // these are (5, 0) and (0, 2.5), and the corners run from (-5, -2.5) to (5, 2.5) around the
    // particle.
    const cos = Math.cos(turn) * half
    const sin = Math.sin(turn) * half
    const upX = -sin * proportion
    const upY = cos * proportion
    const corner = i * 8
    positions[corner] = x - cos - upX
    positions[corner + 1] = y - sin - upY
    positions[corner + 2] = x + cos - upX
    positions[corner + 3] = y + sin - upY
    positions[corner + 4] = x + cos + upX
    positions[corner + 5] = y + sin + upY
    positions[corner + 6] = x - cos + upX
    positions[corner + 7] = y - sin + upY
    colors.fill(colorAt(values, at), i * 4, i * 4 + 4)
  }
  // Unused quads are collapsed to zero area.
  if (picture.drawn > count) positions.fill(0, count * 8, picture.drawn * 8)
  // Must follow the clearing above, which needs the old number: after 10 particles, 7 new ones
  // clear the entries 56 to 79.
  picture.drawn = count
}

function colorAt(values: Float32Array, at: number): number {
  // Clamped to a whole byte, as a larger value would spill into the neighbouring channel.
  const channel = (place: Value) => Math.min(255, Math.max(0, values[at + place]!)) | 0
  // Red lies in the lowest byte. An alpha of 128 or more makes the shifted number negative, and
  // the last shift turns it into an unsigned one.
  return (
    ((channel(Value.Alpha) << 24) |
      (channel(Value.Blue) << 16) |
      (channel(Value.Green) << 8) |
      channel(Value.Red)) >>>
    0
  )
}

let dot: GpuTexture | undefined

function softDot(): GpuTexture {
  if (dot) return dot
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = 64
  const paint = canvas.getContext('2d')!
  const fade = paint.createRadialGradient(32, 32, 0, 32, 32, 32)
  fade.addColorStop(0, 'white')
  fade.addColorStop(1, 'transparent')
  paint.fillStyle = fade
  paint.fillRect(0, 0, 64, 64)
  dot = GpuTexture.from(canvas)
  return dot
}
