import { Component } from '../node/Component'
import type { EventHandler } from '../prefab/EventHandler'

/** Of the toggles on the children of its node at most one is on. They may come and go. */
export class ToggleGroup extends Component {
  static override readonly copied = ['checkEvents']

  /** Run with the toggle that was tapped, after its own. */
  checkEvents: EventHandler[] = []
}
