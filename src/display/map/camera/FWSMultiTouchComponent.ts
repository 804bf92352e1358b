import {
  boxInParent,
  distance,
  expoOut,
  host,
  moveTo,
  type Point,
  parallel,
  point,
  runAction,
  screen,
  sequence,
  stopAllActions,
  TAP_WOBBLE,
  type Touch,
  type TouchEvent,
  touches,
  type Wheel,
  zoomOf,
} from '@/engine'
import { X } from '@/framework/errors'
import { findService } from '@/framework/service'
import { IntervalCallbackAction } from '@/framework/tool'
import { MapViewport } from './MapViewport'
import type { MultiTouchHandlers, TouchPoint } from './TouchPoint'

const CLOSEST = 5

// Only a flick lets the map glide: a gesture of so many milliseconds at most, whose last step was so many pixels.
const FLICK_TIME = 300
const FLICK_STEP = 20
/** Seconds. */
const GLIDE = 0.7
const GLIDE_REPORTS = 0.2

/**
 * Moves a map's camera by the touches on this node: one finger pans, two also zoom, a flick glides. Without a camera
 * the map itself moves and grows. A map sets its own limits with `checkPosition` and `checkScale`, and brings what it
 * shows up to date in the `onViewport…` hooks.
 */
export class FWSMultiTouchComponent extends MapViewport {
  /** Whether the handlers hear of single fingers only. */
  notifyInterfaceOnlySingleTouch = true
  /** In the order in which they landed. */
  readonly touchPoints: TouchPoint[] = []

  private _allowMove = true
  /** The present gesture must not end in a glide. */
  private slideLocked = false
  /** The ids of the fingers on a button that lies on the map. The handlers don't hear of them. */
  private readonly onButtons = new Set<number>()
  /** When the last finger landed. */
  private lastMoveTimer = 0
  private currentMultiTouchHandlers: MultiTouchHandlers | null = null

  /** Hook called when the map has moved; called repeatedly during a glide. */
  onViewportMove(): void {}
  /** Hook called when a glide ends. */
  onViewportMoveOver(): void {}
  onViewportScale(): void {}

  /** Whether fingers move the map. Switched off in the middle of a gesture, it also keeps that from gliding. */
  get allowMove(): boolean {
    return this._allowMove
  }

  set allowMove(allowMove: boolean) {
    this._allowMove = allowMove
    if (!allowMove) this.slideLocked = true
  }

  setMultiTouchHandlers(handlers: MultiTouchHandlers | null): void {
    this.currentMultiTouchHandlers = handlers
  }

  override cpnEnable(): void {
    this.lastMoveTimer = 0
    this.touchPoints.length = 0
    this.onButtons.clear()
    this.addEvents()
  }

  override cpnDisable(): void {
    this.removeEvents()
  }

  addEvents(): void {
    this.cpnNodeOn(this.node, 'touch-start', this.onTouchBeginCore, this)
    this.cpnNodeOn(this.node, 'touch-move', this.onTouchMoveCore, this)
    this.cpnNodeOn(this.node, 'touch-end', this.onTouchEndCore, this)
    this.cpnNodeOn(this.node, 'touch-cancel', this.onTouchCancelCore, this)
  }

  removeEvents(): void {
    this.cpnNodeOff('touch-start', this.onTouchBeginCore, this)
    this.cpnNodeOff('touch-move', this.onTouchMoveCore, this)
    this.cpnNodeOff('touch-end', this.onTouchEndCore, this)
    this.cpnNodeOff('touch-cancel', this.onTouchCancelCore, this)
  }

  // ── touches ──

  onTouchBeginCore(event: TouchEvent): void {
    this.addTouchPoints(event)
    if (event.pressed) this.onButtons.add(event.touch.id)
    this.slideLocked = false
    if (this.camera) stopAllActions(this.camera.node)
    this.lastMoveTimer = host().now()
    this.isConsumed('onTouchBegin', event)
  }

  onTouchMoveCore(event: TouchEvent): void {
    this.updateTouchPoints(event)
    if (this.onButtons.has(event.touch.id)) {
      if (!this.pullsAway(event.touch)) return
      this.landLate(event)
    }
    if (this.isConsumed('onTouchMove', event) || !this._allowMove || isHeldByTutorial()) return
    this.applyMove()
    this.applyScale()
  }

  /** Takes the touch away from a button once the finger has moved far enough to be a pan. */
  private pullsAway(touch: Touch): boolean {
    return distance(touch.startPoint, touch.point) >= TAP_WOBBLE && touches.takeOver(touch, this.node)
  }

