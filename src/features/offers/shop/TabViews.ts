import { type Component, instantiate, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { awaitPictures } from '@/ui/frame/awaitPictures'
import { LoadManager } from '@/ui/loading'
import { keyOf, type ShopTab } from './tabs'

/** The component on the root of a tab's view, where the tab's line in `tabs.ts` has `init`. */
export interface GiftShopView {
  /** `key` is the tab's name, such as "DAILY_BAG": one prefab may serve two tabs. */
  init(key: string): void
}

const isView = (component: Component): component is Component & GiftShopView => 'init' in component

/** Holds the views of the gift shop's tabs. Each is made when its tab is first opened, and then kept. */
export class TabViews extends ComponentBase {
  waitSign!: Node
  private readonly views = new Map<ShopTab, Node>()
  private readonly loading = new Set<ShopTab>()
  private selected: ShopTab | undefined

  /** Shows this tab's view, if it is made, and no other. */
  select(tab?: ShopTab): void {
    this.selected = tab
    for (const [owner, view] of this.views) if (owner !== tab) view.active = false
    const view = tab && this.views.get(tab)
    if (view) view.active = true
    this.waitSign.active = false
  }

  /**
   * Makes the tab's view, or brings it up to date. After a failed load the next call tries again. The player may have
   * turned to another tab: the view then waits, filled, until its own is selected.
   */
  open(tab: ShopTab): void {
    const view = this.views.get(tab)
    if (view) return tab.init === 'always' ? init(view, tab) : undefined
    if (tab === this.selected) this.waitSign.active = true
    if (this.loading.has(tab)) return
    this.loading.add(tab)
    LoadManager.loadPrefab(`ko_prefab/${tab.view}`, (_, prefab) => this.add(tab, prefab), this)
  }

  private add(tab: ShopTab, prefab: Prefab | null) {
    this.loading.delete(tab)
    const stopWaiting = () => {
      if (tab === this.selected) this.waitSign.active = false
    }
    if (!prefab) return stopWaiting()
    const view = instantiate(prefab)
    view.name = keyOf(tab)
    view.active = tab === this.selected
    this.views.set(tab, view)
    this.node.addChild(view)
    if (tab.init) init(view, tab)
    awaitPictures(view, stopWaiting)
  }
}

const init = (view: Node, tab: ShopTab) => view.components.find(isView)?.init(keyOf(tab))
