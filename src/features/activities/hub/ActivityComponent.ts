import { GameDefine } from '@/core/const'
import { instantiate, type Node, type ScrollView, type Toggle } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { BaseUI, tip } from '@/ui'
import { revealTab } from '@/ui/controls'
import { ActivityToggleCellComponent } from './ActivityToggleCellComponent'
import { type HubTab, tabsOf } from './tabs'
import type { ViewArea } from './ViewArea'

/** The activity hub: a strip with one tab for each activity, and below it the selected activity's view. */
export class ActivityComponent extends BaseUI {
  topScrollView!: ScrollView
  toggleContainer!: Node
  /** The hidden template of a tab. */
  toggleNode!: Node
  viewArea!: ViewArea
  emptyNode!: Node

  private festivalEntrance = 0
  private selectedId = -1
  private tabs: { tab: HubTab; cell: ActivityToggleCellComponent }[] = []

  override cpnDisable(): void {
    super.cpnDisable()
    this.clearStrip()
    this.viewArea.show()
  }

  override onShow(para: [tab?: { activityId: number | string } | null, entrance?: number | string]): void {
    super.onShow(para)
    const [tab, entrance] = para
    this.selectedId = Number(tab?.activityId ?? -1)
    this.festivalEntrance = Number(entrance || 0)
    this.emptyNode.active = false
    // The strip is built once the list has come.
    service('activity').requestActivityData()
  }

  /** Keeps the selected tab. The list has just been fetched. */
  override renew(): void {
    this.buildStrip()
  }

  onFMessage_MVC_ACTIVITY_DATA_UPDATE(): boolean {
    this.buildStrip()
    return true
  }

  onFMessage_MVC_ACTIVITY_SET_SOME_ACTIVITY({ data }: FMessage<'MVC_ACTIVITY_SET_SOME_ACTIVITY'>): boolean {
    if (data) this.toggleClick(Number(data))
    return true
  }

  toggleContainerEvent(toggle: Toggle): void {
    if (toggle.node?.isValid) this.toggleClick(Number(toggle.node.name))
  }

  toggleClick(activityId: number): void {
    if (activityId === GameDefine.FakeActivityId.ADVANCE_ACTIVITY) return tip('summer_activity015')
    this.selectedId = activityId
    for (const { tab, cell } of this.tabs) cell.setSel(tab.id === activityId)
    this.revealSelectedTab()
    this.viewArea.show(this.selected?.tab)
  }

  private get selected() {
    return this.tabs.find(({ tab }) => tab.id === this.selectedId)
  }

  /** A strip that shows already stays where the player has scrolled it, as long as he sees the selected tab. */
  private buildStrip() {
    const [before, place] = [this.selected, { ...this.topScrollView.offset }]
    this.clearStrip()
    this.tabs = tabsOf(this.festivalEntrance).map(tab => ({ tab, cell: this.addTab(tab) }))
    this.emptyNode.active = this.tabs.length === 0
    if (this.tabs.length === 0) return this.viewArea.show()
    this.AddBtnSound()
    this.toggleClick((this.selected ?? this.tabs[0]!).tab.id)
    const stays = before?.tab.id === this.selectedId
    if (stays) this.topScrollView.returnTo(place)
    // The new tabs have no places until the strip has been laid out.
    this.cpnScheduleOnce(this, () => (stays && this.seesSelectedTab) || this.revealSelectedTab(0), 0.1)
  }

  private get seesSelectedTab(): boolean {
    const { offset, node } = this.topScrollView
    const place = (this.selected?.cell.node.x ?? 0) - offset.x
    return place > 0 && place < node.width
  }

  private addTab(tab: HubTab): ActivityToggleCellComponent {
    const node = instantiate(this.toggleNode)
    node.name = String(tab.id)
    node.active = true
    const cell = node.getComponent(ActivityToggleCellComponent)!
    cell.init(tab)
    this.toggleContainer.addChild(node)
    return cell
  }

  private clearStrip() {
    this.tabs = []
    this.toggleContainer.destroyChildren()
  }

  private revealSelectedTab(seconds?: number) {
    if (this.selected) revealTab(this.topScrollView, this.selected.cell.node, seconds)
  }
}
