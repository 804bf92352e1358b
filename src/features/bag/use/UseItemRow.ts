/*
 * Fills one row of an item list with the item's cell, texts and owned count. The row decides
 * nothing about the selection: a tap only runs the callback that came with `show`, and the owner
 * of the list then calls `select` on its rows to set the mark and the button.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Button, Component, type Label, type Node, type RichText } from '@/engine'
import type { PropItem } from '@/ui/items'

const [HELD, NONE] = ['#000000', '#ec0000']

/** An item that the player may use. */
export class UseItemRow extends Component {
  cell!: PropItem
  nameLabel!: Label
  descLabel!: Label
  ownedLabel!: RichText
  selectedNode!: Node
  itemId = 0
  private choose = () => {}

  show(itemId: number, choose: () => void): void {
    this.itemId = itemId
    this.choose = choose
    const owned = DATA.UserData.getItemAmount(itemId)
    this.cell.UpdateItem(itemId, -1)
    this.cell.SetClick(false)
    const item = TABLE.getTableDataById('item', itemId)
    this.nameLabel.text = LOCAL.getText(item?.name ?? '')
    this.descLabel.text = LOCAL.getText(item?.desc ?? '')
    this.ownedLabel.text = `${LOCAL.getText('101093')} <color=${owned > 0 ? HELD : NONE}>${owned}</color>`
  }

  /** The only row is chosen without a mark. */
  select(isSelected: boolean, isOnly: boolean): void {
    this.selectedNode.active = isSelected && !isOnly
    // The chosen row can't be tapped again until another row takes the selection.
    this.node.getComponent(Button)!.enabled = !isSelected
  }

  click(): void {
    this.choose()
  }
}
