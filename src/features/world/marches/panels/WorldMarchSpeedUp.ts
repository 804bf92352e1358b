/*
 * Offers a row for each kind of speed-up item, above them the time and progress of one march.
 * `marchInfo` is the state they share: each `WorldMapUIMyMarchUpdate` may replace it, and the rows
 * read it through a function. That message either carries a record, which is taken if its id fits,
 * or nothing, and then the record is looked up in `MARCHES`.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { instantiate, type Label, type Node, type Prefab, type ProgressBar } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { BaseUI } from '@/ui/base'
import { MARCHES } from '../Marches'
import type { MarchRecord } from '../MarchRecord'
import { shareOfLeg } from '../progress'
import { WorldMarchController as rules } from '../WorldMarchController'
import { WorldMarchSpeedUpItem } from './WorldMarchSpeedUpItem'

/** What the panel reads of a march. The rally screens make up such a record for a member's march. */
export type Hurried = Pick<MarchRecord, 'marchId' | 'marchState' | 'beginTime' | 'endTime'>

/** Shortens a march with items. Closes when the march has stopped moving. */
export class WorldMarchSpeedUp extends BaseUI {
  process!: ProgressBar
  timeText!: Label
  content!: Node
  itemPrefabNode!: Prefab
  private marchInfo: Hurried | undefined

  override onShow(para: [march: Hurried]): void {
    super.onShow(para)
    this.marchInfo = para[0]
    // Without this, showing the panel again would add a second set of rows.
    this.content.destroyChildren()
    for (const itemId of TABLE.getTableIdByKeyValue('item', 'type', GameDefine.ItemType.MarchSpeedUp) ?? []) {
      const row = instantiate(this.itemPrefabNode)
      this.content.addChild(row)
      // A row that held the record itself would go on using the old one after `marchInfo` is
      // replaced.
      row.getComponent(WorldMarchSpeedUpItem)!.init(Number(itemId), () => this.marchInfo)
    }
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const march = this.marchInfo
    if (!march) return
    this.timeText.text = GameTools.getSimpleTimeShow(march.endTime - DATA.ServerTime)
    // For a leg from 100 to 200 with the server at 150, the bar stands at 0.5 and the text shows
    // 50 seconds.
    this.process.progress = shareOfLeg(march)
    if (march.endTime < DATA.ServerTime) this.close()
  }

  onFMessage_WorldMapUIMyMarchUpdate({ data }: FMessage<'WorldMapUIMyMarchUpdate'>): boolean {
    const marchId = String(this.marchInfo?.marchId)
    const told = data as Hurried | undefined
    // Gives undefined once the march has come home and its record is deleted, which closes the
    // panel below.
    if (!told) this.marchInfo = MARCHES.march.get(marchId)
    else if (String(told.marchId) === marchId) this.marchInfo = told
    // Draws the new end time at once instead of at the next tick.
    if (this.marchInfo && rules.CanSpeedUp(this.marchInfo.marchState)) this.cpnUpdate1000MS()
    else this.close()
    return true
  }
}
