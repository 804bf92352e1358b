/*
 * Shows two long lists that fill their cells on demand. The ranking is a table view that asks its
 * delegate for a count, a size and the contents of a cell, and keys make it jump to a rank. The
 * shop hands an array of prices to a grid, which shows each one through a tile prefab. Both scroll
 * inside a mask, and frame tasks are run from the ranking's update.
 */
import { FRAME_TASKS } from '@/display/frames'
import { AbsListItem, FWSTableView, type FWSTableViewDelegate, GridListView } from '@/display/lists'
import { Label, Mask, Node, on, prefab, ref, ScrollView } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { coin, dip, paper, star } from '../look/pictures'
import { Key, Picture, Plate } from '../look/pieces'

/**
 * Used for the row template as well as for the size reported to the table, so the two can't drift
 * apart.
 */
const ROW = { width: 534, height: 98 }
/**
 * Shared by the tile prefab and the grid's itemSize. Four tiles with gaps of 8 take 512, which
 * fits the width of 534.
 */
const TILE = { width: 122, height: 122 }

class Player extends ComponentBase {
  rank!: Label
  title!: Label

  show(index: number) {
    this.rank.text = String(index + 1)
    // A made-up number that depends on the index alone, so a row shows the same captain whenever
    // it comes back. 7919 shares no factor with 10,000, so no number occurs twice: indexes 0, 1
    // and 2 give 1, 7920 and 5839.
    this.title.text = `Captain ${((index * 7919) % 10_000) + 1}`
  }
}

class Ranking extends ComponentBase implements FWSTableViewDelegate {
  scrollview!: ScrollView
  content!: Node
  itemPrefabNode!: Node
  private table: FWSTableView | null = null

  override cpnEnable() {
    // The field is null the first time; when the component is enabled again, the earlier table is
    // passed in.
    this.table = FWSTableView.createTableView(this.table, this)
    this.table.reloadData()
  }

  override cpnUpdate() {
    // The tasks advance only while this component is updated, so it has to stay active for work
    // queued there to go on.
    FRAME_TASKS.working()
  }

  numberOfCellsInTableView = () => 10_000
  tableCellSizeForIndex = () => ROW

  tableCellAtIndex(cell: Node, index: number) {
    // Relies on each cell having a Player, as the row template does. Both labels are written every
    // time, so nothing of an earlier index is left in a cell.
    cell.getComponent(Player)!.show(index)
  }

  jump(_event: unknown, rank: string) {
    // Ranks count from 1 and indexes from 0: '5000' goes to index 4999. Before the table exists, a
    // press does nothing.
    this.table?.reloadDataByIndex(Number(rank) - 1)
  }
}

class Good extends AbsListItem<number> {
  price!: Label

  override onDataChange() {
    this.price.text = String(this._data!.data)
  }

  /**
   * Clears the price, so that an old one doesn't show until onDataChange writes the next.
   */
  reset() {
    this.price.text = ''
  }
}

const good = prefab(() => {
  const price = ref(Label)
  return (
    <Plate frame={paper()} {...TILE}>
      <Good price={price} />
      <Picture frame={star()} y={14} scale={0.8} />
      <Node y={-38} color={PLAIN}>
        <Label ref={price} fontSize={22} />
      </Node>
    </Plate>
  )
})

class Shop extends ComponentBase {
  goods!: GridListView<number>

  override cpnStart() {
    // Sixty prices from 50 to 3000 in steps of 50, which make 15 rows in four columns.
    this.goods.setData(Array.from({ length: 60 }, (_, place) => (place + 1) * 50))
  }
}

export default prefab(() => {
  const list = ref(ScrollView)
  const rows = ref(Node)
  const row = ref(Node)
  const [rank, title] = [ref(Label), ref(Label)]
  const shelf = ref(ScrollView)
  const tiles = ref(Node)
  const goods = ref(GridListView<number>)
  return (
    <Board title="Long lists">
      <Row caption="Ten thousand rows, and nodes for those in sight" height={430}>
        <Ranking scrollview={list} content={rows} itemPrefabNode={row} />
        <Plate name="ranking" frame={dip()} width={550} height={430}>
          <ScrollView ref={list} content={rows} />
          <Node width={ROW.width} height={418}>
            <Mask />
            <Node ref={rows} width={ROW.width} anchorY={1}>
              <Node ref={row} {...ROW}>
                <Player rank={rank} title={title} />
                <Plate frame={paper()} width={522} height={90}>
                  <Picture frame={coin()} x={-205} scale={0.85} />
                  <Node x={-205} y={3} color={PLAIN}>
                    <Label ref={rank} fontSize={20} />
                  </Node>
                  <Node x={-20} color={PLAIN}>
                    <Label ref={title} fontSize={28} />
                  </Node>
                </Plate>
              </Node>
            </Node>
          </Node>
        </Plate>
      </Row>
      <Row caption="To a place in the middle" height={72}>
        <Key name="first" text="1st" x={-180} clickEvents={[on(Ranking, 'jump', '1')]} />
        <Key name="middle" text="5,000th" paint="blue" clickEvents={[on(Ranking, 'jump', '5000')]} />
        <Key name="last" text="10,000th" x={180} clickEvents={[on(Ranking, 'jump', '10000')]} />
      </Row>
      <Row caption="Tiles, one built in a frame" height={270}>
        <Shop goods={goods} />
        <Plate name="shop" frame={dip()} width={550} height={270}>
          <ScrollView ref={shelf} content={tiles} />
          <GridListView
            ref={goods}
            scrollView={shelf}
            itemPrefab={good}
            itemSize={TILE}
            column={4}
            spaceX={8}
            spaceY={8}
            top={4}
            bottom={4}
          />
          <Node width={ROW.width} height={258}>
            <Mask />
            <Node ref={tiles} width={ROW.width} anchorY={1} />
          </Node>
        </Plate>
      </Row>
    </Board>
  )
})
