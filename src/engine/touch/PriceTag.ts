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
  /** What a tap takes or changes where no words say it. */
  thing: unknown

  /**
   * Tells what the buttons of a view act on, such as the selected entry. When it is used up and the next one takes its
   * place, they get no second tap.
   */
  static mark(view: Component, thing: unknown): void {
    const isItsTag = (one: Component): one is PriceTag => one instanceof PriceTag && one.of === view
    const { node } = view
    const tag = node.components.find(isItsTag) ?? Object.assign(node.addComponent(PriceTag), { of: view })
    tag.thing = thing
  }

  /** What a tap on this node takes; empty without a price. */
  static on(touched: Node): unknown[] {
    return [...shown]
      .filter(tag => isWithin(touched, tag.button))
      .map(({ node, thing }) => thing ?? node.getComponent(TextRenderer)?.text ?? node.name)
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
