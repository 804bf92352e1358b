import { DATA } from '@/data'
import { FWSComponent } from '@/display/component'
import { instantiate, type Node } from '@/engine'
import type { TimeoutHandle } from '@/framework/component'
import { hear, hearing, hearNoMore } from '@/framework/events'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { addButtonSounds } from '@/ui/base/ButtonPlaySound'
import { Asker } from '@/ui/controls'
import { combinePatches } from '../model/combinePatches'
import type { Sale } from '../model/sales'
import type { Look, Wardrobe } from '../model/Wardrobe'
import { LookCell } from './LookCell'
import type { LookDetail } from './LookDetail'
import type { SaleArea } from './SaleArea'

/** Milliseconds; a burst of reasons to ask sends one request. */
const REQUEST_DELAY = 100

const HEARS = hearing<LooksPage>({
  StoreRenewed: 'renew',
  Item_Update: 'onSelectChange',
  Items_Update: 'onSelectChange',
  PlayerInfo_Update: 'redraw',
  // A card may bring a look.
  MONTH_CARD_BUY_SUCCESS: 'showInUse',
})

/**
 * One tab of looks: all looks of a `Wardrobe`, the selected one in detail, and the way to use or get it. It listens
 * only while it shows, and asks the server anew each time it does.
 */
export class LooksPage extends FWSComponent {
  wardrobe!: Wardrobe
  content!: Node
  /** The template of a cell. */
  item!: Node
  detail!: LookDetail
  saleArea!: SaleArea

  private readonly asker = new Asker(this)
  private readonly cells = new Map<Look, LookCell>()
  /** The look that the player has tapped; until then the one in use is selected. */
  private tapped: Look | undefined
  private timer: TimeoutHandle | undefined

  override cpnEnable(): void {
    super.cpnEnable()
    hear(this, HEARS)
    if (this.cells.size === 0) this.addCells()
    this.showInUse()
  }

  showInUse(): void {
    this.tapped = undefined
    this.renew()
  }

  renew(): void {
    this.redraw()
    this.requestData()
  }

  override cpnDisable(): void {
    this.cpnClearTimeout(this.timer)
    hearNoMore(this, HEARS)
    super.cpnDisable()
  }

  private addCells() {
    for (const look of this.wardrobe.listed) {
      const node = instantiate(this.item)
      node.on('click', () => this.select(look), this)
      this.content.addChild(node)
      this.cells.set(look, node.getComponent(LookCell)!)
    }
    addButtonSounds(this.node)
  }

  requestData(): void {
    this.cpnClearTimeout(this.timer)
    const ask = () => this.wardrobe.refresh(() => this.isLive() && this.onSelectChange())
    this.timer = this.cpnSetTimeout(ask, REQUEST_DELAY)
  }

  private get selected(): Look | undefined {
    const looks = [...this.cells.keys()]
    return this.tapped ?? looks.find(({ id }) => id === this.wardrobe.inUse) ?? looks[0]
  }

  private select(look: Look) {
    this.tapped = look
    this.onSelectChange()
  }

  /** The pictures too: they depend on the player's gender, name and head. */
  redraw(): void {
    for (const [look, cell] of this.cells) cell.show(look)
    this.onSelectChange()
  }

  onSelectChange(): boolean {
    const { selected } = this
    for (const cell of this.cells.values()) cell.mark(this.wardrobe, selected)
    if (selected) this.detail.show(this.wardrobe, selected)
    this.saleArea.show(this.sale)
    return true
  }

  private get sale(): Sale {
    const [wardrobe, look] = [this.wardrobe, this.selected]
    if (!look || look.id === wardrobe.inUse || wardrobe.canUse(look.id)) return {}
    // A look that was bought waits in the bag. Offering it for sale again would sell it twice.
    const held = wardrobe.kind.itemsOf(look).find(itemId => DATA.UserData.getItemAmount(itemId) > 0)
    return held ? { get: { text: 'skin_002', press: () => this.unpack(held) } } : wardrobe.kind.saleOf(look)
  }

  // ── buttons ──

  onUseBtnClick(): void {
    const look = this.selected
    if (look)
      this.wardrobe.use(this.asker, look.id, () => {
        tip('100154')
        this.onSelectChange()
      })
  }

  onBuyClick(): void {
    this.sale.buy?.press()
  }

  onGetClick(): void {
    const { get, patches } = this.sale
    if (get?.press) get.press()
    else if (get && patches)
      combinePatches(this.asker, this.selected!, patches.itemId, () => {
        this.onSelectChange()
        this.requestData()
      })
  }

  private unpack(itemid: number) {
    this.asker
      .send(RequestId.ITEM_USE, { itemid, amount: 1 })
      .always(({ ok }) => ok && tip('100154'))
      .draw(() => this.onSelectChange())
  }

  // ── messages ──

  onFMessage_MVC_CASTLE_FACE_VIEW_REFRESH(): boolean {
    return this.onSelectChange()
  }

  onFMessage_MVC_CASTLE_NAMEPLATE_VIEW_REFRESH(): boolean {
    return this.onSelectChange()
  }

  onFMessage_MVC_CASTLE_ARMYLINE_VIEW_REFRESH(): boolean {
    return this.onSelectChange()
  }

  onFMessage_MVC_HEADFRAMES_VIEW_REFRESH(): boolean {
    return this.onSelectChange()
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT(): boolean {
    this.requestData()
    return true
  }
}
