/*
 * Builds a long and a short table from the same panel class and flings each a frame at a time, so
 * that the sides differ in their number of rows. The panel is its table's delegate and supplies
 * the count, the size and the text of the cells.
 */
import { FRAME_TASKS } from '@/display/frames'
import { FWSTableView, type FWSTableViewDelegate } from '@/display/lists'
import { director, Label, Node, ScrollView, Sprite, SpriteFrame, Texture } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Sides } from './Bench'
import { inTurns } from './inTurns'

const ROW = { width: 600, height: 100 }
/** Design pixels a frame. */
const SPEED = 40

class Panel extends ComponentBase implements FWSTableViewDelegate {
  readonly scrollview = new ScrollView()
  readonly content = new Node()
  readonly itemPrefabNode = new Node()
  private table!: FWSTableView
  private way = SPEED

  constructor(private readonly count: number) {
    super()
    const icon = new Node()
    icon.addComponent(Sprite).spriteFrame = paper
    const title = new Node()
    title.addComponent(Label)
    for (const part of [icon, title]) this.itemPrefabNode.addChild(part)
    this.content.setAnchor(0.5, 1)
  }

  override cpnLoad() {
    this.table = new FWSTableView(this, true)
    this.table.reloadData()
  }

  override cpnUpdate() {
    FRAME_TASKS.working()
  }

  numberOfCellsInTableView = () => this.count
  tableCellSizeForIndex = () => ROW

  tableCellAtIndex(cell: Node, index: number) {
    // Both lists show the same 50 names, so the long one has no more different texts to draw: row
    // 9,999 reads "Captain 49".
    cell.getComponentInChildren(Label)!.text = `Captain ${index % 50}`
  }

  /** One frame, there and back again. */
  fling() {
    const { offset, maxOffset } = this.scrollview
    const next = offset.y + this.way
    // Turns round before a step would leave the range. With a maxOffset of 1000 and an offset of
    // 980, 1020 is too far, so this frame already goes back to 940.
    if (next < 0 || next > maxOffset.y) this.way = -this.way
    this.scrollview.scrollTo({ y: offset.y + this.way }, 1 / 60)
    director.frame(1 / 60)
  }
}

const paper = new SpriteFrame('paper', new Texture('', 64, 64, 1, new OffscreenCanvas(64, 64)))

export async function flungLists(): Promise<Sides> {
  const [ours, bare] = [10_000, 50].map(count => {
    const panel = new Panel(count)
    const [node, view] = [new Node(), new Node()]
    for (const box of [node, view]) box.setSize(640, 1000)
    node.setPosition(320, 568)
    node.addChild(view)
    view.addChild(panel.content)
    // The content and the scroll view are in place before the panel is added, since cpnLoad hands
    // the panel to its table.
    panel.scrollview.content = panel.content
    node.addComponent(panel.scrollview)
    node.addComponent(panel)
    return panel
  }) as [Panel, Panel]
  return {
    ours: () => ours.fling(),
    bare: () => bare.fling(),
    rest: await inTurns(ours.node, bare.node),
  }
}
