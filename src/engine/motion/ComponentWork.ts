import type { Component } from '../node/Component'
import { Activity, Phase } from '../time/activities'

/** What a component does each frame after the actions. It rests while the component or its node is disabled. */
export class ComponentWork extends Activity {
  readonly phase = Phase.Clip

  constructor(
    private readonly owner: Component,
    private readonly work: (dt: number) => void,
  ) {
    super(owner.node)
  }

  step(dt: number): void {
    if (this.owner.removed) this.ended = true
    else if (this.owner.enabledInHierarchy) this.work(dt)
  }
}
