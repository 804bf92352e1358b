/*
 * Draws one cell of the energy list, either the gold purchase or an energy item with the amount
 * owned. BuyEnergyPanel calls UpdateItem for each cell and gets the taps back through the function
 * it passes in.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Component, type Label, type Node } from '@/engine'
import type { PropItem } from '@/ui/items'

/** The item id of the cell that stands for buying with gold. */
export const SHOP_CELL = 0

/** One way to more energy. */
export class EnergyShopItem extends Component {
  widget!: PropItem
  shopFace!: Node
  selectNode!: Node
  nameLabel!: Label
  private onTap = () => {}

  UpdateItem(itemId: number, isSelected: boolean, onTap: () => void): void {
    const isShop = itemId === SHOP_CELL
    // Stored before the early return below, since the shop cell reports its taps through
    // OnShopItemClick.
    this.onTap = onTap
    this.selectNode.active = isSelected
    this.shopFace.active = isShop
    this.widget.node.active = !isShop
    this.nameLabel.text = LOCAL.getText(
      isShop ? '102735' : (TABLE.getTableDataById('item', itemId)?.name ?? ''),
    )
    // SHOP_CELL is no item id, so the hidden widget is neither drawn nor given a tap.
    if (isShop) return
    this.widget.UpdateItem(itemId, DATA.UserData.getItemAmount(itemId))
    this.widget.SetClickDel(onTap)
  }

  OnShopItemClick(): void {
    this.onTap()
  }
}
