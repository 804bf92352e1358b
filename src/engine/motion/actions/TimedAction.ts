import type { Node } from '../../node/Node'
import { Action, type Motion, progressAt } from './Action'

/**
 * Base of actions with a class of their own. Each run works on a clone, so that `startWithTarget` and `update` may
 * keep what they need in fields.
 */
export abstract class TimedAction extends Action {
  target: Node | null = null

  startWithTarget(node: Node): void {
    this.target = node
  }

  /** `progress` runs from 0 to 1. */
  abstract update(progress: number): void

  clone(): this {
    return Object.assign(Object.create(Object.getPrototypeOf(this)), this)
  }

  override begin(node: Node): Motion {
    const copy = this.clone()
    copy.startWithTarget(node)
    return time => copy.update(progressAt(time, this.duration))
  }
}
