import type { Node } from '../node/Node'
import { Activity, Phase } from '../time/activities'

/** Moves a list without a finger, until `move` returns false. */
export class ScrollMotion extends Activity {
  readonly phase = Phase.Action

  constructor(
    node: Node,
    private readonly move: (dt: number) => boolean,
  ) {
    super(node)
  }

  step(dt: number): void {
    if (!this.move(dt)) this.ended = true
  }
}
