/*
 * Draws one recipe as a row of item cells and reports a tap by message, leaving the choice itself
 * to whoever hears it.
 */
import type { MineRecipe } from '#/protocol/mining'
import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'

/** A recipe's row: up to four inputs, and what they make. */
export class StrengthenminingItem extends ComponentBase {
  formItems!: PropItem[]
  toItem!: PropItem
  selNode!: Node
  mdata: MineRecipe | null = null

  InitData(recipe: MineRecipe, isSelected: boolean): void {
    this.mdata = recipe
    this.selNode.active = isSelected
    // Driven by the cells, not the needs: a recipe with two inputs fills cells 0 and 1 and hides
    // the rest, which may still show an earlier recipe.
    for (const [i, cell] of this.formItems.entries()) {
      const need = recipe.needItems[i]
      cell.node.active = need !== undefined
      if (need) cell.UpdateItem_new(need.itemId, DATA.UserData.getItemAmount(need.itemId), need.itemCount)
    }
    this.toItem.UpdateItem(recipe.rewardItem.itemId, recipe.rewardItem.itemCount)
  }

  ClickItem(): void {
    MvcMsgs.send(MvcMsgs.Names.MVC_StrengthenItemSel, this)
  }
}
