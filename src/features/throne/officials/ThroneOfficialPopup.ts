/*
 * Shows the king at once from `ThroneData` and requests the official list for the other titles.
 * The first refresh message builds their cells, and later ones only redraw the holders. The
 * candidate given on opening passes through each cell to the details popup.
 */
import { ThroneTitle } from '@/core/const/world'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { FRAME_TASKS, FrameTask } from '@/display/frames'
import { instantiate, type Node, type Prefab } from '@/engine'
import { BaseUI } from '@/ui'
import { THRONE } from '../ThroneController'
import type { Candidate } from './appointing'
import type { OfficialFace } from './OfficialFace'
import { ThroneOfficialCellComponent } from './ThroneOfficialCellComponent'

/** The "type" of the titles in the first list. */
const HONOUR = 1

/** The king, and below him all other titles with their holders. */
export class ThroneOfficialPopup extends BaseUI {
  king!: OfficialFace
  honours!: Node
  burdens!: Node
  cellPrefab!: Prefab

  private candidate: Candidate = []
  /** Undefined until the first list has come. */
  private cells: ThroneOfficialCellComponent[] | undefined

  override onShow(para: Candidate): void {
    super.onShow(para)
    this.candidate = para
    this.showKing()
    THRONE.requestOfficialInfo()
  }

  onFMessage_MVC_THRONE_VIEW_REFRESH(): boolean {
    this.refresh()
    return true
  }

  private refresh() {
    if (this.cells) {
      for (const cell of this.cells) cell.UpdateItem()
      return
    }
    // Set before any task has run, so that a second message in the meantime doesn't queue all the
    // cells again.
    this.cells = []
    for (const row of Object.values(TABLE.getTableGroup('throne_title') ?? {}))
      if (row.id !== ThroneTitle.King)
        FRAME_TASKS.addTask(new FrameTask(() => this.AddOneCellItem(row), 'AddOfficialItem'))
  }

  private showKing() {
    const { KingUid, PlayerInfo } = DATA.UserData.ThroneData
    // An explicit `undefined` also triggers the default of `show`, so without a `KingUid` the face
    // falls back to the official list.
    this.king.show(ThroneTitle.King, KingUid ? PlayerInfo : undefined)
  }

  private AddOneCellItem({ id, type }: RowOf<'throne_title'>) {
    // The task may come up after the popup has gone, when there is nothing left to fill.
    if (!this.isLive()) return
    const node = instantiate(this.cellPrefab)
    node.name = `title${id}`
    ;(type === HONOUR ? this.honours : this.burdens).addChild(node)
    const cell = node.getComponent(ThroneOfficialCellComponent)!
    cell.refresh(id, ...this.candidate)
    // A cell joins only once built. It has just read the current holder, so it misses nothing from
    // messages that came before.
    this.cells?.push(cell)
  }
}
