import type { Node } from '../../node/Node'
import { HAIR } from '../pace'
import { type Action, action, instant } from './Action'

export const delay = (duration: number): Action => action(duration, () => () => {})

/** Passes the node, then the data. */
export const call = <D = undefined>(
  callback: (node: Node, data: D) => void,
  receiver?: unknown,
  data?: D,
): Action => instant(node => callback.call(receiver, node, data as D))

/** One after another. Time left over in a step passes to the next, so several short ones fit into a frame. */
export function sequence(...steps: Action[]): Action {
  const ends: number[] = []
  let duration = 0
  for (const step of steps) ends.push((duration += step.duration))
  return chain(
    duration,
    steps.length,
    i => steps[i]!,
    i => ends[i]!,
  )
}

export const repeat = (times: number, step: Action): Action =>
  chain(
    step.duration * times,
    times,
    () => step,
    i => step.duration * (i + 1),
  )

/** Without end; a step without a length happens once a frame. */
export function repeatForever(step: Action): Action {
  if (step.duration === 0)
    return action(Number.POSITIVE_INFINITY, (node, run) => () => step.begin(node, run)(0))
  return repeat(Number.POSITIVE_INFINITY, step)
}

/** All at once; lasts as long as the longest. */
export function parallel(...branches: Action[]): Action {
  const duration = Math.max(0, ...branches.map(branch => branch.duration))
  return action(duration, (node, run) => {
    const motions = branches.map(branch => branch.begin(node, run))
    const left = new Set(branches.keys())
    return time => {
      for (const i of left) {
        const length = branches[i]!.duration
        const over = time >= length - HAIR && length < duration
        if (over) left.delete(i)
        motions[i]!(over ? length : time)
        if (run.ended) return
      }
    }
  })
}

/**
 * The last step gets every time, also beyond its end, where an easing swings the whole over. A step may stop the
 * run from inside: then nothing after it happens.
 */
function chain(
  duration: number,
  count: number,
  stepAt: (i: number) => Action,
  endOf: (i: number) => number,
): Action {
  return action(duration, (node, run) => {
    if (count <= 0) return () => {}
    let i = 0
    let start = 0
    let motion = stepAt(0).begin(node, run)
    return time => {
      while (i < count - 1 && time >= endOf(i) - HAIR) {
        motion(stepAt(i).duration)
        if (run.ended) return
        start = endOf(i++)
        motion = stepAt(i).begin(node, run)
      }
      motion(time - start)
    }
  })
}
