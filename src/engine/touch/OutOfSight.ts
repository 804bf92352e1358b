import { Component } from '../node/Component'
import type { TouchEvent } from './TouchEvent'

/**
 * Keeps all touches from what the player can't see yet, such as a window whose pictures are still on their way. Whatever
 * lies below its node counts as new once the component is gone.
 */
export class OutOfSight extends Component {
  override claimsTouches(): boolean {
    return true
  }

  override onTouch(event: TouchEvent): void {
    event.stopPropagation()
  }

  override onDisable(): void {
    this.node.comeIntoSight()
  }
}
