import { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { TextRenderer } from '../text/TextRenderer'
import { takesTouches } from './interest'

const shown = new Set<PriceTag>()

/** Marks the label that says what a tap on its button takes: a tap just after it has changed doesn't count. */
export class PriceTag extends Component {
  /** What the button says; empty without a price. */
  static on(button: Node): string {
    for (const tag of shown) if (tag.button === button) return tag.node.getComponent(TextRenderer)!.text
    return ''
  }

  override onEnable(): void {
    shown.add(this)
  }

  override onDisable(): void {
    shown.delete(this)
  }

  private get button(): Node | null {
    let node = this.node.parent
    while (node && !takesTouches(node)) node = node.parent
    return node
  }
}
