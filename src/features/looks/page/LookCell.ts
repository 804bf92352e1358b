import { LOCAL } from '@/core/local'
import { Component, type Label, type Node } from '@/engine'
import type { Look } from '../model/Wardrobe'
import type { LookPicture } from '../pictures/LookPicture'

/** A look in a list. Its node is named by the look's id. */
export class LookCell extends Component {
  picture!: LookPicture
  nameLabel: Label | null = null
  select!: Node

  private id = 0

  show(look: Look): void {
    this.id = look.id
    this.node.name = String(look.id)
    this.node.active = true
    this.picture.show(look)
    if (this.nameLabel) this.nameLabel.text = LOCAL.getText(look.name)
  }

  mark(selected?: Look): void {
    this.select.active = selected?.id === this.id
  }
}
