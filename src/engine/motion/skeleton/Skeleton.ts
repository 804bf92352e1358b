import { RenderComponent } from '../../render/RenderComponent'
import { ComponentWork } from '../ComponentWork'
import { HAIR, paced } from '../pace'
import { type BonePose, Pose } from './Pose'
import type { SkeletonAnimation, SkeletonData } from './SkeletonData'

const NOTHING: SkeletonAnimation = { moves: [], duration: 0 }

interface Play {
  name: string
  animation: SkeletonAnimation
  loop: boolean
  time: number
  frames: number
  /** True once the animation has ended and holds its last pose. */
  over: boolean
}

/** A jointed figure that plays named animations, on up to two tracks: what track 1 moves, it moves alone. */
export class Skeleton extends RenderComponent {
  static override readonly copied = ['defaultAnimation', 'loop', 'premultipliedAlpha', 'skeletonData']

  /** Plays on track 0 as soon as there is a figure. */
  defaultAnimation = ''
  /** Whether the default animation repeats. */
  loop = true
  /** Off for pictures whose colours were not multiplied by their opacity. */
  premultipliedAlpha = true
  /**
   * Gets the name of an animation that has come to its end, a looping one at each round. One that is replaced
   * never ends.
   */
  completeListener: ((name: string) => void) | null = null

  private data: SkeletonData | null = null
  private pose: Pose | null = null
  private readonly plays: (Play | null)[] = []
  private work: ComponentWork | null = null

  get skeletonData(): SkeletonData | null {
    return this.data
  }

  /** A new figure starts with its default animation, or with what was asked for while there was none. */
  set skeletonData(data: SkeletonData | null) {
    const asked = this.data ? [] : this.plays.slice()
    this.data = data
    this.pose = data && new Pose(data)
    this.plays.length = 0
    asked.forEach((play, track) => {
      if (play) this.setAnimation(track, play.name, play.loop)
    })
    this.startDefault()
    this.redraw()
  }

  /** The bones as they stand now, in the order of drawing. */
  get bones(): readonly BonePose[] {
    return this.pose?.drawn ?? []
  }

  /** From its start, on track 0 or 1. */
  setAnimation(track: number, name: string, loop = false): void {
    const animation = this.data?.getAnimation(name)
    if (this.data && !animation) console.warn(`The skeleton has no animation "${name}"`)
    // A missing animation ends on the next frame, so that the completion listener still runs.
    this.plays[track] = { name, animation: animation ?? NOTHING, loop, time: 0, frames: 0, over: false }
    this.show()
    this.begin()
  }

  override onLoad(): void {
    this.startDefault()
    this.begin()
  }

  private startDefault() {
    if (this.data && this.defaultAnimation && !this.plays[0] && this.node)
      this.setAnimation(0, this.defaultAnimation, this.loop)
  }

  private begin() {
    if (this.data && this.node && !this.work && this.plays.length > 0)
      this.work = new ComponentWork(this, dt => this.advance(dt)).begin()
  }

  private advance(dt: number) {
    let ended: Play[] | undefined
    for (const play of this.plays) if (play && !play.over && step(play, dt)) (ended ??= []).push(play)
    this.show()
    for (const play of ended ?? []) if (this.plays.includes(play)) this.completeListener?.(play.name)
    if (this.plays.some(play => play && !play.over)) return
    this.work?.end()
    this.work = null
  }

  private show() {
    if (!this.pose) return
    this.pose.rest()
    for (const play of this.plays) if (play) this.pose.apply(play.animation, play.time)
    this.pose.place()
    this.redraw()
  }
}

/** Whether the animation has come to its end, or to the end of a round. */
function step(play: Play, dt: number): boolean {
  const { duration } = play.animation
  play.time += paced(dt, play.frames++)
  if (play.time < duration - HAIR) return false
  play.over = !play.loop || duration === 0
  play.time = play.over ? duration : Math.max(0, play.time - duration) % duration
  return true
}
