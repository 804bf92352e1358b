import { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { TextRenderer } from '../text/TextRenderer'
import { takesTouches } from './interest'

const shown = new Set<PriceTag>()

/**
 * Marks a label that says what a tap on its button takes, or a sign such as "free": a tap just after it has changed
 * doesn't count.
 */
export class PriceTag extends Component {
  /** The button that takes the price, where the label stands beside it. */
  of: Node | Component | null = null

  /** What a tap on this node takes; empty without a price. */
  static on(touched: Node): string {
    let prices = ''
    for (const tag of shown)
      if (isWithin(touched, tag.button))
        prices += `${tag.node.getComponent(TextRenderer)?.text ?? tag.node.name}|`
    return prices
  }

  override onEnable(): void {
    shown.add(this)
  }

  override onDisable(): void {
    shown.delete(this)
  }

  private get button(): Node | null {
    if (this.of) return this.of instanceof Component ? this.of.node : this.of
    let node = this.node.parent
    while (node && !takesTouches(node)) node = node.parent
    return node
  }
}

/** A small button takes its touches on a larger child. */
function isWithin(node: Node | null, button: Node | null): boolean {
  while (node && node !== button) node = node.parent
  return node !== null
}
