/*
 * Spreads the treasures over freshly built pages, lets the first page appear cell by cell, and
 * hands the box id to the buttons that offer more. Each way of turning a page ends in
 * `PageUpdate`, which reads the page view again and keeps no state of its own.
 */
import type { GameDefine } from '@/core/const'
import { Component, instantiate, type Label, type Node, type PageView, type Prefab } from '@/engine'
import type { BoxButtons } from './BoxButtons'
import { TreasureItem } from './TreasureItem'

export const PAGE_CELLS = 6
/** Seconds from one cell of the first page to the next. */
const STAGGER = 0.2

/** All that the boxes held, on pages, and the way to more. */
export class TreasureResult extends Component {
  pageView!: PageView
  pagePrefab!: Prefab
  pageGroup!: Node
  pageLabel!: Label
  previousBtn!: Node
  nextBtn!: Node
  buttons!: BoxButtons

  ShowRewardResult(boxId: number, entries: readonly GameDefine.TreasureData[]): void {
    this.node.active = true
    this.pageView.destroyPages()
    // With 14 entries the pages start at 0, 6 and 12, and the last fills 2 cells and blanks the
    // others. The prefab needs exactly `PAGE_CELLS` cells: fewer would drop entries, more would
    // repeat them.
    for (let first = 0; first < entries.length; first += PAGE_CELLS) {
      const page = instantiate(this.pagePrefab)
      this.pageView.addPage(page)
      for (const [i, cell] of page.getComponentsInChildren(TreasureItem).entries()) {
        cell.UpdateItem(entries[first + i])
        if (first === 0 && entries[i]) cell.OpenAnime(i * STAGGER)
      }
    }
    this.PageUpdate()
    this.buttons.show(boxId)
  }

  onPageSubClick(): void {
    this.pageView.turnTo(this.pageView.pageIndex - 1)
    this.PageUpdate()
  }

  onPageAddClick(): void {
    this.pageView.turnTo(this.pageView.pageIndex + 1)
    this.PageUpdate()
  }

  PageUpdate(): void {
    const { pageIndex, pages } = this.pageView
    this.pageGroup.active = pages.length > 1
    this.pageLabel.text = `${pageIndex + 1}/${pages.length}`
    this.previousBtn.active = pageIndex > 0
    this.nextBtn.active = pageIndex < pages.length - 1
  }
}
