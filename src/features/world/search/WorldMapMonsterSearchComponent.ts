/*
 * Runs the search panel: tabs, a list of entries, a level, and the request that finds a target.
 * The choices live in SEARCH, not here, so they outlast the panel; buttons and slider change
 * SEARCH first and then redraw from it. Opening takes over a wish, builds the tab's cells and
 * scrolls to the chosen one. A found point is handed to WMC, which shows the tile.
 */
import { SearchKind } from '@/core/const/SearchKind'
import { LOCAL } from '@/core/local'
import {
  instantiate,
  type Label,
  type Node,
  type Prefab,
  type ScrollView,
  type Slider,
  type Toggle,
} from '@/engine'
import { findService } from '@/framework/service'
import { NO_ANSWER, RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { WMC } from '../WorldMapController'
import type { SearchWish } from '../WorldMapTodoController'
import { SEARCH } from './SearchMemory'
import { WorldMapMonsterSearchCellComponent as Cell } from './WorldMapMonsterSearchCellComponent'

/** From one cell to the next. */
export const CELL_PITCH = 168
/** Seconds until the list has its width. */
const SCROLL_DELAY = 0.1

/** Finds a monster or a mine of a kind and a level near the player's city. */
export class WorldMapMonsterSearchComponent extends BaseUI {
  scrollView!: ScrollView
  typeToggleContainer!: Node
  cell!: Prefab
  MonsterToggle!: Toggle
  ResToggle!: Toggle
  levelSlider!: Slider
  levelLabel!: Label

  private readonly asker = new Asker(this)

  override onShow(para: [wish?: SearchWish]): void {
    super.onShow(para)
    const [wish] = para
    const quest = findService('taskGuide')?.searchWish
    // A wish passed by the opener outranks the quest's; with neither, the last choices stand. This
    // must precede initPanel, which brings the wished level and entry into range.
    if (wish) SEARCH.followWish(wish)
    else if (quest) SEARCH.followQuest(quest)
    this.initPanel(SEARCH.kind)
    this.cpnScheduleOnce(this, this.updateScrollViewOffset, SCROLL_DELAY)
  }

  onMonsterTabClick(): void {
    this.initPanel(SearchKind.Monster)
  }

  onResTabClick(): void {
    this.initPanel(SearchKind.Resource)
  }

  private initPanel(kind: SearchKind) {
    SEARCH.open(kind)
    const tab = kind === SearchKind.Resource ? this.ResToggle : this.MonsterToggle
    tab.isChecked = true
    this.levelChange()
    this.typeToggleContainer.destroyChildren()
    // This closes over cells, which is declared below, so it must not run before the list is
    // complete. The cells merely store the callback while they are being built.
    const choose = (id: number) => {
      SEARCH.selectedId = id
      for (const cell of cells) cell.showChosen(id)
    }
    const cells = SEARCH.entries.map(entry => {
      const node = instantiate(this.cell)
      this.typeToggleContainer.addChild(node)
      const cell = node.getComponent(Cell)!
      cell.init(entry, () => choose(entry.id))
      return cell
    })
    choose(SEARCH.selectedId)
  }

  /** Puts the chosen cell second from the left. */
  private updateScrollViewOffset() {
    // Without a match the index is -1 and nothing scrolls, as for the first two cells. Index 4
    // scrolls to 168 * 3 = 504, which puts cell 3 at the left edge, unless the list ends earlier.
    const index = SEARCH.entries.findIndex(({ id }) => id === SEARCH.selectedId)
    const { scrollView } = this
    if (index > 1) scrollView.scrollTo({ x: Math.min(CELL_PITCH * (index - 1), scrollView.maxOffset.x) })
  }

  addBtnClick(): void {
    SEARCH.setLevel(SEARCH.selectLevel + 1)
    this.levelChange()
  }

  subBtnClick(): void {
    SEARCH.setLevel(SEARCH.selectLevel - 1)
    this.levelChange()
  }

  /** The handle stays under the finger. */
  sliderEvent(): void {
    // The progress isn't written back: with levels 1 to 21, 0.27 gives level 6, whose own place is
    // 0.25, and the handle would jump.
    SEARCH.slideTo(this.levelSlider.progress)
    this.showLevel()
  }

  private levelChange() {
    const { min, max } = SEARCH.range
    // Level 6 of 1 to 21 gives 5 / 20 = 0.25. A range of a single level would divide by zero, so
    // the handle then rests at the end.
    this.levelSlider.progress = max > min ? (SEARCH.selectLevel - min) / (max - min) : 1
    this.showLevel()
  }

  private showLevel() {
    this.levelLabel.text = LOCAL.getText('102214') + SEARCH.selectLevel
  }

  onBtnClickMonsterSearch(): void {
    const { selectLevel: level, selectedId: groupType, kind: pointType } = SEARCH
    this.asker
      .send(RequestId.WORLD_SEARCH_MONSTER, { minLevel: level, maxLevel: level, groupType, pointType })
      .draw(({ status }) => status !== NO_ANSWER && this.close())
      .always(({ data, status }) => {
        // The comparison with null lets coordinate 0 through, which a plain truth test would take
        // for no result.
        if (data?.point?.x != null && data.point.y != null) WMC.showTile(data.point)
        else if (status !== NO_ANSWER) tip('100474')
      })
  }
}
