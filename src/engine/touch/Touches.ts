import { Emitter } from '../events/Emitter'
import { distance, type Point } from '../geometry/Point'
import { host } from '../host/Host'
import type { Node } from '../node/Node'
import type { Scene } from '../scene/Scene'
import { stage } from '../scene/stage'
import { Glance } from './Glance'
import { Hold } from './Hold'
import { claimantOf } from './interest'
import { covers, findOwners } from './search'
import { Touch } from './Touch'
import { TouchEvent, type TouchType } from './TouchEvent'

/** How far a finger wobbles in a tap, in design pixels. */
export const TAP_WOBBLE = 10

interface Finger {
  touch: Touch
  /** The topmost owner's first. */
  holds: Hold[]
}

/**
 * Brings the fingers on the screen to the nodes. A touch belongs to the topmost node under the finger that has a
 * touch listener or a component with `onTouch`, until the finger lifts, or to one above that `claimsTouches`; nodes
 * beneath get it only where `swallowsTouches` of the upper one is off.
 *
 * Listeners get a `TouchEvent`: `node.on('touch-start', …)`, or `node.on('touch-start:capture', …)` to hear it
 * before the nodes below. Emits 'landing' before a new touch finds its owner, and then 'pressed' with the button that goes
 * down.
 */
class Touches extends Emitter {
  /** In the order in which they landed. */
  private readonly fingers = new Map<number, Finger>()
  /** Where fingers landed on what had just come there: no taps, but each may still begin to drag. */
  private readonly hasty = new Map<number, { point: Point; time: number }>()
  private readonly glance = new Glance()

  // ── what the screen reports, in design pixels, origin lower left, and when it felt it ──

  down(id: number, point: Point, time = host().now()): void {
    this.cancel(id)
    this.emit('landing', point)
    if (!stage.scene) return
    const [topmost] = findOwners(stage.scene, point)
    const isTap = topmost && !claimantOf(topmost)
    if (isTap && this.glance.isNews(stage.scene, topmost, point)) this.hasty.set(id, { point, time })
    else this.land(id, point, time, stage.scene)
  }

  private land(id: number, point: Point, time: number, scene: Scene) {
    this.glance.take(scene, point)
    const holds: Hold[] = []
    const touch = new Touch(id, { x: point.x, y: point.y }, time)
    for (const found of findOwners(scene, point)) {
      const claimant = claimantOf(found)
      const owner = claimant ?? found
      if (holds.some(hold => hold.reaches(owner))) continue
      holds.push(Hold.on(owner, holds))
      touch.takenBy ??= claimant
    }
    this.restAll()
    this.fingers.set(id, { touch, holds })
    this.report('touch-start', id)
  }

  move(id: number, point: Point, time = host().now()): void {
    const start = this.hasty.get(id)
    if (start && stage.scene && distance(start.point, point) >= TAP_WOBBLE) {
      this.hasty.delete(id)
      this.land(id, start.point, start.time, stage.scene)
    }
    const finger = this.fingers.get(id)
    if (!finger) return
    this.restAll()
    finger.touch.moveTo(point, time)
    this.report('touch-move', id)
  }

  up(id: number, point?: Point, time = host().now()): void {
    this.lift(id, point, time, (hold, touch) => {
      // A tap still counts when the pressed button has shrunk away from under the finger.
      const stayed = distance(touch.startPoint, touch.point) < TAP_WOBBLE
      return hold.isAlive && (stayed || covers(hold.owner, touch.point)) ? 'touch-end' : 'touch-cancel'
    })
  }

  /** Called when the system cancels a touch. */
  cancel(id: number, point?: Point): void {
    this.lift(id, point, host().now(), () => 'touch-cancel')
  }

  cancelAll(): void {
    this.hasty.clear()
    for (const id of [...this.fingers.keys()]) this.cancel(id)
  }

  // ── what controls ask for ──

  get areDown(): boolean {
    return this.fingers.size > 0
  }

  /**
   * Gives the touch to a node above its owner, as a list does that begins to scroll: the nodes below it get a
   * cancel. Fails when another control has taken the touch over before.
   */
  takeOver(touch: Touch, node: Node): boolean {
    const hold = this.fingers.get(touch.id)?.holds.find(hold => hold.reaches(node))
    if (!hold || (touch.takenBy && touch.takenBy !== node)) return false
    touch.takenBy = node
    if (hold.owner === node) return true
    const below = hold.passUp(node)
    below.deliver(new TouchEvent('touch-cancel', below.owner, touch))
    return true
  }

  private lift(
    id: number,
    point: Point | undefined,
    time: number,
    typeFor: (hold: Hold, touch: Touch) => TouchType,
  ) {
    this.hasty.delete(id)
    const finger = this.fingers.get(id)
    if (!finger) return
    this.restAll()
    finger.touch.moveTo(point ?? finger.touch.point, time)
    const endings = finger.holds.map(hold => [hold, typeFor(hold, finger.touch)] as const)
    this.fingers.delete(id)
    const { startPoint, point: end } = finger.touch
    if (stage.scene && distance(startPoint, end) >= TAP_WOBBLE) this.glance.take(stage.scene, end)
    else this.glance.lift()
    for (const [hold, type] of endings) hold.deliver(new TouchEvent(type, hold.owner, finger.touch))
  }

  private report(type: TouchType, id: number) {
    const finger = this.fingers.get(id)!
    for (const hold of finger.holds) {
      // A listener may have ended the touch.
      if (this.fingers.get(id) !== finger) return
      const { owner } = hold
      const all = [...this.fingers.values()].filter(one => one.holds.some(held => held.owner === owner))
      const down = all.map(one => one.touch)
      const event = new TouchEvent(type, owner, finger.touch, down)
      hold.deliver(event)
      if (event.pressed) this.emit('pressed', event.pressed)
    }
  }

  private restAll() {
    for (const { touch } of this.fingers.values()) touch.prevPoint = touch.point
  }
}

export const touches = new Touches()
