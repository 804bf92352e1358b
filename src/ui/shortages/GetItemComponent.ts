/*
 * Shows an item with the owned and needed amounts, and offers ways to get more: buying it for
 * gold, opening science boxes, a boss activity or a search for monsters. onShow stores the wish,
 * then draws the item and works out the purchase from it. The purchase leaves its result in toBuy,
 * which the buy button later relies on. Science boxes are counted separately and also refreshed
 * when the panel is shown without a wish.
 */
import { GameDefine } from '@/core/const'
import { SearchKind } from '@/core/const/SearchKind'
import { LOCAL, tip } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { instantiate, type Label, type Node, type Prefab, type RichText } from '@/engine'
import { hearing } from '@/framework/events'
import { findService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { BaseUI } from '../base'
import { PropItem } from '../items/PropItem'
import { UI } from '../manager'
import { easyLevel, leadToMonster, searchMonster } from '../worldMap/searchMonster'

const { scienceBox } = GameDefine.ActivityItem
const { GetLargeNumberShow } = GameTools

/** Larger prices don't fit on the button. */
const MAX_GOLD_VALUE = 99999
const WAR_HAMMER = 77

/** What `GetItemPanel` is opened with. */
export interface ItemWish {
  itemid?: number
  needNum?: number
}

/** Names ways to an item that the player lacks. */
export class GetItemComponent extends BaseUI {
  /** What he has bought before is no longer missing. */
  static override readonly hears = hearing<GetItemComponent>({ Item_Update: 'renew' })
  static readonly searchMonster = searchMonster

  nameLabel!: Label
  descLabel!: Label
  itemRichText!: RichText
  ItemNode!: Node
  PropItemPrefab!: Prefab
  buyBtn!: Node
  goldNumLabel!: Label
  monsterSearchBtn!: Node
  lblScienceBoxNum!: Label
  Boxnumnode!: Node
  useBoxRed!: Node
  private itemId = -1
  private needNum = 0
  private row: RowOf<'item'> | null = null
  /** How many the player can buy; 0 while buying is not possible. */
  private toBuy = 0

  override onShow(args: [wish?: ItemWish]): void {
    super.onShow(args)
    const [wish] = args
    if (wish) {
      const row = wish.itemid && TABLE.getTableDataById('item', wish.itemid)
      // An unknown or missing id ends here, before any field changes, so the panel keeps its
      // former content and the box count isn't refreshed.
      if (!row) return
      this.itemId = wish.itemid!
      this.needNum = wish.needNum ?? 0
      this.row = row
      this.showItem(row)
      this.offerPurchase()
    }
    this.showScienceBoxes()
  }

  private showItem({ name, desc }: RowOf<'item'>) {
    if (name) this.nameLabel.text = LOCAL.getText(name)
    if (desc) this.descLabel.text = LOCAL.getText(desc)
    this.ItemNode.destroyChildren()
    const cell = instantiate(this.PropItemPrefab)
    this.ItemNode.addChild(cell)
    const item = cell.getComponent(PropItem)
    item?.UpdateItem(this.itemId)
    item?.SetClick(false)
    const owned = DATA.UserData.getItemAmount(this.itemId)
    const [have, need] = [GetLargeNumberShow(owned), GetLargeNumberShow(this.needNum)]
    this.itemRichText.text =
      this.needNum > owned
        ? `<color=#ff0000>${have}</color><color=#000000>/${need}</color>`
        : `<color=#ff0000>${have}/${need}</color>`
  }

  private offerPurchase() {
    const { config, canBuy = false } = findService('shop')?.canGoldBuyItem(this.itemId) ?? {}
    const missing = this.needNum - DATA.UserData.getItemAmount(this.itemId)
    // Needing 10, owning 4 and paying 50 each gives 6 * 50 = 300. The cost is 0 if the shop
    // refuses, the service is absent or nothing is missing.
    const cost = canBuy && config && missing > 0 ? missing * config.price_shop : 0
    // The limit itself is excluded: 99998 is still offered, 99999 is not.
    const isOffered = cost > 0 && cost < MAX_GOLD_VALUE
    this.toBuy = isOffered ? missing : 0
    this.goldNumLabel.text = String(cost)
    this.buyBtn.active = isOffered
    if (!isOffered) this.monsterSearchBtn.x = 0
  }

  private showScienceBoxes() {
    const count = DATA.UserData.getItemAmount(scienceBox)
    this.Boxnumnode.active = count > 0
    this.useBoxRed.active = count > 0
    if (count > 0) this.lblScienceBoxNum.text = `X${count}`
  }

  buyBtnClick(): void {
    // Zero means that no purchase is on offer, so a click must not reach the shop.
    if (this.toBuy === 0) return
    // Buys the amount fixed when the price was worked out, so it matches the price on the button.
    findService('shop')?.goldBuyItem(this.itemId, this.toBuy)
    this.close()
  }

  onFightBossClick(): void {
    UI.OpenUI('ActivityPanel', { activityId: WAR_HAMMER })
  }

  onUseClick(): void {
    const amount = DATA.UserData.getItemAmount(scienceBox)
    if (amount === 0) return tip('no_science_box')
    // Uses up all boxes at once. The answer may arrive after the panel has closed, so the callback
    // must not touch the panel's nodes; it needs only tips and the UI manager.
    NET.send(RequestId.ITEM_USE, { itemid: scienceBox, amount }, ({ data }) => {
      if (!data) return
      tip(data.tips ?? '100154')
      if (data.box) UI.OpenUI('CommonRewardPanel', { serverReward: data.box })
    })
    this.close()
  }

  monsterSearchClick(): void {
    // Read before all panels close, this one included. A row without obtain_id falls back to group
    // 1.
    const groupType = this.row?.obtain_id ?? 1
    UI.CloseAllUI()
    const level = easyLevel()
    // Equal bounds restrict the search to the one level that easyLevel returns.
    leadToMonster({ minLevel: level, maxLevel: level, groupType, pointType: SearchKind.Monster })
  }
}
