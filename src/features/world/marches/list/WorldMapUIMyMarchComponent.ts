/*
 * Shows how many marches the player has out against his limit, with a list below that can be
 * folded. Enabling, folding, a change of the march-size buff and the message
 * `WorldMapUIMyMarchUpdate` all end in `refresh`, which reads everything anew from `MARCHES`, so
 * no copy of the marches is kept here. Whether the list is folded is stored only in
 * `detailInfoNode.active`, which has to be set before `refresh` reads it.
 */
import { EventId, GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { FWSComponent } from '@/display/component'
import {
  instantiate,
  type Label,
  type Node,
  type Prefab,
  rotateTo,
  runAction,
  stopAllActions,
} from '@/engine'
import { EVENT } from '@/framework/events'
import { MARCHES } from '../Marches'
import { needShowAddAMarchQueueTip, offerMarchSlot } from '../marchSlots'
import { WorldMapUIMyMarchCellComponent } from './WorldMapUIMyMarchCellComponent'

/** The arrow's angle over a folded list: it then points to the right. */
const FOLDED = 90

/** How many marches the player has out; unfolded, one cell for each. */
export class WorldMapUIMyMarchComponent extends FWSComponent {
  myMarchLabel!: Label
  arrow!: Node
  detailInfoNode!: Node
  cellsNode!: Node
  /** The row that offers one more slot. */
  openNode!: Node
  cellNode!: Prefab

  override cpnEnable(): void {
    super.cpnEnable()
    EVENT.on(EventId.Buff_Update, this.BuffUpdate, this)
    // Unfolds the list at each enabling, even if the player had folded it before, and does the
    // first `refresh`.
    this.showMyMarchDetailInfo(true)
  }

  override cpnDisable(): void {
    EVENT.off(EventId.Buff_Update, this.BuffUpdate, this)
    super.cpnDisable()
  }

  onFMessage_WorldMapUIMyMarchUpdate(): boolean {
    this.refresh()
    return true
  }

  BuffUpdate(buffId?: number | string): void {
    // `myMarchNumMAX` is worked out from the buffs when it is read, and `MARCHES` sends nothing
    // when a buff changes. Without this the label would keep the old limit.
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
    // Clicks can follow each other faster than the turn of 0.2 seconds, and two rotations must not
    // pull at the arrow at once.
    stopAllActions(this.arrow)
    runAction(this.arrow, rotateTo(0.2, isShow ? 0 : FOLDED))
    this.refresh()
  }

  /** Cells stay with their marches: each view box repeats the records, also under the player's finger. */
  private refresh() {
    // The number counts ids, while `ownMarches` holds only marches with a record. After the map is
    // left, the label can still read 2/3 with no cell to show.
    const { myMarchNum, myMarchNumMAX, ownMarches } = MARCHES
    const offersSlot = needShowAddAMarchQueueTip()
    this.myMarchLabel.text = `${myMarchNum}/${myMarchNumMAX}`
    this.arrow.active = myMarchNum > 0 || offersSlot
    this.openNode.active = offersSlot

    // `map` makes an array of its own, so removing nodes in the loop below doesn't disturb the
    // walk.
    const cells = this.cellsNode.children.map(node => node.getComponent(WorldMapUIMyMarchCellComponent)!)
    const shown = this.detailInfoNode.active ? ownMarches : []
    for (const { node, marchId } of cells) {
      if (shown.some(march => march.marchId === marchId)) continue
      node.removeFromParent()
      node.destroy()
    }
    for (const [i, { marchId }] of shown.entries()) {
      const cell = cells.find(one => one.marchId === marchId) ?? this.newCell()
      // Kept cells stay where they are among the children and new ones are appended, so the order
      // comes from `zIndex`. If 5, 7 and 9 are out and 5 comes home, 7 and 9 move up to 0 and 1.
      cell.node.zIndex = i
      cell.setMarch(marchId)
    }
    this.cellsNode.active = shown.length > 0
  }

  private newCell() {
    const node = instantiate(this.cellNode)
    this.cellsNode.addChild(node)
    return node.getComponent(WorldMapUIMyMarchCellComponent)!
  }
}
