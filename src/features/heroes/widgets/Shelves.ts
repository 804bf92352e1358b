/*
 * Cuts two sections into rows of at most four ids and lets a table view draw them. Showing the
 * sections builds the rows and reloads the table, which then asks back for the count, the size and
 * the content by index. All three answers come from the same array, so it must be filled before a
 * reload.
 */
import { LOCAL } from '@/core/local'
import { FWSTableView, type FWSTableViewDelegate } from '@/display/lists'
import { Component, type Label, type Node, type ScrollView, type Size } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'

export interface Section {
  /** A text id. */
  title: string
  ids: readonly number[]
  /** Gets a cleared cell. */
  draw(cell: PropItem, id: number): void
}

interface Row {
  section: Section
  ids: readonly number[]
  isTitled: boolean
}

const COLUMNS = 4
const [TITLE_HEIGHT, CELLS_HEIGHT] = [50, 150]
/** Where the title stands above cells; alone it is centred. */
const TITLE_Y = 70

/**
 * A titled row with cells is 50 + 150 = 200 high, an untitled one 150, and a title alone 50.
 */
const heightOf = ({ ids, isTitled }: Row) =>
  (isTitled ? TITLE_HEIGHT : 0) + (ids.length > 0 ? CELLS_HEIGHT : 0)

/**
 * Nine ids give rows of 4, 4 and 1, with the title on the first. An empty section gives a lone
 * title when `least` is 1, and no row at all when it is 0.
 */
function rowsOf(section: Section, least: number): Row[] {
  const length = Math.max(least, Math.ceil(section.ids.length / COLUMNS))
  return Array.from({ length }, (_, i) => ({
    section,
    ids: section.ids.slice(COLUMNS * i, COLUMNS * (i + 1)),
    isTitled: i === 0,
  }))
}

/** Up to four named things, in the first row of a section below its title. */
export class ShelfRow extends Component {
  titleNode!: Node
  title!: Label
  holder!: Node
  cells!: PropItem[]

  init(row: Row): void {
    const { section, ids, isTitled } = row
    this.node.height = heightOf(row)
    this.titleNode.active = isTitled
    this.titleNode.y = ids.length > 0 ? TITLE_Y : 0
    this.title.text = LOCAL.getText(section.title)
    // Below a title the cells move down by 25, to the middle of the 150 that the title leaves
    // them.
    this.holder.y = isTitled ? -TITLE_HEIGHT / 2 : 0
    for (const [i, cell] of this.cells.entries()) {
      const id = ids[i]
      // A row with fewer than four ids hides its spare cells and leaves their old content
      // untouched.
      cell.node.active = id !== undefined
      if (id === undefined) continue
      cell.node.name = String(id)
      cell.clear()
      section.draw(cell, id)
    }
  }
}

/** A long list of things in two titled sections. The upper title shows even when that section is empty. */
export class Shelves extends ComponentBase implements FWSTableViewDelegate {
  scrollview!: ScrollView
  content!: Node
  itemPrefabNode!: Node
  private rows: Row[] = []
  private table: FWSTableView | null = null

  /** Keeps the scroll position. */
  show(upper: Section, lower: Section): void {
    this.rows = [...rowsOf(upper, 1), ...rowsOf(lower, 0)]
    this.table = FWSTableView.createTableView(this.table, this, false)
    this.table.reloadData()
  }

  override cpnLoad(): void {
    // A resize before the first show finds no table and does nothing.
    this.content.parent!.on('size-changed', () => this.table?.reloadData(), this)
  }

  override cpnDisable(): void {
    // From here the count is 0, so the list stays empty until the sections are shown again.
    this.rows = []
    this.table?.onDisableTableView()
  }

  override cpnDestroy(): void {
    this.table?.onDestroyTableView()
  }

  numberOfCellsInTableView(): number {
    return this.rows.length
  }

  tableCellSizeForIndex(index: number): Size {
    return { width: this.itemPrefabNode.width, height: heightOf(this.rows[index]!) }
  }

  tableCellAtIndex(cell: Node, index: number): void {
    cell.getComponent(ShelfRow)!.init(this.rows[index]!)
  }

  preCreateCellNums(): number {
    return 3
  }
}
