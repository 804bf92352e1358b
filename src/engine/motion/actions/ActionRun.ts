import type { Node } from '../../node/Node'
import { Activity, Phase } from '../../time/activities'
import { HAIR, paced } from '../pace'
import type { Action, Motion } from './Action'

/** An action at work on a node. It begins with its first frame, from where the node then stands. */
class ActionRun extends Activity {
  readonly phase = Phase.Action
  private motion: Motion | undefined
  private frames = 0
  private time = 0

  constructor(
    node: Node,
    readonly action: Action,
  ) {
    super(node)
  }

  step(dt: number): void {
    this.time += paced(dt, this.frames++)
    const { duration } = this.action
    const over = this.time >= duration - HAIR
    try {
      this.motion ??= this.action.begin(this.node, this)
      this.motion(over ? duration : this.time)
    } finally {
      // One that fails ends in time too, or it would fail in each frame from then on.
      if (over) this.ended = true
    }
  }
}

/** Plays the action beside all others that run on the node; gives it back, so that `stopAction` can name it. */
export function runAction<A extends Action>(node: Node, action: A): A {
  new ActionRun(node, action).begin()
  return action
}

/** Stops the action where it is, also from inside its own call. */
export function stopAction(node: Node, action: Action): void {
  for (const run of node.activitiesOf(ActionRun)) if (run.action === action) run.end()
}

export function stopAllActions(node: Node): void {
  for (const run of node.activitiesOf(ActionRun)) run.end()
}

/** Also those of all nodes below. */
export function stopActionsInTree(node: Node): void {
  stopAllActions(node)
  for (const child of node.children) stopActionsInTree(child)
}
