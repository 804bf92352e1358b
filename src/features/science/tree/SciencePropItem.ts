/*
 * Shows an item in a list cell through a nested `PropItem`. The first update creates it from the
 * prefab and later ones hand the same object the new item and count, so a reused cell needs no new
 * node.
 */
import type { ItemData } from '@/data/bag'
import { instantiate, type Prefab } from '@/engine'
import { PropItem } from '@/ui/items'
import { MItemRender } from '@/ui/lists'

type Held = Pick<ItemData, 'ItemId' | 'Amount'>

/** A cell of an `MList` that shows an item with its count. */
export class SciencePropItem extends MItemRender<Held> {
  PropItemPrefab!: Prefab
  private item: PropItem | null = null

  override setData(data: Held): void {
    super.setData(data)
    this.UpdateItem(data)
  }

  UpdateItem({ ItemId, Amount }: Held): void {
    if (!this.item) {
      const node = instantiate(this.PropItemPrefab)
      this.node.addChild(node)
      this.item = node.getComponent(PropItem)
    }
    this.item?.UpdateItem(ItemId, Amount)
  }
}
