/*
 * Draws the two science trees of an alliance, development and war, from plain data. A Shape lists
 * cells and lines on a grid of columns and rows, refsOf makes a ref for each of them, and Tree
 * turns the grid into positions and draws it. The same refs go to AllianceSciencePopup, which can
 * then reach each cell and line by index. The order of the arrays is thus part of the agreement
 * with that component.
 */
import { Box, Dialog, List, Picture, Quiet, Segment, Segments } from '#/assets/kit'
import { SCIENCE_CELL, ScienceCell } from '#/assets/kit/alliance/science'
import { Node, on, prefab, type Ref, ref } from '@/engine'
import { AllianceScienceItem } from '@/features/allianceScience/AllianceScienceItem'
import { AllianceSciencePopup } from '@/features/allianceScience/AllianceSciencePopup'

/** A column, -1 to 1, and a row from the top. */
type Spot = [column: number, row: number]
/** Runs straight from each spot to the next. */
type Path = Spot[]
interface Shape {
  /**
   * The index is the cell's number: it picks the ref and makes the node's name, "science0" and on.
   * Reordering cells hands them to the component under other numbers.
   */
  cells: Spot[]
  /** In the order in which the panel numbers them. */
  lines: Path[]
  /**
   * Distance between two rows in the same units as COLUMN_STEP. It differs by tree, since the one
   * with more rows has to fit into the same HEIGHT.
   */
  rowStep: number
}

const COLUMN_STEP = 180
const HEIGHT = 790

/**
 * A straight drop within one column, by one row unless told otherwise. Rows may be fractions:
 * down(0, 0, 0.5) stops halfway, where the development tree branches.
 */
const down = (column: number, from: number, to = from + 1): Path => [
  [column, from],
  [column, to],
]

/**
 * The top cell feeds three below it: a stem goes down to row 0.5, then lines lead left, straight
 * down and right. The right branch is one path with a corner, while the left one is split into two
 * lines that can light up separately. The empty path keeps index 5 taken, so the last three lines
 * stay 6 to 8.
 */
const DEVELOPMENT: Shape = {
  cells: [
    [0, 0],
    [-1, 1],
    [0, 1],
    [1, 1],
    [-1, 2],
    [0, 2],
    [1, 2],
  ],
  lines: [
    down(0, 0, 0.5),
    [
      [0, 0.5],
      [-1, 0.5],
    ],
    down(-1, 0.5, 1),
    down(0, 0.5, 1),
    [
      [0, 0.5],
      [1, 0.5],
      [1, 1],
    ],
    // No science has line 5.
    [],
    ...[-1, 0, 1].map(column => down(column, 1)),
  ],
  rowStep: 270,
}
const WAR: Shape = {
  cells: [...[-1, 0, 1].flatMap(column => [0, 1, 2].map((row): Spot => [column, row])), [0, 3]],
  lines: [...[0, 1].flatMap(row => [-1, 0, 1].map(column => down(column, row))), down(0, 2)],
  rowStep: 200,
}

/**
 * Maps over the shape itself, so the refs have the same length and order as its cells and lines,
 * the empty path included.
 */
const refsOf = ({ cells, lines }: Shape) => ({
  tree: ref(Node),
  cells: cells.map(() => ref(AllianceScienceItem)),
  lines: lines.map(() => ref(Node)),
})

export default prefab(() => {
  // Made once here and shared by the popup component and the two Trees. Calling refsOf again
  // inside Tree would leave the component with refs that nothing fills.
  const [development, war] = [refsOf(DEVELOPMENT), refsOf(WAR)]
  return (
    <Dialog name="AllianceSciencePanel" title="102635" icon="flask" width={604} height={1000} y={-16}>
      <AllianceSciencePopup
        developNode={development.tree}
        devItemList={development.cells}
        devSprList={development.lines}
        warNode={war.tree}
        warItemList={war.cells}
        warSprList={war.lines}
      />
      <Segments top={18} width={524}>
        <Segment
          name="developTab"
          text="102636"
          on={true}
          onSelect={on(AllianceSciencePopup, 'onToggerDevelop')}
        />
        <Segment name="warTab" text="102637" onSelect={on(AllianceSciencePopup, 'onToggetWar')} />
      </Segments>
      <List top={76} width={556} height={HEIGHT + 8}>
        <Tree name="development" shape={DEVELOPMENT} refs={development} />
        <Tree name="war" shape={WAR} refs={war} />
      </List>
      <Quiet text="alliance_science_hint" size={19} width={530} bottom={14} />
    </Dialog>
  )
})

function Tree({ name, shape, refs }: { name: string; shape: Shape; refs: ReturnType<typeof refsOf> }): Node {
  // The index of the lowest row, not the number of rows: 2 for development and 3 for war.
  const rows = Math.max(...shape.cells.map(([, row]) => row))
  // Centres the tree on its box, with y growing upwards. In the war tree row 0 lies at (1.5 - 0) ×
  // 200 = 300 and row 3 at -300; in the development tree row 0.5 lies at (1 - 0.5) × 270 = 135.
  const place = ([column, row]: Spot) => ({ x: column * COLUMN_STEP, y: (rows / 2 - row) * shape.rowStep })
  // Draws a path as one picture for each stretch inside a single Box, so a ref to the Box switches
  // the whole path, corners included. An empty path still gives a Box, and its ref is filled
  // although nothing is drawn.
  const pipe = (path: Path, of: `kit/${string}`, overhang: number, lit?: Ref<Node>) => (
    <Box name="line" ref={lit}>
      {path.slice(1).map((spot, i) => {
        // Since slice(1) drops the first spot, path[i] is the one before spot, and it exists for
        // every i that occurs here.
        const [from, to] = [place(path[i]!), place(spot)]
        const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }
        const length = Math.hypot(to.x - from.x, to.y - from.y)
        // The picture lies flat and is turned by 90 degrees for a vertical stretch; the overhang
        // is shared by both ends, so that stretches meet at corners. From (0, 270) to (0, 135) the
        // length is 135 and the paper width 151. Paths may only run level or upright, as a slanted
        // one would be drawn level.
        return <Picture of={of} {...middle} width={length + overhang} angle={from.x === to.x ? 90 : 0} />
      })}
    </Box>
  )
  // The order sets what covers what: first the paper lines, then the yellow ones over them, then
  // the cells over the line ends. Only the yellow lines get refs, so hiding one leaves the paper
  // line in view. The yellow overhang is smaller, 10 against 16, which leaves a rim of paper at
  // the ends.
  return (
    <Box name={name} ref={refs.tree} width={2 * COLUMN_STEP + SCIENCE_CELL.width} height={HEIGHT}>
      {shape.lines.map(path => pipe(path, 'kit/bar_paper_s', 16))}
      {shape.lines.map((path, i) => pipe(path, 'kit/fill_yellow_s', 10, refs.lines[i]))}
      {shape.cells.map((spot, i) => (
        <ScienceCell name={`science${i}`} ref={refs.cells[i]} opens={true} {...place(spot)} />
      ))}
    </Box>
  )
}
