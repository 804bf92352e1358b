import { LOCAL } from '@/core/local'
import type { RowOf } from '@/core/table'
import { Component, type Label } from '@/engine'
import type { PropItem } from '@/ui/items'
import { drawSkillItem } from '../widgets/cells'
import { describe } from './library'

/** A skill book or a fragment with its name and what it does. */
export class SkillBookView extends Component {
  cell!: PropItem
  title!: Label
  desc!: Label

  show(item: RowOf<'item'>, count = -1): void {
    drawSkillItem(this.cell, item.id, count)
    this.title.text = LOCAL.getText(item.name)
    this.desc.text = describe(item)
  }
}
