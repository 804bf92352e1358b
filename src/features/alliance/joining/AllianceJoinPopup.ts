/*
 * Offers alliances to join and, on a second tab, the founding of a new one. Opening it asks for
 * recommendations; a search replaces them in the same list. Both requests share one counter and
 * one answer handler, so a late answer can't overwrite a newer one. The waiting node doubles as
 * state: while it is active, switching tabs doesn't draw the list.
 */
import type { ListedAlliance } from '#/protocol/alliance'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceData } from '@/data/alliance'
import { sameId } from '@/data/store'
import { type EditBox, host, type Node, type Toggle } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { NET, type Reply, RequestId } from '@/net'
import { BaseUI, LoadManager, tip } from '@/ui'
import { addPage } from '@/ui/frame/awaitPictures'
import type { EntryList } from '@/ui/lists'
import { AllianceJoinCell } from './AllianceJoinCell'
import { sortHandle } from './order'

const CREATE_VIEW = 'ko_prefab/alliance/AllianceCreateView'
const SHORTEST_SEARCH = 3
/** Milliseconds between two searches. */
const SEARCH_PAUSE = 3000
const HINT_DELAY = 0.2

/** The way into an alliance: a list of alliances to join, with a search, and a tab for founding one. */
export class AllianceJoinPopup extends BaseUI {
  joinViewNode!: Node
  createViewNode!: Node
  waitingNode!: Node
  list!: EntryList
  searchEdixBox!: EditBox
  joinToggle!: Toggle

  private _dataList: ListedAlliance[] = []
  /** 0 after the recommendations were asked for. */
  private _lastSearchTime = 0
  private isSearchResult = false
  /** Counts the requests for a list; only the answer to the last one is shown. */
  private asked = 0

  override onShow(para: []): void {
    super.onShow(para)
    this.onJoinTabClick()
    this.requestData()
    this.scheduleOnce(() => GameTools.showMiniProTip(this.node), HINT_DELAY)
  }

  onJoinTabClick(): void {
    this.joinViewNode.active = true
    this.createViewNode.active = false
    // Skipped while the first list is awaited; the answer draws it. Otherwise this catches up on
    // an answer that came while the other tab was open.
    if (!this.waitingNode.active) this.draw()
  }

  onCreateTabClick(): void {
    const level = setting(SETTING.allianceFoundingLevel)
    // A missing or zero setting keeps the tab shut without a tip, as there is no level to name.
    if (!level || DATA.UserData.Level < level) {
      this.joinToggle.isChecked = true
      if (level) tip('100338', level)
      return
    }
    this.joinViewNode.active = false
    this.createViewNode.active = true
    // The view is loaded at the first visit and then kept, so what was typed survives a change of
    // tabs.
    if (this.createViewNode.childCount > 0) return
    LoadManager.loadPrefabSync(
      CREATE_VIEW,
      (_, prefab) => prefab && addPage(this.createViewNode, prefab),
      this,
    )
  }

  onSearchBtnClick(): void {
    const nameOrTag = this.searchEdixBox.text
    // Emptying the box after a search brings the recommendations back. If they were the last thing
    // asked for, the empty text falls through to the length tip.
    if (!nameOrTag && this._lastSearchTime !== 0) return this.requestData()
    if (nameOrTag.length < SHORTEST_SEARCH) return tip('100340')
    // After a search at 10000, a tap at 12999 is refused and one at 13000 goes through. Asking for
    // recommendations resets the time to 0, which also ends the pause.
    if (host().now() - this._lastSearchTime < SEARCH_PAUSE) return tip('100341')
    this._lastSearchTime = host().now()
    NET.send(RequestId.ALLIANCE_SEARCH, { nameOrTag }, this.awaitList())
  }

  onFMessage_AllianceMsgCloseJoinView(): boolean {
    this.close()
    return true
  }

  onFMessage_AllianceMsgJoinViewApply({ data }: FMessage<'AllianceMsgJoinViewApply'>): boolean {
    // Applying sends no `refused`, which sets the mark; a message with `refused` true takes it
    // back. The entry itself is changed, since the cells are filled from it at each draw.
    for (const entry of this._dataList) if (sameId(entry.aid, data.aid)) entry.isApply = !data.refused
    this.list.redraw()
    return true
  }

  private requestData() {
    this._lastSearchTime = 0
    this.isSearchResult = false
    NET.send(RequestId.ALLIANCE_GET_RECOMMEND_LIST, {}, this.awaitList(sortHandle))
  }

  private awaitList(order?: typeof sortHandle) {
    const nth = ++this.asked
    this.list.emptyNode.active = false
    // An older list stays visible until the answer comes; the waiting node appears only when there
    // is nothing to show.
    this.waitingNode.active = this._dataList.length === 0
    return ({ data }: Reply<{ list?: ListedAlliance[] }>) => {
      if (!this.isLive() || nth !== this.asked) return
      this.waitingNode.active = false
      if (data) {
        this._dataList = data.list ?? []
        // Only recommendations are sorted here. Search results keep the server's order, and the
        // missing `order` is also what marks them as search results.
        if (order) this._dataList.sort(order)
        this.isSearchResult = !order
      }
      // On the founding tab the list isn't drawn now; `onJoinTabClick` does it later.
      if (this.joinViewNode.active) this.draw()
    }
  }

  private draw() {
    this.list.show(this._dataList, AllianceJoinCell, (cell, entry) =>
      cell.init(new AllianceData(entry), entry.isApply),
    )
    this.list.scrollTo(0)
    // The text says that a search has found nothing.
    if (!this.isSearchResult) this.list.emptyNode.active = false
  }
}
