/*
 * Turns a trail into one strip of triangles that narrows and fades as its points age. The strip
 * has room for every entry of `ages`, so later calls find it as the view's first picture and
 * rewrite its positions and colours in place. Fewer than two points give no direction, so nothing
 * is shown.
 */
import { Texture as GpuTexture } from 'pixi.js'
import { MotionTrail } from '../../motion/particles/MotionTrail'
import { Triangles } from '../drawing/Picture'
import type { NodeView } from '../mirror/NodeView'
import { painter } from './Painter'

/** A band with two points for each of the trail's. */
class Band extends Triangles {
  override readonly positions: Float32Array
  override readonly uvs: Float32Array
  override readonly colors: Uint32Array

  constructor(view: NodeView, points: number) {
    super(view, GpuTexture.WHITE)
    this.positions = new Float32Array(points * 4)
    this.uvs = new Float32Array(points * 4).fill(0.5)
    this.colors = new Uint32Array(points * 2)
    // Segment 1, for example, joins vertices 2, 3, 4 and 3, 5, 4.
    this.indices = Array.from({ length: points - 1 }, (_, at) =>
      [0, 1, 2, 1, 3, 2].map(corner => at * 2 + corner),
    ).flat()
  }
}

export default painter(MotionTrail, (trail, view) => {
  const { count, ages, points, width, color } = trail
  if (count < 2) return view.showNothing()
  const last = view.pictures[0]
  const band = last instanceof Band ? last : new Band(view, ages.length)
  const rgb = (color.b << 16) | (color.g << 8) | color.r
  for (let i = 0; i < ages.length; i++) {
    // What the trail doesn't use yet lies on its end, without area.
    const at = Math.min(i, count - 1)
    const before = Math.max(0, at - 1) * 2
    const after = Math.min(count - 1, at + 1) * 2
    const alongX = points[after]! - points[before]!
    const alongY = points[after + 1]! - points[before + 1]!
    const left = Math.max(0, 1 - ages[at]!)
    // Dividing by the length here makes the sideways offset half the width: width 10, age 0.5 and
    // a direction of (3, 4) give 0.5, so the edges lie (-2, 1.5) and (2, -1.5) away. Where the
    // neighbours coincide, 1 avoids a division by zero.
    const half = i < count ? ((width / 2) * left) / (Math.hypot(alongX, alongY) || 1) : 0
    const x = points[at * 2]!
    const y = points[at * 2 + 1]!
    band.positions[i * 4] = x - alongY * half
    band.positions[i * 4 + 1] = y + alongX * half
    band.positions[i * 4 + 2] = x + alongY * half
    band.positions[i * 4 + 3] = y - alongX * half
    band.colors.fill((((color.a * left) << 24) | rgb) >>> 0, i * 2, i * 2 + 2)
  }
  view.show([band])
})
