import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Button, Color, Component, type Label, type Node } from '@/engine'
import type { PropItem } from '@/ui/items'

const NONE = Color.fromHex('d92f2f')

/** An item that the player may use. */
export class UseItemRow extends Component {
  cell!: PropItem
  nameLabel!: Label
  ownedLabel!: Label
  selectedNode!: Node
  itemId = 0
  private choose = () => {}

  show(itemId: number, choose: () => void): void {
    this.itemId = itemId
    this.choose = choose
    const owned = DATA.UserData.getItemAmount(itemId)
    this.cell.UpdateItem(itemId, -1)
    this.cell.SetClick(false)
    this.nameLabel.text = LOCAL.getText(TABLE.getTableDataById('item', itemId)?.name ?? '')
    this.ownedLabel.text = LOCAL.getText('owned_count', owned)
    if (owned < 1) this.ownedLabel.node.color = NONE
  }

  /** The only row is chosen without a mark. */
  select(isSelected: boolean, isOnly: boolean): void {
    this.selectedNode.active = isSelected && !isOnly
    this.node.getComponent(Button)!.enabled = !isSelected
  }

  click(): void {
    this.choose()
  }
}
