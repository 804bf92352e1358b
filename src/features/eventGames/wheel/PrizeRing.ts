import {
  backOut,
  fadeIn,
  fadeOut,
  type Label,
  type Node,
  type ParticleSystem,
  repeat,
  runAction,
  scaleTo,
  sequence,
  stopAllActions,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { Random } from '@/framework/tool'
import { UI } from '@/ui'
import type { PropItem } from '@/ui/items'
import { drawRewardPart, type RewardPart } from '@/ui/rewards/rewardParts'

const SLOTS = 10
/** In seconds: a step of the light at full speed, the fade of its trail, and one phase of its blink. */
const STEP = 0.05
const TRAIL = 0.5
const TWINKLE = 0.1
/** A light that slows down doubles its wait with each of its last steps. */
const SLOW_STEPS = 5

/** Ten prizes in a ring, and the light that runs around them. The kit's `Ring` mounts it. */
export class PrizeRing extends ComponentBase {
  /** All by slot, clockwise from the upper left. */
  slots: Node[] = []
  lights: Node[] = []
  cells: PropItem[] = []
  /** Empty for a ring that shows no names. */
  names: Label[] = []
  /** The hand in the middle, which follows the light. At angle 0 it points right. */
  pointer!: Node
  sparks!: ParticleSystem
  /** The light passes the slot that was won, and slows down in one more lap. */
  slowsDown = false

  private state: 'resting' | 'running' | 'blinking' = 'resting'
  private current = 0
  private sinceStep = 0
  private stepsLeft = Number.POSITIVE_INFINITY
  private arrive = () => {}
  /** Tells what was won. */
  private tell: (() => void) | null = null

  /** Whether the ring spins: from `begin` until the `done` of `finish`, or until `reset`. */
  get isBusy(): boolean {
    return this.state !== 'resting'
  }

  show(prizes: readonly RewardPart[]): void {
    for (const [k, cell] of this.cells.entries()) {
      const prize = prizes[k]
      cell.node.active = prize !== undefined
      if (!prize) continue
      const name = drawRewardPart(cell, prize)
      cell.LabNumber!.text = `X${Math.ceil(prize.count)}`
      if (this.names[k]) this.names[k].text = name
    }
  }

  begin(): void {
    this.reset()
    this.state = 'running'
    this.current = Random.getInt(0, SLOTS - 1)
    this.leaveTrail()
  }

  /**
   * After `delay` seconds the light heads for the first slot that was won. It visits further ones only while ten or
   * more remain, so ten spins stop once. Without a slot it ends after a lap.
   */
  finish(won: readonly number[], delay: number, done: () => void): void {
    if (!this.isBusy) return done()
    const queue = won.filter(slot => slot < SLOTS)
    const end = () => {
      this.state = 'resting'
      this.tell = null
      done()
    }
    this.tell = done
    const head = (extraSteps: number) => {
      const slot = queue.shift()
      this.stepsLeft =
        slot === undefined ? SLOTS : ((slot - this.current + SLOTS - 1) % SLOTS) + 1 + extraSteps
      this.arrive = slot === undefined ? end : () => this.blink(goOn)
    }
    const goOn = () => {
      if (queue.length < SLOTS) return end()
      this.state = 'running'
      this.cpnScheduleOnce(this, () => head(0), Random.getFloat(0.1, 0.3))
    }
    this.cpnScheduleOnce(this, () => head(this.slowsDown ? SLOTS : 0), delay)
  }

  /** Stops at once, and forgets a `finish` that is under way. */
  reset(): void {
    this.cpnUnscheduleAllCallbacks()
    this.state = 'resting'
    this.tell = null
    this.sinceStep = 0
    this.stepsLeft = Number.POSITIVE_INFINITY
    for (const light of this.lights) {
      stopAllActions(light)
      light.opacity = 0
    }
  }

  /** Who leaves while the light still runs is told at once what he has won. */
  override cpnDisable(): void {
    const { tell } = this
    this.reset()
    if (tell) UI.openWhen(() => true, tell)
  }

  override cpnUpdate(dt: number): void {
    if (this.state !== 'running') return
    this.sinceStep += dt
    if (this.sinceStep > this.wait) this.step()
    const from = this.angleOf(this.current)
    const way = (from - this.angleOf((this.current + 1) % SLOTS) + 360) % 360
    this.pointer.angle = from - (way * this.sinceStep) / this.wait
  }

  /** Before the next step. */
  private get wait(): number {
    return this.slowsDown ? STEP * 2 ** Math.max(0, SLOW_STEPS - this.stepsLeft) : STEP
  }

  private angleOf(slot: number): number {
    const { x, y } = this.slots[slot]!
    return (Math.atan2(y, x) * 180) / Math.PI
  }

  private step() {
    this.sinceStep = 0
    this.current = (this.current + 1) % SLOTS
    this.leaveTrail()
    if (--this.stepsLeft > 0) return
    this.stepsLeft = Number.POSITIVE_INFINITY
    this.arrive()
  }

  private leaveTrail() {
    const light = this.lights[this.current]!
    stopAllActions(light)
    light.opacity = 255
    runAction(light, fadeOut(TRAIL))
  }

  private blink(then: () => void) {
    const [light, slot] = [this.lights[this.current]!, this.slots[this.current]!]
    this.state = 'blinking'
    stopAllActions(light)
    runAction(light, repeat(3, sequence(fadeIn(TWINKLE), fadeOut(TWINKLE))))
    runAction(slot, sequence(scaleTo(0.12, 1.2), scaleTo(0.3, 1).easing(backOut)))
    this.sparks.node.position = slot.position
    this.sparks.restart()
    this.cpnScheduleOnce(this, then, 5 * TWINKLE)
  }
}
