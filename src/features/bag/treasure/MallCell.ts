/*
 * Draws an item id as a selectable cell with icon and name; the caller keeps the selection and
 * passes in what a tap does.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { Component, type Label, type Node } from '@/engine'
import type { PropItem } from '@/ui/items'

/** One kind of box in the treasure shop's list. */
export class MallCell extends Component {
  widget!: PropItem
  nameLabel!: Label
  selectNode!: Node

  show(itemId: number, isSelected: boolean, onTap: () => void): void {
    const row = TABLE.getTableDataById('item', itemId)
    this.node.name = String(itemId)
    this.selectNode.active = isSelected
    // An id without a table row gets an empty name instead of failing.
    this.nameLabel.text = row ? LOCAL.getText(row.name) : ''
    this.widget.clear()
    this.widget.UpdateItem(itemId)
    this.widget.SetClickDel(onTap)
  }
}
