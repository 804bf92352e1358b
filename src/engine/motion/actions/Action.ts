import { failed } from '../../failures'
import type { Node } from '../../node/Node'
import { HAIR } from '../pace'
import type { Easing } from './easings'

/** Brings the node to where it stands `time` seconds after the action began. */
export type Motion = (time: number) => void

/** What an action may know of its own run: somebody can stop it in the middle of a frame. */
export interface Running {
  readonly ended: boolean
}

/**
 * Describes a motion; `runAction` plays it. One action may run often, and on many nodes at once:
 *
 *     runAction(node, sequence(moveTo(0.2, goal).easing(backOut), call(this.onArrival, this)))
 */
export abstract class Action {
  /** In seconds. */
  constructor(public duration = 0) {}

  /** Looks at where the node stands now. */
  abstract begin(node: Node, run: Running): Motion

  /** The same action, a whole sequence as well, with its time bent. */
  easing(ease: Easing): Action {
    if (this.duration === 0) return this
    return action(this.duration, (node, run) => {
      const motion = this.begin(node, run)
      return time => motion(ease(progressAt(time, this.duration)) * this.duration)
    })
  }
}

class PlainAction extends Action {
  constructor(
    duration: number,
    override readonly begin: (node: Node, run: Running) => Motion,
  ) {
    super(duration)
  }
}

export const action = (duration: number, begin: (node: Node, run: Running) => Motion): Action =>
  new PlainAction(duration, begin)

/** An action that follows its progress from 0 to 1. */
export const tween = (duration: number, begin: (node: Node) => (progress: number) => void): Action =>
  action(duration, node => {
    const show = begin(node)
    return time => show(progressAt(time, duration))
  })

/**
 * An action without a length. It acts once, even if an easing swings over its moment several times. If it fails, what
 * follows it in a sequence still runs.
 */
export const instant = (act: (node: Node) => void): Action =>
  action(0, node => {
    let done = false
    return () => {
      if (done) return
      done = true
      try {
        act(node)
      } catch (error) {
        failed(error, 'action', node)
      }
    }
  })

/** Exactly 1 at the end, so that nodes arrive exactly where they were sent. */
export const progressAt = (time: number, duration: number): number =>
  Math.abs(time - duration) < HAIR ? 1 : time / duration
