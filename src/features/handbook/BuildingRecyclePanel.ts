/*
 * Lists the levels of one building family with the number standing at each, and lets the player
 * send those of a level back to storage. The building id given to onShow picks a table row, and
 * that row's group selects the family. UpdateView recomputes the whole view from the tables and
 * the user data, and hands each line a callback bound to its level. A tap runs from the line
 * through that callback to a server request, and a successful answer draws everything again.
 */
import { LOCAL, levelText } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { bonusText } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import type { Button, Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import type { EntryList } from '@/ui/lists'

type Row = RowOf<'building'>

const placed = ({ id }: Row) => DATA.UserData.getBuildingArrayByBuildingId(id).length

/** The text of the bonus with the lowest id in a list like "102|50,101|20". */
function effectText(list: string): string {
  // "102|50,101|20" becomes [[102, 50], [101, 20]], so the lowest id is 101 and the value 20.
  const bonuses = list.split(',').map(pair => pair.split('|').map(Number) as [id: number, value: number])
  const lowest = Math.min(...bonuses.map(([id]) => id))
  const effect = TABLE.getTableDataById('effect_buff', lowest)
  if (!effect) return LOCAL.getText('110030')
  // Entries that share the lowest id add up: "101|20,101|5" gives 25.
  const value = bonuses.reduce((sum, [id, value]) => sum + (id === lowest ? value : 0), 0)
  const amount = bonusText(effect, value, { digits: 2, plain: GameTools.GetLargeNumberShow })
  return `${LOCAL.getText(effect.string)} ${amount}`
}

/** How many decorations of a family stand on the island, by level; puts those of a level back into the bag. */
export class BuildingRecyclePanel extends BaseUI {
  LabName!: Label
  LabBuff!: Label
  LabCount!: Label
  LabMax!: Label
  list!: EntryList
  private Data!: Row
  private readonly asker = new Asker(this)

  override onShow(para: [buildingId: number]): void {
    super.onShow(para)
    this.Data = TABLE.getTableDataById('building', para[0])!
    this.UpdateView()
  }

  private UpdateView() {
    const { UserData } = DATA
    const { group, name, buff_max_num } = this.Data
    const highest = UserData.GeMyMaxLvBuildBoxByGroupId(group)
    // Levels above the highest that the player has reached are left out. The bonus below comes
    // from the last row kept, so it is the top level's only while the table lists levels in
    // ascending order.
    const rows = Object.values(TABLE.getTableGroup('building') ?? {}).filter(
      row => row.group === group && row.level <= highest,
    )
    const stored = UserData.BuildBoxs.filter(box => box.Data?.group === group).map(({ Amount }) => Amount)
    // Standing and stored ones both count: 3 and 2 on the island with a box of 4 make 9.
    const owned = [...rows.map(placed), ...stored].reduce((sum, count) => sum + count, 0)
    this.LabName.text = LOCAL.getText(name)
    this.LabBuff.text = effectText(rows.at(-1)?.buff_id ?? '')
    this.LabCount.text = LOCAL.getText('100106') + owned
    this.LabMax.text = LOCAL.getText('100107') + buff_max_num
    this.list.show(rows, RecycleLine, (line, row) => line.show(row, () => this.onRecoverClick(row.level)))
  }

  private onRecoverClick(level: number) {
    // Names the group and level, not single buildings, so one request covers the whole line. Toast
    // and redraw both hang on ok; a refusal changes nothing on screen.
    this.asker
      .send(RequestId.Builds_In_Box, { groupid: this.Data.group, level })
      .always(({ ok }) => ok && tip('100109'))
      .draw(({ ok }) => ok && this.UpdateView())
  }
}

/** One level of the family. */
export class RecycleLine extends ComponentBase {
  icon!: PropItem
  LabLevel!: Label
  LabCount!: Label
  Btn!: Button
  /**
   * Does nothing until show binds the line to its level.
   */
  private recover = () => {}

  show(row: Row, recover: () => void): void {
    this.recover = recover
    this.icon.UpdateBuildingItem(row.id)
    this.LabLevel.text = levelText(row.level)
    this.LabCount.text = placed(row) + LOCAL.getText('100108')
    this.Btn.interactable = placed(row) > 0
  }

  onClick(): void {
    this.recover()
  }
}
