import type { SpriteFrame } from '../../assets/SpriteFrame'
import type { Matrix } from '../../geometry/Matrix'
import { RenderComponent } from '../../render/RenderComponent'
import { ComponentWork } from '../ComponentWork'
import { Particles } from './Particles'
import { DEFAULTS, type ParticleSettings, ParticleSpace } from './settings'
import { WorldPlace } from './WorldPlace'

/**
 * Sparks, smoke, confetti: `<ParticleSystem settings={{ life: [1, 0.3], gravityY: -300 }} />`. What the settings
 * leave out is as in `DEFAULTS`.
 */
export class ParticleSystem extends RenderComponent {
  static override readonly copied = ['playOnLoad', 'settings', 'spriteFrame']

  /** Starts by itself when the node first appears. */
  playOnLoad = true
  /** Without a picture each particle is a soft white dot. */
  spriteFrame: SpriteFrame | null = null
  /** The live particles, for the renderer. */
  particles = new Particles(0)

  private given: Partial<ParticleSettings> = {}
  private all: Readonly<ParticleSettings> = DEFAULTS
  private readonly place = new WorldPlace()
  private work: ComponentWork | null = null
  private emitting = false
  private time = 0
  /** The number of particles due to be emitted, including the fraction of the next. */
  private due = 0

  get settings(): Partial<ParticleSettings> {
    return this.given
  }

  /** Replace them to change one: `system.settings = { ...system.settings, life: 2 }`. */
  set settings(settings: Partial<ParticleSettings>) {
    this.given = settings
    this.all = { ...DEFAULTS, ...settings }
  }

  /** In seconds; −1 never ends. */
  get duration(): number {
    return this.all.duration
  }

  get additive(): boolean {
    return this.all.additive
  }

  /** Whether new particles appear. */
  get isEmitting(): boolean {
    return this.emitting
  }

  /** Restarts emission and removes all existing particles. */
  restart(): void {
    const total = Math.max(0, Math.round(this.all.total))
    if (this.particles.capacity !== total) this.particles = new Particles(total)
    this.particles.count = 0
    this.time = 0
    this.due = 0
    this.emitting = true
    this.follow()
    this.work ??= new ComponentWork(this, dt => this.advance(dt)).begin()
    this.redraw()
  }

  /** Stops emitting; existing particles live out their time. */
  stop(): void {
    this.emitting = false
  }

  override onLoad(): void {
    if (this.playOnLoad && !this.work) this.restart()
  }

  private advance(dt: number) {
    const { particles, all } = this
    this.follow()
    if (all.space !== ParticleSpace.Node && moved(this.place.shift)) particles.shift(this.place.shift)
    particles.step(dt, all)
    if (this.emitting) this.emitFor(dt)
    this.redraw()
    if (this.emitting || particles.count > 0) return
    this.work?.end()
    this.work = null
  }

  private emitFor(dt: number) {
    const { particles, all } = this
    const { duration, rate, total, life } = all
    const left = duration < 0 ? dt : Math.min(dt, duration - this.time)
    this.due += left * (rate || total / (typeof life === 'number' ? life : life[0]))
    for (; this.due >= 1 && particles.count < particles.capacity; this.due--) particles.add(all)
    this.due %= 1
    this.time += dt
    if (duration >= 0 && this.time >= duration) this.emitting = false
  }

  private follow() {
    const { space } = this.all
    if (space !== ParticleSpace.Node)
      this.place.follow(this.node, space === ParticleSpace.Parent ? this.node.parent : null)
  }
}

const moved = ({ a, b, c, d, tx, ty }: Matrix) =>
  a !== 1 || b !== 0 || c !== 0 || d !== 1 || tx !== 0 || ty !== 0
