import { Emitter, type Listener } from '../../events/Emitter'
import { Component } from '../../node/Component'
import { ComponentWork } from '../ComponentWork'
import { HAIR, paced } from '../pace'
import { AnimationClip } from './AnimationClip'

/**
 * Plays clips on its node, one at a time. A clip that comes to its natural end emits 'stop' and 'finished', with
 * the clip; one that is replaced or stopped says nothing.
 */
export class Animation extends Component {
  static override readonly copied = ['clips', 'defaultClip', 'playOnLoad']

  clips: AnimationClip[] = []
  defaultClip: AnimationClip | null = null
  /** Begins by itself whenever the node appears, unless a clip is in mid-play and goes on. */
  playOnLoad = false

  private readonly events = new Emitter()
  /** The clip that was played last. */
  private clip: AnimationClip | null = null
  private work: ComponentWork | null = null
  private time = 0
  private frames = 0
  private paused = false

  get isPlaying(): boolean {
    return this.work !== null && !this.paused
  }

  getClip(name: string): AnimationClip | null {
    return (
      this.clips.find(clip => clip.name === name) ??
      (this.defaultClip?.name === name ? this.defaultClip : null)
    )
  }

  /** Takes the place of a clip with the same name. */
  addClip(clip: AnimationClip): void {
    this.clips = [...this.clips.filter(other => other.name !== clip.name), clip]
  }

  /** From the start; without a name, the default clip. */
  play(name?: string): void {
    const clip = name === undefined ? (this.defaultClip ?? this.clips[0]) : this.getClip(name)
    if (clip) return this.begin(clip)
    if (name === undefined) return
    console.warn(`The animation on "${this.node.name}" has no clip "${name}"`)
    // A missing clip is replaced by an empty one that ends next frame, so that end listeners still run.
    this.begin(new AnimationClip(name, {}))
  }

  /** Leaves everything as it stands. */
  stop(): void {
    this.work?.end()
    this.work = null
    this.paused = false
  }

  pause(): void {
    this.paused = this.work !== null
  }

  /** Goes on after a pause, and plays a clip that has ended once more. */
  resume(): void {
    if (this.work) this.paused = false
    else if (this.clip) this.begin(this.clip)
    else this.play()
  }

  on(type: 'stop' | 'finished', callback: Listener, receiver?: unknown): void {
    this.events.on(type, callback, receiver)
  }

  once(type: 'stop' | 'finished', callback: Listener, receiver?: unknown): void {
    this.events.once(type, callback, receiver)
  }

  /** Without a callback, all of the type. */
  off(type: 'stop' | 'finished', callback?: Listener, receiver?: unknown): void {
    this.events.off(type, callback, receiver)
  }

  override onEnable(): void {
    if (this.playOnLoad && !this.work) this.play()
  }

  private begin(clip: AnimationClip) {
    this.stop()
    this.clip = clip
    this.time = 0
    this.frames = 0
    this.work = new ComponentWork(this, dt => this.advance(dt)).begin()
    // Now, not with the next frame, or the node would flash up as the last clip left it.
    clip.show(this.node, 0)
  }

  private advance(dt: number) {
    const clip = this.clip!
    if (this.paused) return
    this.time += paced(dt, this.frames++) * clip.speed
    const { duration } = clip
    if (clip.loop && duration > 0) this.time %= duration
    const over = !clip.loop && this.time >= duration - HAIR
    clip.show(this.node, over ? duration : this.time)
    if (!over) return
    this.stop()
    this.events.emit('stop', clip)
    this.events.emit('finished', clip)
  }
}
