import { LOCAL } from '@/core/local'
import type { Label, Node } from '@/engine'
import { BaseUI } from '@/ui/base'
import { placeBeside } from './placeBeside'

/** Explains something in words, beside where the player has tapped it. Both are text ids, or texts. */
export class DetailDesPanel extends BaseUI {
  card!: Node
  nameLabel!: Label
  descLabel!: Label

  override onShow(para: [anchor: Node, name: string, desc: string]): void {
    super.onShow(para)
    const [anchor, name, desc] = para
    // A name has one line. What comes without a description may be whole sentences.
    this.nameLabel.text = desc && LOCAL.getText(name)
    this.descLabel.text = LOCAL.getText(desc || name)
    this.nameLabel.node.active = this.nameLabel.text !== ''
    placeBeside(this.card, anchor)
  }
}
