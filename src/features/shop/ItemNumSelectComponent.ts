/*
 * Lets the player set the quantity of one good, shows the total and passes the purchase to the
 * shop that sells it. Only the choice given at opening is stored; type, currency, unit price and
 * total are worked out from it, the pack data and the picker at each use, so they can't fall out
 * of step. Opening and a level-up draw the good and then the total, while a new count needs the
 * total alone. At the press the dialog closes first, then either a request goes out or the player
 * is shown a source of the missing currency.
 */
import { EventId, GameDefine } from '@/core/const'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { KnownItem } from '@/core/const/items'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { GoodType, isCoinPack } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { packOf } from '@/data/shop/packOf'
import {
  type ButtonLooks,
  Color,
  type Label,
  type Node,
  point,
  type Sprite,
  type SpriteFrame,
  toWorld,
} from '@/engine'
import { hearing } from '@/framework/events'
import { findService, service, withService } from '@/framework/service'
import { BaseUI, tip, UI } from '@/ui'
import { payAsShown } from '@/ui/confirm/spendGold'
import type { CountPicker, KeyButton } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { offerCoins } from '@/ui/shortages/offerCoins'
import { packName } from './packName'
import type { Good } from './ShopController'

const { ResourceType } = GameDefine

/** What the player chooses a quantity of. */
export interface QuantityChoice {
  isShopBuy: boolean
  /** A row of "shop", "vip_shop" or "alliance_shop". */
  shopConfig: Omit<Good, 'is_open'> | null | undefined
  /** What one piece holds, as its shop shows it. The dialog reckons that anew, and doesn't read it. */
  shopItemNums?: number
  minCounts: number
  maxCounts: number
  defaultCounts: number
  isVip?: 1
}

/** Keyed by the type of the good. All others cost gold. */
const CURRENCIES: Record<number, GameDefine.ResourceType | undefined> = {
  [GoodType.Experience]: ResourceType.Coin,
  [GoodType.Military]: ResourceType.Military,
  [GoodType.Alliance]: ResourceType.Honor,
}
const [AFFORDABLE, TOO_DEAR] = [Color.fromHex('000000'), Color.fromHex('d92f2f')]
/** This item also comes from the mine, which the go-to button leads to. */
const ENHANCEMENT_BOX = KnownItem.enhancementBox
const MINE = { buildingId: firstOf(BuildingGroup.MINE), group: BuildingGroup.MINE, buildGuide: 801 }

/** Chooses how many of a good to buy, in whichever shop. It closes at the press; the shop shows the result. */
export class ItemNumSelectComponent extends BaseUI {
  static override readonly hears = hearing<ItemNumSelectComponent>({
    [EventId.PlayerLevelUpUpdate]: 'drawChoice',
  })

  propItem!: PropItem
  nameLabel!: Label
  priceLabel!: Label
  costLabel!: Label
  picker!: CountPicker
  buyBtn!: KeyButton
  buyFaces!: Record<'gold' | 'other', ButtonLooks<SpriteFrame>>
  goldNumLabel!: Label
  currencyIcon!: Sprite
  gotoBtnNode!: Node

  private choice: QuantityChoice | null = null

  override onShow(para: [choice: QuantityChoice]): void {
    super.onShow(para)
    const [choice] = para
    // Without a row to sell, the choice isn't stored and nothing is drawn.
    if (!choice.isShopBuy || !choice.shopConfig) return
    this.choice = choice
    // The picker is filled before the drawing, because the total multiplies the unit price by the
    // picker's value.
    this.picker.offer({ value: choice.defaultCounts, min: choice.minCounts, max: choice.maxCounts })
    this.drawChoice()
  }

  /** With each level, packs of coins and experience grow, and experience gets dearer. */
  drawChoice(): void {
    const good = this.choice?.shopConfig
    if (!good) return
    this.drawGood(good.item_id)
    this.drawTotal()
  }

  /** After each change of the count. */
  drawTotal(): void {
    const { total } = this
    this.costLabel.text = `${LOCAL.getText('101132')} ${total}`
    this.costLabel.node.color = this.isAffordable ? AFFORDABLE : TOO_DEAR
    this.goldNumLabel.text = GameTools.GetLargeNumberShow(total)
    // A pack's name carries the amount of the whole count, so it changes with the picker: 3 packs
    // of 500 pass 1500 to the name. Other goods are named once, in `drawGood`.
    if (this.isPack) this.nameLabel.text = packName(this.type, this.units * this.picker.value)
  }

