/*
 * Shows the castle skins as a strip of cells, with the detail, text and item rows of the selected
 * one. The strip feeds the selection, whose change turns the strip and redraws the rest through
 * `onSelectChange`. Refreshed skin data, purchases and messages lead back to that same redraw, so
 * it must cope with being called at odd times. Wearing a skin or using an item first checks the
 * ground around the castle, then ends in `finish`.
 */
import { SaleBtnType } from '@/core/const/looks'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { instantiate, type Label, type Node } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker, Choice } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { combinePatches } from '../model/combinePatches'
import { castleSale, MONTH_CARD_SKIN } from '../model/sales'
import { PERMANENT } from '../model/Wardrobe'
import { castleSkins } from '../model/wardrobes'
import { LookCell } from '../page/LookCell'
import type { LookDetail } from '../page/LookDetail'
import { SkinItemRow } from './SkinItemRow'
import type { SkinStrip } from './SkinStrip'

/** The castle skins as the own city on the world map offers them, with the items that give each. */
export class CastleFacePopup extends BaseUI {
  /**
   * After a purchase the rows read the held amount again, which turns a buy button into a use
   * button.
   */
  static override readonly hears = hearing<CastleFacePopup>({ Item_Buy_CallBack: 'onSelectChange' })

  strip!: SkinStrip
  /** The template of a cell. */
  castleItem!: Node
  detail!: LookDetail
  curDesc!: Label
  permanentNode!: Node
  goMonthCardNode!: Node
  buyContent!: EntryList

  private readonly asker = new Asker(this)
  private cells: LookCell[] = []
  private skins: RowOf<'skin'>[] = []
  private readonly selected = new Choice<RowOf<'skin'>>(this, () => this.turnToSelected())

  /** Only the player's finger closes it, not the back key. */
  override onKeyDown(): void {}

  override onShow(para: []): void {
    super.onShow(para)
    // Skins without a cell offset are left out. Cells, `skins` and the strip share one order,
    // since the strip reports only an index.
    const skins = castleSkins.listed.filter(skin => skin.userui_cell_offset)
    this.skins = skins
    this.cells = skins.map(skin => {
      const cell = instantiate(this.castleItem).getComponent(LookCell)!
      cell.show(skin)
      return cell
    })
    this.strip.show(
      this.cells.map(({ node }) => node),
      index => this.selected.take(skins[index]),
    )
    // Starts on the skin in use, or on the first if that one isn't listed.
    this.selected.begin(skins.find(({ id }) => id === castleSkins.inUse) ?? skins[0])
    this.requestData()
  }

  private turnToSelected() {
    // `turnTo` moves the strip without calling its `onChange`, so this doesn't loop back into the
    // selection. With a step of 200, the third skin puts the strip's content at x -400.
    this.strip.turnTo(this.skins.indexOf(this.selected.value!))
    this.onSelectChange()
  }

  private requestData() {
    // The popup may have closed before the answer comes.
    castleSkins.refresh(() => this.isLive() && this.onSelectChange())
  }

  onSelectChange(): void {
    const { value: skin } = this.selected
    // There is no skin if the list is empty, and events may arrive while the node is hidden.
    if (!skin || !this.node.activeInHierarchy) return
    this.detail.show(castleSkins, skin)
    this.curDesc.text = LOCAL.getText(skin.desc)
    for (const cell of this.cells) cell.mark(skin)
    this.refreshBuyContent(skin)
  }

  private refreshBuyContent(skin: RowOf<'skin'>) {
    const end = castleSkins.endOf(skin.id)
    // A skin that is held for good needs no more items, and one of the GiftGet kind lists none. In
    // the second case the list still shows, but empty.
    const hasOffers = end !== PERMANENT && skin.sale_btn !== SaleBtnType.GiftGet
    const items = hasOffers ? (TABLE.getTableByKey('item', 'group', skin.id) ?? []) : []
    this.permanentNode.active = end === PERMANENT
    this.buyContent.node.active = end !== PERMANENT
    this.goMonthCardNode.active = skin.id === MONTH_CARD_SKIN && end === undefined
    const way = this.wayTo(skin)
    // All rows get the same `way`. A row offers it only if its item is neither held nor in the
    // shop.
    this.buyContent.show(items, SkinItemRow, (row, item) => row.show(item, () => this.useItem(item.id), way))
  }

  /** How the skin is got if the shop doesn't sell its item. */
  private wayTo(skin: RowOf<'skin'>) {
    const { buy, get, patches } = castleSale(skin)
    // A `get` with its own press, or a skin without patches, is taken as it is. Otherwise the text
    // of `get` stays and its press combines the patches, then asks for the skins again.
    if (!get || get.press || !patches) return get ?? buy
    const press = () => combinePatches(this.asker, skin, patches.itemId, () => this.requestData())
    return { ...get, press }
  }

  onUseBtnClick(): void {
    const { value: skin } = this.selected
    if (skin && hasRoom()) castleSkins.use(this.asker, skin.id, () => this.finish())
  }

  /** The server puts the item's skin on, and pushes that. */
  private useItem(itemid: number) {
    if (hasRoom())
      this.asker
        .send(RequestId.ITEM_USE, { itemid, amount: 1 })
        .always(({ ok }) => ok && tip('100154'))
        .draw(({ ok }) => ok && this.finish())
  }

  private finish() {
    // The redraw has to come before closing, as `onSelectChange` does nothing on an inactive node.
    this.onSelectChange()
    this.close()
  }

  onGotoMonthCardClick(): void {
    service('exchange').openMonthlyCard()
  }

  onFMessage_MVC_CASTLE_FACE_VIEW_REFRESH(): boolean {
    this.onSelectChange()
    return true
  }

  /**
   * A payment can change what the player holds, so this asks the server again in place of only
   * redrawing.
   */
  onFMessage_MVC_PAY_EXCHANGE_RESULT(): boolean {
    this.requestData()
    return true
  }
}

/** Whether the four tiles of a castle with a skin are free. If not, a tip says so. */
function hasRoom(): boolean {
  const { x, y } = DATA.UserData.WorldCoord
  const isFree = service('worldMapModel').checkIsPlainTile4(x, y, true)
  if (!isFree) tip('skin_013')
  return isFree
}