  /**
   * The finger goes on as if it had landed on the map: a bubble may cover the very thing that the player wants to drag.
   */
  private landLate(event: TouchEvent) {
    const place = this.findTouchPoint(event.touch)
    const known = this.touchPoints[place]
    this.onButtons.delete(event.touch.id)
    if (!known) return
    const { startPoint, localStartPoint } = known
    this.touchPoints[place] = { ...known, point: startPoint, localPoint: localStartPoint }
    this.isConsumed('onTouchBegin', event)
    this.touchPoints[place] = known
  }

  onTouchEndCore(event: TouchEvent): void {
    this.noteTime(event.touch)
    try {
      if (!this.isConsumed('onTouchEnd', event) && !isHeldByTutorial()) this.applySlideMove()
    } finally {
      // Runs even if a handler threw; otherwise the finger would count as down forever.
      this.removeTouchPoints(event)
    }
  }

  onTouchCancelCore(event: TouchEvent): void {
    this.noteTime(event.touch)
    try {
      if (!this.isConsumed('onTouchCancel', event)) this.applySlideMove()
    } finally {
      this.removeTouchPoints(event)
    }
  }

  /** The finger lifts where it was last felt. */
  private noteTime(touch: Touch) {
    const place = this.findTouchPoint(touch)
    const known = this.touchPoints[place]
    if (known) this.touchPoints[place] = { ...known, lastModified: touch.lastModified }
  }

  getTouchPoint(touch: Touch): TouchPoint {
    const { id, lastModified, startPointCaptured } = touch
    const at = fromMiddle(touch.point)
    const localPoint = this.convertToContainerPosition(touch.point)
    return {
      id,
      lastModified,
      startPointCaptured,
      point: at,
      prevPoint: fromMiddle(touch.prevPoint),
      startPoint: at,
      localPoint,
      localPrevPoint: this.convertToContainerPosition(touch.prevPoint),
      localStartPoint: localPoint,
    }
  }

  findTouchPoint(touch: Touch): number {
    return this.touchPoints.findIndex(({ id }) => id === touch.id)
  }

  addTouchPoints({ touches }: TouchEvent): void {
    for (const touch of touches)
      if (this.findTouchPoint(touch) < 0) this.touchPoints.push(this.getTouchPoint(touch))
  }

  updateTouchPoints({ touches }: TouchEvent): void {
    // A finger on another node is not in this event; its last step must not count again.
    for (const [place, known] of this.touchPoints.entries())
      this.touchPoints[place] = { ...known, prevPoint: known.point }
    for (const touch of touches) {
      const place = this.findTouchPoint(touch)
      const known = this.touchPoints[place]
      if (!known) continue
      const { startPoint, localStartPoint } = known
      this.touchPoints[place] = { ...this.getTouchPoint(touch), startPoint, localStartPoint }
    }
  }

  removeTouchPoints({ touches }: TouchEvent): void {
    for (const touch of touches) {
      const place = this.findTouchPoint(touch)
      if (place >= 0) this.touchPoints.splice(place, 1)
      this.onButtons.delete(touch.id)
    }
  }

  // For the developer's log.

  dumpTouchEvent(note: string, { touches }: TouchEvent): void {
    X.log(note, touches.map(({ id }) => id).join(','))
  }

  dumpTouchPoints(note: string): void {
    X.log(note, this.touchPoints.map(({ id, point }) => `<${id},${floored(point)}>`).join('|'))
  }

  dumpTouchPoint(note: string): void {
    const [first] = this.touchPoints
    if (first) X.log(note, `${first.id} - ${floored(first.point)} - ${floored(first.startPoint)}`)
  }

  private isConsumed(handler: keyof MultiTouchHandlers, { touch }: TouchEvent): boolean {
    const { currentMultiTouchHandlers: handlers, touchPoints } = this
    const isTold = touchPoints.length === 1 || !this.notifyInterfaceOnlySingleTouch
    if (!isTold || this.onButtons.has(touch.id)) return false
    const onMap = touchPoints.filter(({ id }) => !this.onButtons.has(id))
    return handlers?.[handler]?.(onMap[0], onMap) === true
  }

  // ── camera ──

