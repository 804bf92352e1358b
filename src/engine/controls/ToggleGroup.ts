import { Component } from '../node/Component'
import type { EventHandler } from '../prefab/EventHandler'

/** Keeps at most one of the toggles on its node's children on. Toggles may come and go. */
export class ToggleGroup extends Component {
  static override readonly copied = ['checkEvents']

  /** Run with the toggle that was tapped, after its own. */
  checkEvents: EventHandler[] = []
}
