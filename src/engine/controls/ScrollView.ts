import { distance, type Point, point } from '../geometry/Point'
import { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { EventHandler } from '../prefab/EventHandler'
import { pointOn } from '../touch/search'
import type { Touch } from '../touch/Touch'
import type { TouchEvent } from '../touch/TouchEvent'
import { TAP_WOBBLE, touches } from '../touch/Touches'
import type { Wheel } from '../touch/wheel'
import { Drag } from './Drag'
import { type Axis, ScrollArea } from './ScrollArea'
import { ScrollMotion } from './ScrollMotion'
import { clamp, glide, pull } from './scrollPhysics'

export type ScrollEvent =
  | 'scroll-began'
  | 'scrolling'
  | 'scroll-to-left'
  | 'scroll-to-right'
  | 'scroll-to-top'
  | 'scroll-to-bottom'
  | 'scroll-ended'

/** A list that moves by fewer design pixels a second looks still: a tap on it is meant. */
const CREEPING = 100

const easeOut = (progress: number) => 1 - (1 - progress) ** 3

/**
 * Scrolls `content` behind its parent, the view. Offsets count from the left and the top edge.
 *
 * Each `ScrollEvent` runs `scrollEvents` with this component and the event's name, then is emitted on the node.
 * A drag with its glide tells each edge once. Scrolling by code tells no edge, so that a list which asks for more
 * at its end can redraw itself; over time it only tells 'scrolling' and 'scroll-ended', at once nothing.
 */
export class ScrollView extends Component {
  static override readonly copied: readonly string[] = [
    'content',
    'horizontal',
    'vertical',
    'inertia',
    'bounce',
    'scrollEvents',
  ]

  content!: Node
  horizontal = false
  vertical = true
  /** Whether a list goes on after the finger has lifted. */
  inertia = true
  /** Whether a finger can pull a list past its edges. */
  bounce = true
  scrollEvents: EventHandler[] = []

  private knownArea: ScrollArea | null = null
  private drag: Drag | null = null
  private motion: ScrollMotion | null = null
  /** How fast the motion goes, in design pixels a second. */
  private pace = 0
  /** The edges already reported during the current drag. */
  private readonly told = new Set<ScrollEvent>()
  private placed = false
  /** Where `returnTo` leads. */
  private wanted: Point | null = null
  /** Between 'scroll-began' and 'scroll-ended'. */
  private moving = false

  get offset(): Point {
    return this.area.offset
  }

  get maxOffset(): Point {
    return this.area.end
  }

  /** Shifts the offset while a drag or a glide goes on: for contents that have grown before what is in sight. */
  moveBy({ x = 0, y = 0 }: Partial<Point>): void {
    const { offset } = this
    this.area.offset = { x: offset.x + x, y: offset.y + y }
    // The edge has moved away, so the same drag may meet it again.
    this.told.clear()
  }

  /** Within the range; a missing direction stays. At once, or over some seconds. */
  scrollTo(offset: Partial<Point>, seconds = 0): void {
    this.stop()
    this.wanted = null
    this.placed = true
    const from = this.offset
    let time = 0
    const place = () => {
      const part = seconds > 0 ? easeOut(Math.min(time / seconds, 1)) : 1
      const { offset: at, maxOffset: end } = this
      for (const axis of ['x', 'y'] as const) {
        const to = offset[axis]
        if (to !== undefined) at[axis] = from[axis] + (clamp(to, end[axis]) - from[axis]) * part
      }
      this.area.offset = at
    }
    if (seconds <= 0) return place()
    this.run(dt => {
      time += dt
      place()
      this.tell('scrolling')
      return time < seconds
    })
  }

  /** For a content that is still being built: the list goes there as it grows, until somebody scrolls it. */
  returnTo(offset: Point): void {
    this.scrollTo(offset)
    this.wanted = offset
  }

  /** Whether the content doesn't reach yet where `returnTo` leads. */
  get isTooShort(): boolean {
    const { wanted, maxOffset: end } = this
    return !!wanted && this.axes.some(axis => wanted[axis] > end[axis])
  }

  /** Places a content that has been filled anew: where the list was before, or on the way to where `returnTo` leads. */
  refilled(offset: Partial<Point>): void {
    const { wanted } = this
    if (wanted) this.returnTo(wanted)
    else this.scrollTo(offset)
  }

  /** 0 is the left or upper edge, 1 the right or lower. */
  scrollToFraction({ x, y }: Partial<Point>, seconds = 0): void {
    const { maxOffset: end } = this
    this.scrollTo(
      { ...(x !== undefined && { x: x * end.x }), ...(y !== undefined && { y: y * end.y }) },
      seconds,
    )
  }

  scrollToLeft(seconds = 0): void {
    this.scrollTo({ x: 0 }, seconds)
  }

  scrollToRight(seconds = 0): void {
    this.scrollTo({ x: this.maxOffset.x }, seconds)
  }

  scrollToTop(seconds = 0): void {
    this.scrollTo({ y: 0 }, seconds)
  }

  scrollToBottom(seconds = 0): void {
    this.scrollTo({ y: this.maxOffset.y }, seconds)
  }

  /** Ends gliding and timed scrolling; a finger on the list goes on. */
  stop(): void {
    this.motion?.end()
    this.motion = null
    if (!this.drag) this.moving = false
  }

  override onLoad(): void {
    this.content.on('size-changed', this.resized, this)
    this.area.view.on('size-changed', this.resized, this)
    this.clampOffset(this.placed ? this.offset : point())
  }

  override onDisable(): void {
    this.stop()
    this.drag = this.wanted = null
    this.clampOffset()
  }

  /**
   * A finger that stops a gliding list doesn't mean the row that happens to pass beneath it. Past its edge the list turns
   * back, and stands still for a moment.
   */
  override claimsTouches(): boolean {
    if (this.drag) return true
    return (
      this.motion !== null && (this.pace > CREEPING || this.axes.some(axis => this.beyond(axis) > TAP_WOBBLE))
    )
  }

  override onTouch({ type, touch }: TouchEvent): void {
    const { drag } = this
    if (type === 'touch-start') this.halt()
    else if (type === 'touch-move') this.follow(touch)
    else if (!drag) this.letGo(point())
    else if (drag.touch === touch) {
      this.drag = null
      this.letGo(drag.speed)
    }
  }

  /** Like a short swipe without a glide. A list that only runs across follows the upright wheel too. */
  override onWheel({ by, zoom }: Wheel): boolean {
    const { offset: aim, maxOffset: end } = this
    const axes = this.axes.filter(axis => end[axis] > 0)
    if (axes.length === 0) return false
    if (this.drag || zoom !== 1) return true
    const step = this.vertical ? by : point(by.x + by.y, 0)
    const to = { ...aim }
    for (const axis of axes) to[axis] = clamp((aim[axis] += step[axis]), end[axis])
    this.halt()
    this.beginScrolling()
    this.travel(to, aim)
    this.rest()
    return true
  }

  /** Whether the list moves, under a finger or by itself. */
  protected get isMoving(): boolean {
    return this.moving
  }

  private beginScrolling() {
    this.told.clear()
    this.moving = true
    this.tell('scroll-began')
  }

  /** Called when the finger releases the list; `speed` is the change of the offset per second. */
  protected letGo(speed: Point): void {
    const speeds = this.inertia ? { ...speed } : point()
    // What is read back may differ by a rounding from what was set.
    const rests = () => this.axes.every(axis => speeds[axis] === 0 && this.beyond(axis) < 0.01)
    if (rests()) return this.rest()
    this.run(
      dt => {
        const { offset: to, maxOffset: end, bounce } = this
        for (const axis of this.axes)
          [to[axis], speeds[axis]] = glide(to[axis], speeds[axis], end[axis], bounce, dt)
        this.travel(to)
        return !rests()
      },
      Math.hypot(speeds.x, speeds.y),
    )
  }

  private follow(touch: Touch) {
    const at = pointOn(this.area.view, touch.point)
    if (!at) return
    const start = pointOn(this.area.view, touch.startPoint)!
    const isNew = touch.takenBy !== this.node
    if (isNew && !(this.isMeant(at.x - start.x, at.y - start.y) && touches.takeOver(touch, this.node))) return
    if (!this.drag) {
      // A finger that has stopped the list, or waited for another one to lift, goes on from where it is.
      this.drag = new Drag(touch, isNew ? start : pointOn(this.area.view, touch.prevPoint)!)
      this.beginScrolling()
    }
    if (this.drag.touch !== touch) return
    const by = this.drag.moveTo(at)
    const { offset: aim, maxOffset: end, bounce } = this
    const to = { ...aim }
    for (const axis of this.axes) {
      to[axis] = pull(to[axis], by[axis], end[axis], bounce)
      aim[axis] += by[axis]
    }
    this.travel(to, aim)
  }

  /** Whether a drag is meant for the list. One across its direction is not, such as dragging a row out of it. */
  private isMeant(x: number, y: number): boolean {
    const across = Math.abs(x)
    const along = Math.abs(y)
    if (this.horizontal && this.vertical) return Math.max(across, along) >= TAP_WOBBLE
    if (this.horizontal) return across >= Math.max(TAP_WOBBLE, along)
    return this.vertical && along >= Math.max(TAP_WOBBLE, across)
  }

  /** Moves the list and reports the edges it meets; `aim` is where the finger pulled, possibly past them. */
  private travel(to: Point, aim = to) {
    const { offset, maxOffset: end } = this
    this.area.offset = to
    const edges: [ScrollEvent, boolean][] = [
      ['scroll-to-left', meetsStart(offset.x, aim.x, end.x)],
      ['scroll-to-right', meetsEnd(offset.x, aim.x, end.x)],
      ['scroll-to-top', meetsStart(offset.y, aim.y, end.y)],
      ['scroll-to-bottom', meetsEnd(offset.y, aim.y, end.y)],
    ]
    this.tell('scrolling')
    for (const [edge, met] of edges) {
      if (!met || this.told.has(edge)) continue
      this.told.add(edge)
      this.tell(edge)
    }
  }

  /** How far the list is past its edge. */
  private beyond(axis: Axis): number {
    const at = this.offset[axis]
    return Math.abs(at - clamp(at, this.maxOffset[axis]))
  }

  private halt() {
    this.motion?.end()
    this.motion = this.wanted = null
  }

  private rest() {
    if (!this.moving) return
    this.moving = false
    this.tell('scroll-ended')
  }

  private run(move: (dt: number) => boolean, pace = 0) {
    this.moving = true
    this.pace = pace
    const motion = new ScrollMotion(this.node, dt => {
      const before = this.offset
      const goesOn = move(dt)
      this.pace = distance(before, this.offset) / dt
      if (goesOn) return true
      // Unless a listener has begun another motion.
      if (this.motion === motion) {
        this.motion = null
        this.rest()
      }
      return false
    })
    this.motion = motion.begin()
  }

  private resized() {
    this.area.keepOffset(this.axes)
    if (!this.drag && !this.motion) this.clampOffset(this.wanted ?? this.offset)
  }

  /** Across its own direction a list leaves the content where it is. */
  private clampOffset(offset = this.offset) {
    const { offset: to, maxOffset: end } = this
    for (const axis of this.axes) to[axis] = clamp(offset[axis], end[axis])
    this.area.offset = to
  }

  private get axes(): readonly Axis[] {
    return this.horizontal ? (this.vertical ? ['x', 'y'] : ['x']) : this.vertical ? ['y'] : []
  }

  private tell(event: ScrollEvent) {
    EventHandler.emitEvents(this.scrollEvents, this, event)
    this.node.emit(event, this)
  }

  private get area(): ScrollArea {
    if (this.knownArea?.content !== this.content) this.knownArea = new ScrollArea(this.content)
    return this.knownArea
  }
}

// Both edges of a short content lie at 0: swinging back there from one edge must not tell the other.
const meetsStart = (from: number, to: number, end: number) => to < from && to <= 0 && to < end
const meetsEnd = (from: number, to: number, end: number) => to > from && to >= end && to > 0
