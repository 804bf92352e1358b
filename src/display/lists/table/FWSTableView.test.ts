/*
 * Drives a table through a panel that serves as its delegate, and checks which cells can be seen
 * and where they lie. `panelWith` builds the node tree with a view 400 by 600 and puts the panel
 * in the running scene; the test then creates the table, loads it and scrolls by dragging. Filling
 * a cell names its node after the index, which is how `shown` and `placeOf` find it again.
 */
import { beforeEach, expect, test } from 'vitest'
import { director, drag, FakeHost, installHost, Node, Scene, ScrollView, type Size, stage } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { purgeServices } from '@/framework/service'
import { FRAME_TASKS } from '../../frames'
import { FWSTableView, type FWSTableViewDelegate } from '.'

/** A list 400 wide and 600 high of rows that show their index as their name. */
class Panel extends ComponentBase implements FWSTableViewDelegate {
  scrollview!: ScrollView
  content = new Node('content')
  itemPrefabNode = new Node('template')
  count = 100
  cell: (index: number) => Size = () => ({ width: 400, height: 120 })
  columns = 1
  filled = 0

  numberOfCellsInTableView() {
    return this.count
  }
  tableCellSizeForIndex(index: number) {
    return this.cell(index)
  }
  tableCellAtIndex(node: Node, index: number) {
    this.filled++
    node.name = String(index)
  }
  preCreateCellNums() {
    return 6
  }
  ColumnNum() {
    return this.columns
  }
  /** The indices shown, from the first on. */
  get shown() {
    // Cells of no opacity count as unseen. Nodes are used again for other rows, so their order
    // among the children says nothing about the index, hence the sorting.
    return this.content.children
      .filter(cell => cell.opacity > 0)
      .map(cell => Number(cell.name))
      .sort((a, b) => a - b)
  }
  placeOf(index: number) {
    const { x, y } = this.content.find(String(index))!
    return [x, y]
  }
}

let host: FakeHost

function panelWith(settings: Partial<Panel> = {}, horizontal = false): Panel {
  const node = new Node('panel')
  const list = new Node('list')
  const view = new Node('view')
  list.setSize(420, 600)
  view.setSize(400, 600)
  const panel = Object.assign(new Panel(), settings)
  // The origin of the content is where the list begins: the middle of its top edge, or of its left
  // edge in a horizontal list. Cells of a vertical list therefore have negative y.
  panel.content.setAnchor(horizontal ? 0 : 0.5, horizontal ? 0.5 : 1)
  node.addChild(list)
  list.addChild(view)
  view.addChild(panel.content)
  panel.content.addChild(panel.itemPrefabNode)
  panel.itemPrefabNode.setSize(400, 120)
  panel.scrollview = Object.assign(new ScrollView(), {
    content: panel.content,
    horizontal,
    vertical: !horizontal,
    inertia: false,
  })
  list.addComponent(panel.scrollview)
  node.addComponent(panel)
  stage.scene!.addChild(node)
  return panel
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  purgeServices()
  stage.run(new Scene())
})

test('only cells in sight have nodes, which are used again', () => {
  const panel = panelWith()
  const table = new FWSTableView(panel)
  expect(panel.shown).toEqual([])
  table.reloadData()
  expect([panel.shown, panel.content.height, panel.content.x]).toEqual([[0, 1, 2, 3, 4], 12000, 0])
  expect([0, 4].map(index => panel.placeOf(index))).toEqual([
    [0, -60],
    [0, -540],
  ])
  const nodes = new Set(panel.content.children)
  // The view now spans 130 to 730, which is rows 1 to 6. Rows 5 and 6 are filled on top of the
  // first five; one takes the node of row 0, so a single node is new.
  drag(panel.content.parent!, { x: 0, y: 130 })
  expect([panel.shown, panel.filled]).toEqual([[1, 2, 3, 4, 5, 6], 7])
  expect(panel.content.children.filter(node => !nodes.has(node))).toHaveLength(1)
  panel.scrollview.scrollToBottom()
  // From the bottom at 12000 - 600 = 11400 back to 10700: row 89 begins at 10680 and row 94 ends
  // at 11400.
  drag(panel.content.parent!, { x: 0, y: -700 })
  expect(panel.shown).toEqual([89, 90, 91, 92, 93, 94])
})

test('a grid shows whole rows', () => {
  const panel = panelWith({ count: 10, columns: 3, cell: () => ({ width: 180, height: 216 }) })
  const table = new FWSTableView(panel)
  table.reloadData()
  expect([panel.content.size, panel.shown]).toEqual([
    { width: 540, height: 864 },
    [0, 1, 2, 3, 4, 5, 6, 7, 8],
  ])
  // Row 3 of the grid begins at 648, but the content of 864 can scroll no further than 264. So
  // cells 3 to 8 stay in sight above cell 9, whose middle is at 648 + 108 = 756.
  table.reloadDataByIndex(9)
  expect([panel.shown, panel.placeOf(9)]).toEqual([
    [3, 4, 5, 6, 7, 8, 9],
    [-180, -756],
  ])
})

