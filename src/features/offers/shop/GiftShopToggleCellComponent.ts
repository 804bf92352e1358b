/*
 * Draws one tab of the strip in two looks, resting and selected, and switches between them. `init`
 * has to run before `setSel`, which reads the picture number stored there.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite, Toggle } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { keyOf, type ShopTab } from './tabs'

/** One tab on the gift shop's strip. */
export class GiftShopToggleCellComponent extends ComponentBase {
  toggle!: Toggle
  selNode!: Node
  selSprite!: Sprite
  selLabel!: Label
  unsSelNode!: Node
  unselSprite!: Sprite
  unSelLabel!: Label
  redDot!: Node
  private mark = 0

  init(tab: ShopTab): void {
    this.node.name = keyOf(tab)
    this.mark = tab.mark
    // The resting picture stands one number above the selected one: a mark of 5 gives shop_mark_6
    // here and shop_mark_5 in `setSel`.
    GameTools.setSpriteFrame(`image/shop/shop_mark_${tab.mark + 1}`, this.unselSprite)
    this.selLabel.text = this.unSelLabel.text = LOCAL.getText(tab.text)
  }

  setSel(selected: boolean): void {
    this.selNode.active = this.toggle.isChecked = selected
    this.unsSelNode.active = !selected
    if (selected) GameTools.setSpriteFrame(`image/shop/shop_mark_${this.mark}`, this.selSprite)
  }
}
