import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { EventHandler, type Node, type RichText } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import type { PropItem } from './PropItem'

const [SHORT, ENOUGH, PLAIN] = ['#ec0000', '#00c813', '#000000']

/** A price in one kind of item: how many the player holds and needs, and a way to buy the rest. */
export class ItemPrice extends ComponentBase {
  static override readonly hears = hearing<ItemPrice>({
    Item_Update: 'ShowData',
    Items_Update: 'ShowData',
  })

  ItemIcon!: PropItem
  LabItem!: RichText
  getItemButton!: Node
  /** Run after each refresh. */
  changeEvents: EventHandler[] = []
  private itemId = 0
  private needed = 0

  get isHeld(): boolean {
    return this.missing <= 0
  }

  /** The gold shop's price of the missing items; 0 when none is missing or the shop doesn't sell them. */
  get goldNeed(): number {
    const shop = service('shop')
    if (this.isHeld || !shop.canGoldBuyItem(this.itemId).canBuy) return 0
    return this.missing * shop.getGoldShopItemPriceByItemId(this.itemId)
  }

  private get missing() {
    return this.needed - DATA.UserData.getItemAmount(this.itemId)
  }

  show(itemId: number, needed: number): void {
    this.itemId = Number(itemId)
    this.needed = Number(needed)
    this.ItemIcon.UpdateItem(this.itemId)
    this.ShowData()
  }

  ShowData(): void {
    const part = (color: string, before: string, text: string, count: number) =>
      `<color=${color}>${before}(${LOCAL.getText(text)}) ${GameTools.GetLargeNumberShow(count)}</color>`
    const held = DATA.UserData.getItemAmount(this.itemId)
    this.LabItem.text =
      part(this.isHeld ? ENOUGH : SHORT, '', '101093', held) + part(PLAIN, ' / ', '102208', this.needed)
    this.getItemButton.active = this.goldNeed > 0
    EventHandler.emitEvents(this.changeEvents, this)
  }

  getItemBtnClick(): void {
    service('shop').showByItemIdAndCounts(this.itemId, this.needed)
  }
}
