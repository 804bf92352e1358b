import type { GameDefine, MvcMsgs } from '@/core/const'
import { GameTools } from '@/core/tools'
import { instantiate, type Node, type Prefab, type ScrollView, type Toggle } from '@/engine'
import type { TimeoutHandle } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui'
import { GiftShopToggleCellComponent } from './GiftShopToggleCellComponent'
import { tabsWithRedDot } from './redDots'
import type { TabViews } from './TabViews'
import { keyOf, type ShopTab, shownTabs } from './tabs'

/** Milliseconds. Two taps on one tab within this time open its view once. */
const VIEW_DELAY = 100
const SCROLL_DELAY = 100
const TIP_DELAY = 200

/** The gift shop: a strip of tabs over the view of the selected one. `tabs.ts` lists them. */
export class GiftShopComponent extends BaseUI {
  static override readonly hears = hearing<GiftShopComponent>({ CHECK_SHOP_RED_DOT: 'checkRedDotStatus' })

  topScrollView!: ScrollView
  /** Holds the tabs' cells. */
  toggleContainer!: Node
  togglePrefab!: Prefab
  views!: TabViews

  private _selTabType: GameDefine.GiftShopTabType | undefined
  /** The tabs on the strip, in their order. */
  private cells = new Map<ShopTab, GiftShopToggleCellComponent>()
  private readonly viewTimers = new Map<ShopTab, TimeoutHandle>()

  override cpnEnable(): void {
    super.cpnEnable()
    this.cpnSetTimeout(() => GameTools.showMiniProTip(this.node), TIP_DELAY)
  }

  override onShow(para: [options?: { tabType?: GameDefine.GiftShopTabType }]): void {
    super.onShow(para)
    this._selTabType = para[0]?.tabType
    this.views.select()
    this.toggleContainer.active = false
  }

  /** The tabs come once the shop has grown. */
  override onScaleShowFinished(): void {
    this.toggleContainer.active = true
    this.setPanelShow(true)
  }

  /** Keeps the selected tab and the place of the strip, and loads the view anew. All tabs are there again. */
  override renew(): void {
    const [tab, place] = [this._selTabType, { ...this.topScrollView.offset }]
    this.views.select()
    this.updatePanel(true)
    // A tab that has gone leaves the selection to the first one.
    if (this._selTabType === tab) this.cpnSetTimeout(() => this.topScrollView.returnTo(place), SCROLL_DELAY)
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT({ data }: MvcMsgs.Message<'MVC_PAY_EXCHANGE_RESULT'>): boolean {
    if (data.isSuc === 1) this.updatePanel()
    return true
  }

  onFMessage_MVC_GIFT_SHOP_TAB_UPDATE({ data }: MvcMsgs.Message<'MVC_GIFT_SHOP_TAB_UPDATE'>): boolean {
    const tabType = data?.tabType ?? null
    if (tabType === null) this.updatePanel()
    else {
      this._selTabType = tabType
      this.setPanelShow()
    }
    return true
  }

  toggleContainerEvent(toggle: Toggle): void {
    const tab = [...this.cells.keys()].find(one => keyOf(one) === toggle.node.name)
    // The strip stays where the player has left it, even if the tab stands half beyond its edge.
    if (tab) this.toggleClick(tab)
  }

  private updatePanel(isOpening = false) {
    if (service('exchange').giftShopShow()) this.setPanelShow(isOpening)
    else this.close()
  }

  private setPanelShow(isOpening = false) {
    const [tabs, before] = [shownTabs(isOpening), this.cells]
    for (const [tab, cell] of before) if (!tabs.includes(tab)) cell.node.destroy()
    this.cells = new Map(tabs.map(tab => [tab, before.get(tab) ?? this.addToggle(tab)]))
    for (const [place, { node }] of [...this.cells.values()].entries()) node.zIndex = place
    this.toggleClick(tabs.find(({ type }) => type === this._selTabType) ?? tabs[0]!)
    this.checkRedDotStatus()
    this.cpnSetTimeout(() => this.updateTopScrollViewOffset(), SCROLL_DELAY)
  }

  private addToggle(tab: ShopTab): GiftShopToggleCellComponent {
    const node = instantiate(this.togglePrefab)
    this.toggleContainer.addChild(node)
    const cell = node.getComponent(GiftShopToggleCellComponent)!
    cell.init(tab)
    return cell
  }

  private toggleClick(tab: ShopTab) {
    this._selTabType = tab.type
    for (const [one, cell] of this.cells) cell.setSel(one === tab)
    this.views.select(tab)
    this.cpnClearTimeout(this.viewTimers.get(tab))
    this.viewTimers.set(
      tab,
      this.cpnSetTimeout(() => this.isLive() && this.views.open(tab), VIEW_DELAY),
    )
    service('analytics').PostAction(tab.action)
  }

  checkRedDotStatus(): void {
    const waiting = tabsWithRedDot()
    for (const [{ type }, cell] of this.cells) cell.redDot.active = waiting.includes(type)
  }

  /** Brings the selected tab to the left edge, or the strip to its end. */
  private updateTopScrollViewOffset() {
    const place = [...this.cells.keys()].findIndex(({ type }) => type === this._selTabType)
    const x = [...this.cells.values()].slice(0, place).reduce((sum, { node }) => sum + node.width, 0)
    this.topScrollView.scrollTo({ x: Math.min(x, this.topScrollView.maxOffset.x) })
  }
}
