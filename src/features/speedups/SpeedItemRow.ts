/*
 * Draws an owned item with its amount, name and selection mark. A click hands the item's id to the
 * callback from the panel, which then redraws its rows.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'

/** One kind of speed-up item that the player owns. */
export class SpeedItemRow extends ComponentBase {
  icon!: PropItem
  nameLabel!: Label
  sel!: Node

  show(itemId: number, isSelected: boolean, select: (itemId: number) => void): void {
    this.icon.UpdateItem(itemId, DATA.UserData.getItemAmount(itemId))
    this.icon.SetClickDel(() => select(itemId))
    // An item without a table row gets the text of an empty key.
    this.nameLabel.text = LOCAL.getText(TABLE.getTableDataById('item', itemId)?.name ?? '')
    this.sel.active = isSelected
  }
}
