import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { type Button, instantiate, type Label, type Node, type Prefab } from '@/engine'
import { withService } from '@/framework/service'
import { tip } from '@/ui'
import { BaseUI } from '@/ui/base'
import { Choice } from '@/ui/controls'
import { UseItemRow } from './UseItemRow'

/** What the player has decided: 1 uses an item, 0 pays its price in gold. */
export interface Decision {
  itemId: number
  amount: 0 | 1
}
type Answer = ((decision: Decision) => void) | null | undefined
type Para = [
  itemIds?: (number | string)[],
  use?: Answer,
  useOwner?: unknown,
  pay?: Answer,
  payOwner?: unknown,
]

/** An action takes an item: the player chooses which, and may pay gold where he has none. The caller does the rest. */
export class UseItemCommonPanel extends BaseUI {
  rows!: Node
  row!: Prefab
  useBtn!: Button
  payBtn!: Button
  priceLabel!: Label
  /** An item's id. */
  private readonly selected = new Choice<number>(this, () => this.draw())
  private para: Para = []

  override onShow(para: Para): void {
    super.onShow(para)
    this.para = para
    const itemIds = (para[0] ?? []).map(Number)
    this.rows.destroyChildren()
    for (const itemId of itemIds) {
      const node = instantiate(this.row)
      this.rows.addChild(node)
      node.getComponent(UseItemRow)!.show(itemId, () => this.selected.take(itemId))
    }
    this.selected.begin(itemIds[0])
  }

  private draw() {
    const itemId = this.selected.value ?? 0
    const rows = this.rows.getComponentsInChildren(UseItemRow)
    for (const row of rows) row.select(row.itemId === itemId, rows.length === 1)
    const isOwned = DATA.UserData.getItemAmount(itemId) > 0
    const { price } = this
    this.useBtn.node.active = isOwned
    this.payBtn.node.active = !isOwned && price !== undefined
    this.priceLabel.text = String(price ?? '')
  }

  UseItemSpeed(): void {
    const [, use, owner] = this.para
    if (DATA.UserData.getItemAmount(this.selected.value!) > 0) this.answer(use, owner, 1)
    else tip('101064')
  }

  UseGoldSpeed(): void {
    const [, , , pay, owner] = this.para
    const { price } = this
    if (price !== undefined && DATA.UserData.Resource.Gold >= price) this.answer(pay, owner, 0)
    else withService('freeGold', offer => offer.ShowView())
  }

  /** Of two rows that sell the item, the first counts: the server charges that one. */
  private get price(): number | undefined {
    return TABLE.getTableByKey('shop', 'item_id', this.selected.value!)?.[0]?.price_shop
  }

  private answer(tell: Answer, owner: unknown, amount: Decision['amount']) {
    this.close()
    tell?.call(owner, { itemId: this.selected.value!, amount })
  }
}