  buyBtnClick(): void {
    payAsShown(() => this.buy())
  }

  private buy() {
    const good = this.choice?.shopConfig
    const [shop, count] = [service('shop'), this.picker.value]
    // Taken before the dialog closes, because the flight starts at the buy button's place on the
    // screen.
    const fly = this.type === GoodType.Experience ? this.experienceFlight() : undefined
    this.close()
    if (!good) return
    // Alliance goods go to their own service without a check of the honor here. For the rest, a
    // total above the player's stock leads to `helpOut` and sends nothing.
    if (this.type === GoodType.Alliance) withService('allianceShop', net => net.buyShopItem(good.id, count))
    else if (!this.isAffordable) this.helpOut()
    else if (this.choice?.isVip) shop.goldBuyItemByVipShopId(good.id, count)
    else shop.goldBuyItemByShopId(good.id, count, true, fly)
  }

  gotoClick(): void {
    const mine = DATA.UserData.getBuildingByBuildingId(MINE.buildingId)
    if (mine) return UI.OpenUI('strengthenPanel', mine)
    UI.CloseAllUI()
    findService('taskGuide')?.StartSpecialGuide(MINE.buildGuide, MINE.group)
  }

  private get type(): number {
    return this.choice?.shopConfig?.type || GoodType.Item
  }

  private get isPack(): boolean {
    return isCoinPack(this.type) || this.type === GoodType.Experience
  }

  private get units(): number {
    // Goods that aren't packs count as one piece.
    return packOf(this.type)?.amount ?? 1
  }

  private get currency(): GameDefine.ResourceType {
    return CURRENCIES[this.type] ?? ResourceType.Gold
  }

  private get unitPrice(): number {
    // A pack's price in coins comes first; if it is missing or 0, the row's own price counts. An
    // experience pack with a coin price of 200 costs 200 each, while an item without a pack and
    // with 50 in its row costs 50.
    return packOf(this.type)?.coinPrice || this.choice?.shopConfig?.price_shop || 0
  }

  private get total(): number {
    return this.unitPrice * this.picker.value
  }

  private get isAffordable(): boolean {
    // An exact match is enough: 3 pieces at 40 make 120, so a stock of 120 passes and 119 doesn't.
    return this.total <= DATA.UserData.Resource.getResource(this.currency)
  }

  private drawGood(itemId: number) {
    const { isPack, propItem } = this
    if (this.type === GoodType.Experience) propItem.UpdateRes(ResourceType.Exp, 1)
    else if (isPack) propItem.UpdateRes(ResourceType.Coin, this.units)
    else {
      propItem.UpdateItem(itemId)
      this.nameLabel.text = LOCAL.getText(TABLE.getTableDataById('item', itemId)?.name ?? '')
    }
    this.priceLabel.text = `${LOCAL.getText('101131')} ${this.unitPrice}`
    // For packs the two price lines are hidden, and the total is read from the button's label
    // alone.
    this.priceLabel.node.active = this.costLabel.node.active = !isPack
    this.gotoBtnNode.active = itemId === ENHANCEMENT_BOX && this.type !== GoodType.Alliance
    GameTools.setSpriteFrame(GameTools.getResourceIcon(this.currency), this.currencyIcon)
    this.buyBtn.repaint(this.buyFaces[this.currency === ResourceType.Gold ? 'gold' : 'other'])
  }

  /** The flight to play once the purchase has succeeded, when this dialog is gone. */
  private experienceFlight(): () => void {
    const from = toWorld(this.buyBtn.node, point())
    // Place and amount are fixed now, not when the flight runs, because the picker may no longer
    // hold this count by then. Two packs of 300 give 600 experience.
    const exp = this.units * this.picker.value
    return () =>
      service('resFly').FlyFromPos(from, { exp }, { done: GameTools.ResFlyCallBack, layer: UI.flyLayer })
  }

  /** Shows where the missing currency comes from. */
  private helpOut() {
    // Coins and gold each have an offer to open; any other currency gets only a tip.
    if (this.currency === ResourceType.Coin) offerCoins()
    else if (this.currency === ResourceType.Gold) withService('freeGold', offer => offer.ShowView())
    else tip('100463')
  }
}
