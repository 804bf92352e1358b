import { Component } from '../node/Component'

/**
 * Marks a node on which a tap too many does no harm: a tray whose entries can be put back, a button that only closes.
 * A finger that comes from elsewhere may tap there at once, and one that taps on takes entry after entry as they move up.
 */
export class QuickTaps extends Component {
  /** Marks of one chain count as one, such as the pages of a story: a finger that taps on leads through all of them. */
  chain: string | null = null
}
