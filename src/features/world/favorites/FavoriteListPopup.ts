import type { Favorite } from '#/protocol/favorites'
import { type Button, type Node, Widget } from '@/engine'
import { NET, RequestId } from '@/net'
import { BaseUI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists/EntryList'
import { FavoriteListCell } from './FavoriteListCell'

/** The list ends so far above the paper's lower edge; the manage bar takes more. */
export const LIST_FOOT = { usual: 12, managing: 120 }

/** The player's favourite tiles, in three lists. */
export class FavoriteListPopup extends BaseUI {
  list!: EntryList
  /** The manage bar. */
  bottomNode!: Node
  /** "Select all" and "Delete". */
  manageBtns!: Button[]

  /** The lists that have arrived, by type. */
  private readonly _dataList = new Map<number, Favorite[]>()
  private readonly asked = new Set<number>()
  private _type = 0
  /** The ids of the ticked rows. */
  private ticked = new Set<number>()
  /** Whether the rows show their boxes. Those of a new tab don't, though the manage bar stays. */
  private hasBoxes = false
  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    this.showManage(false)
    this.showTab(0)
  }

  /** The ticks stay. */
  override renew(): void {
    this.asked.clear()
    this.fetch(this._type)
  }

  onDefaultTabClick(): void {
    this.showTab(0)
  }

  onFriendTabClick(): void {
    this.showTab(1)
  }

  onEnemyTabClick(): void {
    this.showTab(2)
  }

  private showTab(type: number) {
    this._type = type
    this.ticked.clear()
    this.hasBoxes = false
    this.refresh()
    this.list.scrollTo(0)
    this.fetch(type)
  }

  private fetch(type: number) {
    if (this.asked.has(type)) return
    this.asked.add(type)
    NET.send(RequestId.FAVORITE_GET_LIST, { type }, ({ data }) => {
      if (!data) this.asked.delete(type)
      else if (this.isLive()) this.store(type, data.favorites)
    })
  }

  private store(type: number, favorites: Favorite[] = []) {
    this._dataList.set(type, favorites)
    if (type === this._type) this.refresh()
  }

  private get shown(): Favorite[] {
    return this._dataList.get(this._type) ?? []
  }

  private refresh() {
    for (const button of this.manageBtns) button.interactable = this.shown.length > 0
    // A list that is still on its way must not say that it is empty.
    this.list.node.active = this._dataList.has(this._type)
    if (!this.list.node.active) return
    this.list.show(this.shown, FavoriteListCell, (cell, favorite) => {
      cell.init(favorite)
      cell.showSelectBtn(this.hasBoxes, this.ticked)
    })
  }

  // ── the manage mode ──

  onManageBtnClick(): void {
    this.showManage(!this.bottomNode.active)
  }

  private showManage(isOn: boolean) {
    this.ticked.clear()
    this.hasBoxes = this.bottomNode.active = isOn
    this.list.node.getComponent(Widget)!.bottom = isOn ? LIST_FOOT.managing : LIST_FOOT.usual
    this.list.redraw()
  }

  onSelectAllBtnClick(): void {
    const areAllTicked = this.shown.every(({ id }) => this.ticked.has(id))
    this.ticked = new Set(areAllTicked ? [] : this.shown.map(({ id }) => id))
    // Nobody should delete rows whose ticks he can't see.
    this.hasBoxes = true
    this.list.redraw()
  }

  onDeleteBtnClick(): void {
    const type = this._type
    this.asker.send(RequestId.FAVORITE_DELETE, { type, ids: [...this.ticked] }).draw(({ data }) => {
      if (!data) return
      this.showManage(false)
      this.store(type, data.favorites)
    })
  }
}
