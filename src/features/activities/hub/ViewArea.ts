import { instantiate, Node, type Prefab, Widget } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { BaseUI } from '@/ui/base'
import { awaitPictures } from '@/ui/frame/awaitPictures'
import { LoadManager } from '@/ui/loading'
import { activityViewPath } from '@/ui/slots'
import { ActivityView } from '../views/ActivityView'
import type { HubTab } from './tabs'

/** Holds the views below the hub's strip. Each activity has a holder named by its id, which keeps its view. */
export class ViewArea extends ComponentBase {
  /** The hub's root. */
  panel!: Node
  /** Turns until the selected view shows. */
  waitSign!: Node
  private readonly loading = new Set<Node>()

  /** Shows the tab's view and hides the others; without a tab it hides all. */
  show(tab?: HubTab): void {
    const path = tab && activityViewPath(tab.showUiType)
    const holder = path ? this.holderOf(tab.id) : null
    for (const one of this.node.children) if (one !== holder) one.active = false
    this.waitSign.active = false
    if (!holder) return
    holder.active = true
    if (holder.children.length > 0) initialise(holder)
    else this.load(path!, holder)
  }

  private holderOf(activityId: number): Node {
    const known = this.node.find(String(activityId))
    if (known?.parent === this.node) return known
    const holder = new Node(String(activityId))
    holder.setSize(this.node.width, this.node.height)
    Object.assign(holder.addComponent(Widget), { top: 0, bottom: 0, left: 0, right: 0 })
    this.node.addChild(holder)
    return holder
  }

  /** Loads for each holder, not for each path: two activities may share a prefab. */
  private load(path: string, holder: Node) {
    this.waitSign.active = true
    if (this.loading.has(holder)) return
    this.loading.add(holder)
    const arrived = (_: unknown, prefab: Prefab | null) => {
      this.loading.delete(holder)
      const stopWaiting = () => {
        if (holder.active) this.waitSign.active = false
      }
      if (!prefab) return stopWaiting()
      const view = instantiate(prefab)
      view.name = holder.name
      holder.addChild(view)
      this.panel.getComponent(BaseUI)?.AddBtnSound()
      // Also under another tab: the view then waits, filled, until its own is selected.
      initialise(holder)
      awaitPictures(view, stopWaiting)
    }
    LoadManager.loadPrefab(path, arrived, this)
  }
}

const initialise = (holder: Node) => holder.children[0]!.getComponent(ActivityView)?.init(Number(holder.name))