test('a table can go from left to right', () => {
  const panel = panelWith({ cell: index => ({ width: 100 + index, height: 600 }) }, true)
  new FWSTableView(panel).reloadData()
  // Cell 0 is 100 wide and just out of sight. Cell 1 spans 100 to 201, so its middle is at 150.5.
  drag(panel.content.parent!, { x: -101, y: 0 })
  expect([panel.shown, panel.placeOf(1)]).toEqual([
    [1, 2, 3, 4],
    [150.5, 0],
  ])
})

test('a reload keeps the place unless told otherwise, and a row can be brought to the top', () => {
  const panel = panelWith({ cell: index => ({ width: 400, height: index % 2 ? 50 : 130 }) })
  const table = new FWSTableView(panel)
  table.reloadDataByIndex(41)
  // Above row 41 lie 20 pairs of 130 and 50, and row 40 with 130.
  expect([panel.scrollview.offset.y, panel.shown[0]]).toEqual([20 * 180 + 130, 41])
  table.reloadData()
  expect(panel.shown[0]).toBe(41)
  // Three rows are 310 high and fit the view, so the old place can't be kept and the offset falls
  // to 0.
  panel.count = 3
  table.reloadData()
  expect([panel.shown, panel.scrollview.offset.y]).toEqual([[0, 1, 2], 0])
  panel.count = 100
  table.reloadDataByIndex(41)
  table.reloadData(true)
  expect(panel.shown[0]).toBe(0)
})

test('cells come over the next frames, and only as long as they are wanted', () => {
  const panel = panelWith({ cell: () => ({ width: 400, height: 200 }) })
  // Bound before the method is replaced, so that the wrapper calls the original and not itself.
  const fill = panel.tableCellAtIndex.bind(panel)
  panel.tableCellAtIndex = (node, index) => {
    fill(node, index)
    // Each cell costs 10 ms of the 15 in a frame, so two are filled before the budget ends it.
    host.advance(0.01)
  }
  const table = FWSTableView.createTableView(null, panel)
  expect(FWSTableView.createTableView(table, panel)).toBe(table)
  const nextFrame = () => {
    FRAME_TASKS.working()
    return panel.shown
  }
  table.reloadData()
  expect([panel.shown, nextFrame(), nextFrame()]).toEqual([[], [0, 1], [0, 1, 2]])
  table.reloadData()
  expect(nextFrame()).toEqual([0, 1])
  drag(panel.content.parent!, { x: 0, y: 250 })
  // The view spans 250 to 850. Row 1 is there already, rows 2 to 4 come over two frames, and row 0
  // has gone.
  expect([panel.shown, nextFrame(), nextFrame()]).toEqual([[1], [1, 2, 3], [1, 2, 3, 4]])
  table.reloadData()
  panel.count = 0
  // The cells queued by the reload just before must not come any more, as the list is now empty.
  table.reloadData()
  expect(nextFrame()).toEqual([])
})

test('a closed panel leaves an empty list until it loads again', () => {
  const panel = panelWith()
  // With `false` the cells are filled during the reload itself: no frame is worked off before they
  // are checked.
  const table = FWSTableView.createTableView(null, panel, false)
  table.reloadDataByIndex(50)
  table.onDisableTableView()
  expect([panel.shown, panel.scrollview.offset.y]).toEqual([[], 0])
  table.reloadData()
  expect(panel.shown).toEqual([0, 1, 2, 3, 4])
  const cells = [...panel.content.children]
  table.onDestroyTableView()
  director.frame(0)
  expect(cells.map(cell => cell.isValid)).toEqual([false, false, false, false, false])
})

test('a cell that fails stays unseen and takes nothing from the others', () => {
  const panel = panelWith()
  const fill = panel.tableCellAtIndex.bind(panel)
  panel.tableCellAtIndex = (node, index) => {
    // Thrown before the node gets its name. The reload must neither pass the exception on nor stop
    // at this row.
    if (index === 2) throw new Error('no such row')
    fill(node, index)
  }
  new FWSTableView(panel).reloadData()
  expect(panel.shown).toEqual([0, 1, 3, 4])
})

test('a list that scrolls both ways stays without a table', () => {
  const panel = panelWith()
  // `vertical` is already set, so the list now scrolls both ways. The calls below must do nothing
  // and not throw.
  panel.scrollview.horizontal = true
  const table = new FWSTableView(panel)
  table.reloadData()
  table.onDisableTableView()
  expect(panel.filled).toBe(0)
})
