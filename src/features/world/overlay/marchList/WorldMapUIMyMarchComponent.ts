import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { FWSComponent } from '@/display/component'
import {
  instantiate,
  type Label,
  type Node,
  type Prefab,
  point,
  rotateTo,
  runAction,
  screen,
  stopAllActions,
  toWorld,
} from '@/engine'
import { hearing } from '@/framework/events'
import { MARCHES } from '../../marches/Marches'
import { needShowAddAMarchQueueTip, offerMarchSlot } from '../../marches/marchSlots'
import { smallMapTop } from '../frame'
import { WorldMapUIMyMarchCellComponent } from './WorldMapUIMyMarchCellComponent'

/** The arrow's angle over a folded list. */
const FOLDED = 270
/** From the middle of the header to the list. */
const HEAD = 26
/** Between the list and the small map, which stands a little higher on phones without a home key. */
const GAP = 40

/** How many marches the player has out; unfolded, one cell for each. */
export class WorldMapUIMyMarchComponent extends FWSComponent {
  static override readonly hears = hearing<WorldMapUIMyMarchComponent>({ Buff_Update: 'BuffUpdate' })

  myMarchLabel!: Label
  arrow!: Node
  /** Scrolls where the marches would cover the small map and the keys at the foot. */
  detailInfoNode!: Node
  /** Everything in the list. */
  contentNode!: Node
  cellsNode!: Node
  /** The row that offers one more slot. */
  openNode!: Node
  cellNode!: Prefab

  override cpnEnable(): void {
    screen.on('resize', this.refresh, this)
    this.contentNode.on('size-changed', this.fit, this)
    this.showMyMarchDetailInfo(true)
  }

  override cpnDisable(): void {
    screen.off('resize', this.refresh, this)
    this.contentNode.off('size-changed', this.fit, this)
  }

  onFMessage_WorldMapUIMyMarchUpdate(): boolean {
    this.refresh()
    return true
  }

  BuffUpdate(buffId?: number | string): void {
    if (buffId && TABLE.getTableDataById('effect_buff', buffId)?.type === GameDefine.BuffType.MarchSize)
      this.refresh()
  }

  infoBtnClick(): void {
    this.showMyMarchDetailInfo(!this.detailInfoNode.active)
  }

  onClickAddAMarchQueueBtn(): void {
    offerMarchSlot()
  }

  private showMyMarchDetailInfo(isShow: boolean) {
    this.detailInfoNode.active = isShow
    stopAllActions(this.arrow)
    runAction(this.arrow, rotateTo(0.2, isShow ? 0 : FOLDED))
    this.refresh()
  }

  private fit() {
    const { detailInfoNode: list, contentNode } = this
    const room = toWorld(this.node, point(0, -HEAD)).y - smallMapTop() - GAP
    list.height = Math.min(contentNode.height, room)
    list.y = -HEAD - list.height / 2
  }

  /** Cells stay with their marches: each view box repeats the records, also under the player's finger. */
  private refresh() {
    const { myMarchNum, myMarchNumMAX, ownMarches } = MARCHES
    const offersSlot = needShowAddAMarchQueueTip()
    this.myMarchLabel.text = `${myMarchNum}/${myMarchNumMAX}`
    this.arrow.active = myMarchNum > 0 || offersSlot
    this.openNode.active = offersSlot

    const cells = this.cellsNode.children.map(node => node.getComponent(WorldMapUIMyMarchCellComponent)!)
    const shown = this.detailInfoNode.active ? ownMarches : []
    for (const { node, marchId } of cells) {
      if (shown.some(march => march.marchId === marchId)) continue
      node.removeFromParent()
      node.destroy()
    }
    for (const [i, { marchId }] of shown.entries()) {
      const cell = cells.find(one => one.marchId === marchId) ?? this.newCell()
      cell.node.zIndex = i
      cell.setMarch(marchId)
    }
    this.cellsNode.active = shown.length > 0
    this.fit()
  }

  private newCell() {
    const node = instantiate(this.cellNode)
    this.cellsNode.addChild(node)
    return node.getComponent(WorldMapUIMyMarchCellComponent)!
  }
}
