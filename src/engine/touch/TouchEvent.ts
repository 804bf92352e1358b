import type { Component } from '../node/Component'
import type { Node } from '../node/Node'
import type { Touch } from './Touch'

/**
 * 'touch-start', 'touch-move', 'touch-end', or 'touch-cancel' where the finger lifts outside the node or the touch
 * is taken away. 'click' is what a button makes of them.
 */
export type TouchType = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel' | 'click'

export class TouchEvent {
  /** The node whose listeners run at the moment. */
  currentTarget: Node
  /** Set by the listener that wants no other node to hear of this event. */
  stopped = false
  /** The button that goes down with this touch; buttons around it stay up. */
  pressed: Component | null = null

  constructor(
    readonly type: TouchType,
    /** The node that the touch belongs to; of a click, the button's node. */
    readonly target: Node,
    /** The finger that landed, moved or lifted. */
    readonly touch: Touch,
    /** At start and move every finger down on the target, else only those lifted. */
    readonly touches: readonly Touch[] = [touch],
  ) {
    this.currentTarget = target
  }

  stopPropagation(): void {
    this.stopped = true
  }
}