  /** Pans by one finger, or by the midpoint of two. */
  applyMove(): void {
    const [first, second] = this.touchPoints
    if (!first) return
    const from = second ? middle(first.prevPoint, second.prevPoint) : first.prevPoint
    const to = second ? middle(first.point, second.point) : first.point
    const moved = this.camera?.node ?? this.containerNode
    const share = this.camera ? -1 / this.camera.zoomRatio : 1
    const place = point(moved.x + (to.x - from.x) * share, moved.y + (to.y - from.y) * share)
    this.checkPosition(place)
    moved.position = place
    this.onViewportMove()
  }

  /** Two fingers zoom by how far they spread. */
  applyScale(): void {
    const [first, second] = this.touchPoints
    if (!this.containerNode || !first || !second) return
    const ratio = distance(first.point, second.point) / distance(first.prevPoint, second.prevPoint)
    // Two fingers on one spot say nothing about the zoom.
    if (ratio === 0 || !Number.isFinite(ratio)) return
    if (this.camera) this.camera.zoomRatio = this.checkScale(this.camera.zoomRatio * ratio)
    else this.containerNode.scale = this.checkScale(this.containerNode.scale * ratio)
    this.onViewportScale()
  }

  /** Zooms like a pinch around the pointer: what lies under it stays there. */
  override onWheel(wheel: Wheel): boolean {
    const { camera } = this
    if (!camera || !this._allowMove || isHeldByTutorial()) return false
    stopAllActions(camera.node)
    const before = this.convertToContainerPosition(wheel.point)
    camera.zoomRatio = this.checkScale(camera.zoomRatio * zoomOf(wheel))
    const after = this.convertToContainerPosition(wheel.point)
    const place = point(camera.node.x + before.x - after.x, camera.node.y + before.y - after.y)
    this.checkPosition(place)
    camera.node.position = place
    this.onViewportMove()
    this.onViewportScale()
    return true
  }

  /** Starts the glide after a flick. */
  applySlideMove(): void {
    const { camera, containerNode, touchPoints, slideLocked } = this
    const [touch] = touchPoints
    if (!camera || !containerNode || !touch || touchPoints.length !== 1 || slideLocked) return
    const { node } = camera
    const elapsed = host().now() - this.lastMoveTimer
    const x = touch.point.x - touch.prevPoint.x
    const y = touch.point.y - touch.prevPoint.y
    if (elapsed > FLICK_TIME || (Math.abs(x) < FLICK_STEP && Math.abs(y) < FLICK_STEP)) return
    const quick = (GLIDE * 1000) / elapsed
    const factor = quick > 5 ? 4 : quick
    const target = point(node.x - x * factor, node.y - y * factor)
    // Actions stop only for a flick, so that a tap does not cancel a camera move that it started.
    if (!Number.isNaN(target.x) && !Number.isNaN(target.y)) this.glideTo(target)
  }

  /** Glides as after a flick. */
  protected glideTo(target: Point): void {
    const { node } = this.camera!
    this.checkPosition(target)
    stopAllActions(node)
    const tell = () => this.functionCall('onViewportMove', this.onViewportMove)
    const told = IntervalCallbackAction.intervalCallback(GLIDE, GLIDE_REPORTS, tell)
    const glide = parallel(moveTo(GLIDE, target).easing(expoOut), told)
    runAction(
      node,
      sequence(
        glide,
        this.cpnCallFunc(() => this.node?.isValid && this.onViewportMoveOver()),
      ),
    )
  }

  /** The zoom that is allowed instead of `scale`: the map fills the screen. */
  checkScale(scale: number): number {
    const box = boxInParent(this.containerNode)
    const { width, height } = screen.visible
    return Math.min(Math.max(scale, width / box.width, height / box.height), CLOSEST)
  }

  /** Moves `place`, where the camera is about to go, so that no edge of the map comes into view. */
  checkPosition(place: Point): void {
    const box = boxInParent(this.containerNode)
    const zoom = this.camera?.zoomRatio ?? 1
    const { width, height } = screen.visible
    place.x = between(place.x, (box.width - width / zoom) / 2)
    place.y = between(place.y, (box.height - height / zoom) / 2)
  }
}

const isHeldByTutorial = () => findService('tutorial')?.checkGuideProductArmy()

const middle = (a: Point, b: Point) => point((a.x + b.x) / 2, (a.y + b.y) / 2)

/** Within `reach` of 0 on both sides; a negative reach is where a small map stands. */
const between = (value: number, reach: number) => Math.min(Math.max(value, -reach), reach)

const floored = ({ x, y }: Point) => `${Math.floor(x)},${Math.floor(y)}`

function fromMiddle({ x, y }: Point): Point {
  const { width, height } = screen.visible
  return point(x - width / 2, y - height / 2)
}
