/*
 * Draws one row of the item shop and opens the choice of a quantity when it is tapped.
 * `initShopItem` has to run first: it stores the row and its pack, and the tap later reads the
 * pack's amount. Experience is priced in coins, and all other goods show the row's price with the
 * gold icon.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { COIN_PACK_ID, GoodType } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { packOf } from '@/data/shop/packOf'
import type { ButtonLooks, Sprite, SpriteFrame } from '@/engine'
import type { KeyButton } from '@/ui/controls'
import { GoodCell } from '@/ui/items'
import { packName } from '../packName'

const { BuffType, ResourceType } = GameDefine

/** One good on the shelf. */
export class ShopCellComponent extends GoodCell<RowOf<'shop'>> {
  costSprite!: Sprite
  priceKey!: KeyButton
  priceFaces!: Record<'coins' | 'gold', ButtonLooks<SpriteFrame>>
  private pack: ReturnType<typeof packOf> = null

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
      ? packName(row.type, pack.amount)
      : LOCAL.getText(TABLE.getTableDataById('item', row.item_id)?.name ?? '')
    // Experience needs pack data here, since its coin price is read without a check.
    this.priceLabel.text = isExperience
      ? GameTools.GetLargeNumberShow(pack!.coinPrice)
      : String(row.price_shop ?? 0)
    const currency = isExperience ? ResourceType.Coin : ResourceType.Gold
    GameTools.setSpriteFrame(GameTools.getResourceIcon(currency), this.costSprite)
    this.priceKey.repaint(this.priceFaces[isExperience ? 'coins' : 'gold'])
    this.setBuyLimit()
  }

  buyBtnClick(): void {
    if (this.tellSoldOut()) return
    this.chooseCount({ shopItemNums: this.pack?.amount ?? 1 })
  }

  protected limitOf({ id, buy_limit = -1 }: RowOf<'shop'>): number | null {
    // A row without a limit counts as −1, which means unlimited, while 0 is a real limit. Only the
    // coin pack's limit is passed through the player's buff.
    if (buy_limit < 0) return null
    return id === COIN_PACK_ID
      ? DATA.UserData.Buff.getValueWithBuff(buy_limit, BuffType.ShopBuyGold, true)
      : buy_limit
  }
}
