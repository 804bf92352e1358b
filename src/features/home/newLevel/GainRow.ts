import { Component, type Label } from '@/engine'
import type { Gain } from './gains'

/** A row that shows one improved stat. */
export class GainRow extends Component {
  text!: Label
  value!: Label
  up!: Label

  /** Hides without a gain. */
  show(gain: Gain | undefined): void {
    this.node.active = gain !== undefined
    for (const part of ['text', 'value', 'up'] as const) {
      this[part].text = gain?.[part] ?? ''
      this[part].node.active = this[part].text !== ''
    }
  }
}
