/*
 * Looks up the table row of a draw, splits it into names with their chances and lists these in a
 * table view, which asks back for the number, size and contents of its cells. The outcomes must be
 * set before the view reloads, because those answers are read from them.
 */
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DialogContentComponent } from '@/display/component'
import { FWSTableView, type FWSTableViewDelegate } from '@/display/lists'
import { Label, type Node, type ScrollView, type Size } from '@/engine'
import { UI } from '../manager'

interface Outcome {
  name: string
  /** "12.34%" */
  probability: string
}

const WIDTH = 520
const FONT_SIZE = 20
const LINE_HEIGHT = 28
const NAME_WIDTH = 320
const PADDING = 12

/** The chances of a draw: `GameTools.showProbability(type, para)`. */
export class ProbabilityPanel extends DialogContentComponent implements FWSTableViewDelegate {
  scrollview!: ScrollView
  content!: Node
  /** With the stripe "bg", and the labels "text" and "percent". */
  itemPrefabNode!: Node
  private outcomes: Outcome[] = []
  private table: FWSTableView | null = null

  override onShow([draw]: [draw: { type: number; params: number | string }]): void {
    this.itemPrefabNode.active = false
    // Made once and used again, as this content can outlive the closing of its frame.
    this.table ??= new FWSTableView(this)
    this.outcomes = outcomesOf(draw.type, draw.params)
    this.table.reloadData(true)
  }

  override cpnDisable(): void {
    this.table?.onDisableTableView()
  }

  override cpnDestroy(): void {
    this.table?.onDestroyTableView()
  }

  numberOfCellsInTableView(): number {
    return this.outcomes.length
  }

  tableCellSizeForIndex(index: number): Size {
    const { name } = this.outcomes[index]!
    const [height] = GameTools.getStringResizeByLength(name, FONT_SIZE, LINE_HEIGHT, NAME_WIDTH)
    return { width: WIDTH, height: PADDING + height }
  }

  tableCellAtIndex(cell: Node, index: number): void {
    const { name, probability } = this.outcomes[index]!
    const stripe = cell.find('bg')!
    stripe.active = index % 2 === 0
    // Rows differ in height, so the stripe is fitted whenever a cell is filled.
    stripe.size = this.tableCellSizeForIndex(index)
    cell.find('text')!.getComponent(Label)!.text = name
    cell.find('percent')!.getComponent(Label)!.text = probability
  }

  preCreateCellNums(): number {
    return 4
  }

  onOKclick(): void {
    UI.CloseUI('ProbabilityPanel')
  }
}

/** If several rows describe the same draw, the last one wins. */
function outcomesOf(type: number, para: number | string): Outcome[] {
  // The comparison is strict: "7" doesn't find a row with 7. Without a row the list is empty.
  const row = Object.values(TABLE.getTableGroup('probability') ?? {}).findLast(
    one => one.type === type && one.para === para,
  )
  return row ? read(row) : []
}

function read({ name, probability }: RowOf<'probability'>): Outcome[] {
  if (!name || !probability) return []
  const chances = String(probability).split('|')
  return String(name)
    .split('|')
    .map((id, i) => {
      // The table counts in hundredths of a percent: 1234 becomes "12.34%". A chance that is
      // missing, zero or not a number leaves its line without a figure.
      const chance = Number(chances[i] || 0) / 100
      return { name: LOCAL.getText(id), probability: chance > 0 ? `${chance.toFixed(2)}%` : '' }
    })
}
