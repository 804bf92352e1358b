import { instantiate, type Node } from '@/engine'
import { ComponentBase, type TimeoutHandle } from '@/framework/component'
import { hearing } from '@/framework/events'
import { Asker } from '@/ui/controls'
import { combinePatches } from '../model/combinePatches'
import type { Sale } from '../model/sales'
import type { Look, Wardrobe } from '../model/Wardrobe'
import { LookCell } from './LookCell'
import type { LookDetail } from './LookDetail'
import type { SaleArea } from './SaleArea'

/** Milliseconds; a burst of reasons to ask sends one request. */
const REQUEST_DELAY = 100

/**
 * One tab of looks: all looks of a `Wardrobe`, the selected one in detail, and the way to use or get it. It listens
 * only while it shows.
 */
export class LooksPage extends ComponentBase {
  static override readonly hears = hearing<LooksPage>({
    StoreRenewed: 'renew',
    Item_Update: 'onSelectChange',
    Items_Update: 'onSelectChange',
    PlayerInfo_Update: 'redraw',
  })

  wardrobe!: Wardrobe
  content!: Node
  /** The template of a cell. */
  item!: Node
  detail!: LookDetail
  saleArea!: SaleArea

  private readonly asker = new Asker(this)
  private readonly cells = new Map<Look, LookCell>()
  private selected: Look | undefined
  /** The player has tapped the selected look. */
  private isChosen = false
  private timer: TimeoutHandle | undefined

  override cpnEnable(): void {
    if (this.cells.size === 0) this.addCells()
    this.redraw()
  }

  private addCells() {
    for (const look of this.wardrobe.listed) {
      const node = instantiate(this.item)
      node.on('click', () => this.select(look, true), this)
      this.content.addChild(node)
      this.cells.set(look, node.getComponent(LookCell)!)
    }
  }

  /** Selects the look in use, and does so again when the server has told what the player owns. */
  begin(): void {
    this.selectInUse()
    this.requestData()
  }

  requestData(): void {
    this.cpnClearTimeout(this.timer)
    this.timer = this.cpnSetTimeout(() => this.wardrobe.refresh(() => this.selectInUse()), REQUEST_DELAY)
  }

  private selectInUse() {
    const { listed, inUse } = this.wardrobe
    this.select(listed.find(({ id }) => id === inUse) ?? this.selected ?? listed[0])
  }

  private select(look: Look | undefined, isChosen = false) {
    this.selected = look
    this.isChosen = isChosen
    this.onSelectChange()
  }

  /** On another phone the player may have put on another look. */
  renew(): void {
    if (!this.isChosen) this.selectInUse()
    this.redraw()
  }

  /** The pictures too: they depend on the player's gender, name and head. */
  redraw(): void {
    for (const [look, cell] of this.cells) cell.show(look)
    this.onSelectChange()
  }

  onSelectChange(): boolean {
    const { selected } = this
    // A hidden page is drawn when it shows.
    if (this.cells.size === 0 || !this.isLive() || !this.node.activeInHierarchy) return true
    for (const cell of this.cells.values()) cell.mark(selected)
    if (selected) this.detail.show(this.wardrobe, selected)
    this.saleArea.show(this.sale)
    return true
  }

  private get sale(): Sale {
    const [wardrobe, look] = [this.wardrobe, this.selected]
    const needsNone = !look || look.id === wardrobe.inUse || wardrobe.canUse(look.id)
    return needsNone ? {} : wardrobe.kind.saleOf(look)
  }

  // ── buttons ──

  onUseBtnClick(): void {
    const look = this.selected
    if (look) this.wardrobe.use(this.asker, look.id, () => this.onSelectChange())
  }

  onBuyClick(): void {
    this.sale.buy?.press()
  }

  onGetClick(): void {
    const { get, patches } = this.sale
    if (get?.press) get.press()
    else if (get && patches)
      combinePatches(this.asker, this.selected!, patches.itemId, () => this.onSelectChange())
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
}
