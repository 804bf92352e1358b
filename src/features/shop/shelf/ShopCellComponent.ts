import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { COIN_PACK_ID, GoodType, MOST_AT_ONCE } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { packOf } from '@/data/shop/packOf'
import { FWSComponent } from '@/display/component'
import type { Label, Node, Sprite } from '@/engine'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import type { PropItem } from '@/ui/items'
import { packName } from '../packName'

const { BuffType, ResourceType } = GameDefine

/** One good on the shelf. A tap opens the quantity dialog. */
export class ShopCellComponent extends FWSComponent {
  propItem!: PropItem
  nameLabel!: Label
  priceLabel!: Label
  costSprite!: Sprite
  canBuyCountNode!: Node
  canBuyCountLabel!: Label

  private row: RowOf<'shop'> | null = null
  private pack: ReturnType<typeof packOf> = null
  private maxCounts = MOST_AT_ONCE

  initShopItem(row: RowOf<'shop'> | undefined): void {
    if (!row) return
    this.row = row
    const pack = (this.pack = packOf(row.type))
    const isExperience = row.type === GoodType.Experience
    this.propItem.clear()
    this.propItem.SetClickDel(this.buyBtnClick, this)
    if (pack) this.propItem.UpdateRes(isExperience ? ResourceType.Exp : ResourceType.Coin)
    else this.propItem.UpdateItem(row.item_id)
    this.nameLabel.text = pack
      ? packName(row.type, pack.amount, ' ')
      : LOCAL.getText(TABLE.getTableDataById('item', row.item_id)?.name ?? '')
    this.priceLabel.text = isExperience
      ? GameTools.GetLargeNumberShow(pack!.coinPrice)
      : String(row.price_shop ?? 0)
    const currency = isExperience ? ResourceType.Coin : ResourceType.Gold
    GameTools.setSpriteFrame(GameTools.getResourceIcon(currency), this.costSprite)
    this.setBuyLimit()
  }

  buyBtnClick(): void {
    if (this.maxCounts <= 0) return tip('100462')
    UI.OpenUI('ItemNumSelectPanel', {
      isShopBuy: true,
      shopConfig: this.row,
      shopItemNums: this.pack?.amount ?? 1,
      shopPrice: this.pack?.coinPrice ?? 0,
      minCounts: 1,
      maxCounts: this.maxCounts,
      defaultCounts: 1,
    })
  }

  onFMessage_MVC_SHOP_BUY_LIMIT_UPDATE(): boolean {
    this.setBuyLimit()
    return true
  }

  private setBuyLimit() {
    if (!this.row) return
    const { id, buy_limit = -1 } = this.row
    const isRaised = id === COIN_PACK_ID && buy_limit >= 0
    const limit = isRaised
      ? DATA.UserData.Buff.getValueWithBuff(buy_limit, BuffType.ShopBuyGold, true)
      : buy_limit
    this.maxCounts =
      limit < 0 ? MOST_AT_ONCE : Math.max(0, Math.floor(limit) - service('shop').getBuyTimes(id))
    this.canBuyCountNode.active = limit >= 0
    this.canBuyCountLabel.text = LOCAL.getText('101182', this.maxCounts)
  }
}
