/*
 * Offers one card for each army line, showing the unit that the items would give there, and sends
 * the chosen line with the request to use them. onShow works out the units first, because the
 * locks, the taps and the final request all read them through isOpen. A line is open when its unit
 * exists in the table and its science has been found.
 */
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { ARMY_LINES, raisedUnitLevel } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker, Choice } from '@/ui/controls'
import type { PropItem } from '@/ui/items'

/** Spends items for units above the merge limit, in the army line that the player chooses. */
export class BagSelectArmyPanel extends BaseUI {
  /** These three in the order of `ARMY_LINES`. */
  cards!: PropItem[]
  /**
   * Both lists run parallel to cards, so the same index means the same army line in all three.
   */
  selectFrames!: Node[]
  locks!: Node[]

  private itemId = 0
  private itemCount = 0
  /** An index into `cards`. */
  private readonly selected = new Choice<number>(this, () => this.showSelect())
  /**
   * Parallel to ARMY_LINES too. A line without a matching row keeps an undefined place, so the
   * later indexes don't shift.
   */
  private armyConfigArr: (RowOf<'army'> | undefined)[] = []
  private readonly asker = new Asker(this)

  override onShow(para: [{ itemId: number; itemCount: number }]): void {
    super.onShow(para)
    this.itemId = para[0].itemId
    this.itemCount = para[0].itemCount
    // The item's own row says how far it raises the level; a missing row or value counts as 0.
    const bonus = Number(TABLE.getTableDataById('item', this.itemId)?.para2 ?? 0)
    this.armyConfigArr = ARMY_LINES.map(({ armyType }) => {
      // Each line starts from its own highest merge level, so the same item can give units of
      // different levels on different cards.
      const level = raisedUnitLevel(DATA.UserData.getMergeArmyMaxLevel(armyType), bonus)
      return TABLE.getTableByKey('army', 'type', armyType, 'level', level)?.[0]
    })
    // Must follow the filling of armyConfigArr: isOpen would otherwise judge the locks by the
    // units of the previous opening, or by none.
    for (const [i, card] of this.cards.entries()) {
      card.UpdateArmyItem(this.armyConfigArr[i]?.id ?? 0, this.itemCount)
      card.SetClickDel(() => this.clickSelect(i))
      this.locks[i]!.active = !this.isOpen(i)
    }
    // The first line is selected without asking whether it is open, which is why clickSelectArmy
    // has to check again.
    this.selected.begin(0)
  }

  clickSelect(index: number): void {
    if (this.isOpen(index)) this.selected.take(index)
    else tip('army_addlv_noopen')
  }

  clickSelectArmy(): void {
    const index = this.selected.value!
    const unit = this.armyConfigArr[index]
    // Stops a locked first card that was selected on opening, and also narrows unit for the lines
    // below.
    if (!unit || !this.isOpen(index)) return tip('army_addlv_noopen')
    // The server is told the army type, not the level; the level computed here serves the card and
    // the tip.
    const params = { itemid: this.itemId, param: String(unit.type), amount: this.itemCount }
    this.asker
      .send(RequestId.ITEM_USE, params)
      .always(({ ok }) => ok && tip('army_addlv', unit.level, LOCAL.getText(unit.key_name)))
      .draw(({ ok }) => ok && this.close())
  }

  private isOpen(index: number): boolean {
    // Needs both: a unit in the table at the raised level, and a science of that line's group.
    return !!this.armyConfigArr[index] && !!DATA.UserData.getScienceByGroupId(ARMY_LINES[index]!.scienceGroup)
  }

  private showSelect() {
    // Compares every frame with the selection, so the old frame goes out in the same pass that
    // lights the new one.
    for (const [i, frame] of this.selectFrames.entries()) frame.active = i === this.selected.value
  }
}
