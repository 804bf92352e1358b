import { Color } from '../../geometry/Color'
import { RenderComponent } from '../../render/RenderComponent'
import { ComponentWork } from '../ComponentWork'
import { WorldPlace } from './WorldPlace'

const MOST = 48

/** A band that the node draws behind itself as it moves; it fades and narrows towards its end. */
export class MotionTrail extends RenderComponent {
  static override readonly copied = ['fadeTime', 'width', 'minStep', 'color']

  /** Seconds until a piece of the band is gone. */
  fadeTime = 0.4
  width = 30
  /** Shorter moves than this wait for the next frame. */
  minStep = 3
  color = Color.WHITE

  /** How many points the band has; the first is the node's own, the last the oldest. */
  count = 0
  /** Their places in the node's space: x, y, x, y … */
  readonly points = new Float32Array(MOST * 2)
  /** 0 when new, 1 when gone. */
  readonly ages = new Float32Array(MOST)

  private readonly place = new WorldPlace()
  private work: ComponentWork | null = null
  /** The node may still be put somewhere else before its first frame. */
  private fresh = true

  /** Forgets the band, for a node that jumps. */
  reset(): void {
    this.count = 0
    this.fresh = true
    this.redraw()
  }

  override onEnable(): void {
    super.onEnable()
    this.reset()
    this.work ??= new ComponentWork(this, dt => this.advance(dt)).begin()
  }

  private advance(dt: number) {
    const { points, ages, place } = this
    place.follow(this.node)
    const { a, b, c, d, tx, ty } = place.shift
    const still = this.fresh || (tx === 0 && ty === 0)
    this.fresh = false
    if (still && this.count === 0) return
    for (let i = 0; i < this.count; i++) {
      const x = points[i * 2]!
      const y = points[i * 2 + 1]!
      points[i * 2] = a * x + c * y + tx
      points[i * 2 + 1] = b * x + d * y + ty
      ages[i]! += dt / this.fadeTime
    }
    while (this.count > 0 && ages[this.count - 1]! >= 1) this.count--
    if (still && this.count < 2) this.count = 0
    else this.lead(tx, ty)
    this.redraw()
  }

  /** The first point stays with the node; another follows it as soon as it has gone far enough. */
  private lead(fromX: number, fromY: number) {
    const { points, ages } = this
    if (this.count === 0) {
      points[2] = fromX
      points[3] = fromY
      ages[1] = 0
      this.count = 2
    } else if (this.count === 1 || Math.hypot(points[2]!, points[3]!) >= this.minStep) {
      if (this.count === MOST) this.count--
      points.copyWithin(2, 0, this.count * 2)
      ages.copyWithin(1, 0, this.count)
      this.count++
    }
    points[0] = points[1] = 0
    ages[0] = 0
  }
}
