import { distance, type Point } from '../geometry/Point'
import { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { EventHandler } from '../prefab/EventHandler'
import { BlockInput } from '../touch/BlockInput'
import { pointOn } from '../touch/search'
import type { Touch } from '../touch/Touch'
import type { TouchEvent } from '../touch/TouchEvent'
import { TAP_WOBBLE, touches } from '../touch/Touches'

const isTap = ({ point, startPoint }: Touch) => distance(point, startPoint) < TAP_WOBBLE

/** A handle that a finger moves along the node's width. */
export class Slider extends Component {
  static override readonly copied = ['handle', 'slideEvents', 'progress']

  /** A child of the slider's node. */
  handle: Node | null = null
  /** Run with this component while a finger moves the handle; then 'slide' is emitted on the node. */
  slideEvents: EventHandler[] = []
  private _progress = 0
  /** From the finger to the middle of the handle. */
  private grip = 0

  /** 0 to 1. Set from code it runs no handler: what it stands for may be finer than its steps. */
  get progress(): number {
    return this._progress
  }

  set progress(progress: number) {
    this._progress = Math.min(Math.max(progress || 0, 0), 1)
    if (this.node) this.placeHandle()
  }

  override onLoad(): void {
    this.node.on('size-changed', this.placeHandle, this)
    this.placeHandle()
    // At both ends half of the handle lies outside the slider, and it takes touches there too.
    if (this.handle && !this.handle.getComponent(BlockInput)) this.handle.addComponent(BlockInput)
  }

  override onTouch({ type, target, touch }: TouchEvent): void {
    const at = pointOn(this.node, touch.point)
    if (!at) return
    if (type === 'touch-start') this.grip = target === this.handle ? this.handle.x - at.x : 0
    else if (type === 'touch-move' ? this.follows(touch) : type === 'touch-end' && isTap(touch))
      this.slideTo(at)
  }

  /** A finger that goes up or down from here scrolls the list around the slider. */
  private follows(touch: Touch): boolean {
    if (touch.takenBy) return touch.takenBy === this.node
    const { point: to, startPoint: from } = touch
    const across = Math.abs(to.x - from.x)
    const isMeant = across >= TAP_WOBBLE && across > Math.abs(to.y - from.y)
    return isMeant && touches.takeOver(touch, this.node)
  }

  private slideTo(at: Point) {
    const before = this._progress
    this.progress = (at.x + this.grip - this.left) / this.node.width
    if (this._progress === before) return
    EventHandler.emitEvents(this.slideEvents, this)
    this.node.emit('slide', this)
  }

  private get left(): number {
    return -this.node.anchorX * this.node.width
  }

  private placeHandle() {
    if (this.handle) this.handle.x = this.left + this._progress * this.node.width
  }
}
