/*
 * Shows what merging copies of a part would yield and asks the server to merge the picked number.
 * refresh() redraws both parts from the store and gives the picker its new maximum, then
 * showCounts() previews the counts from the picker's value. After a successful reply the popup
 * moves on to the next level, provided that level can itself be composed further.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { partBonus } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, keepChoices, UI } from '@/ui'
import { Asker, type CountPicker } from '@/ui/controls'
import type { ArmyEquipItem } from '../ArmyEquipItem'
import { refreshPages } from '../changes'
import { composeRatio, itemIn, nextLevelOf, type Slot } from '../rules'
import { offerParts } from './PartCell'

/** Turns copies of an installed part into parts of the next level. */
export class ArmyEquipComposePopup extends BaseUI {
  static override readonly hears = hearing<ArmyEquipComposePopup>({ Item_ADD: 'refresh' })

  curEquipNode!: ArmyEquipItem
  nextEquipNode!: ArmyEquipItem
  /** The bonuses that the parts give. */
  curPower!: Label
  nextPower!: Label
  /** "5 → 2": the counts before and after. */
  curCnt!: Label
  nextLvCnt!: Label
  itemDesc!: Label
  picker!: CountPicker
  composeBtn!: Node
  getMoreBtn!: Node

  private itemId = 0
  private slot: Slot = { armyType: 0, pos: 0 }
  private readonly asker = new Asker(this)

  override onShow(para: [itemId: number, armyType: number, pos: number]): void {
    super.onShow(para)
    this.itemId = para[0]
    this.slot = { armyType: para[1], pos: para[2] }
    this.refresh()
  }

  /** A part that has been composed since the opening has led to the next level. */
  override renew(): void {
    keepChoices(this.node, () => this.refresh())
  }

  refresh(): void {
    const description = TABLE.getTableDataById('enhance', this.itemId)?.desc ?? ''
    this.curEquipNode.init(this.itemId)
    this.nextEquipNode.init(nextLevelOf(this.itemId))
    const [power, nextPower] = [partBonus(this.itemId), partBonus(nextLevelOf(this.itemId))]
    // Both bonuses are shown or neither: if one is unknown, both labels read 0%.
    const areKnown = power !== undefined && nextPower !== undefined
    this.curPower.text = `${areKnown ? power : 0}%`
    this.nextPower.text = `${areKnown ? nextPower : 0}%`
    this.itemDesc.text = `${LOCAL.getText(description)}\n${LOCAL.getText('110132')}`
    this.composeBtn.active = this.maxNum > 0
    this.getMoreBtn.active = this.maxNum === 0
    // The picker gets its new range before showCounts() reads its value.
    this.picker.offer({ value: 1, max: this.maxNum, sliderReach: Infinity, of: this.itemId })
    this.showCounts()
  }

  showCounts(): void {
    // The limit matters when nothing can be made: a picker value of 1 with a maximum of 0 previews
    // no change. With 5 copies, a ratio of 3 and a value of 1, the labels show 5 » 2 and one more
    // of the better part.
    const made = Math.min(this.picker.value, this.maxNum)
    const better = DATA.UserData.getItemAmount(nextLevelOf(this.itemId))
    this.curCnt.text = `${this.available} » ${this.available - made * composeRatio()}`
    this.nextLvCnt.text = `${better} » ${better + made}`
  }

  /** The installed copy counts too. */
  private get available() {
    // The comparison counts as 1 or 0, so 4 copies in the bag and one in the slot make 5. If the
    // slot has received another part since, only the bag counts.
    return DATA.UserData.getItemAmount(this.itemId) + Number(itemIn(this.slot) === this.itemId)
  }

  private get maxNum() {
    // Rounded down: 5 copies at a ratio of 3 allow 1. A ratio of 0 allows none instead of dividing
    // by zero.
    return composeRatio() > 0 ? Math.floor(this.available / composeRatio()) : 0
  }

  onGetMoreClick(): void {
    offerParts()
  }

  /** The slot's new part arrives as a push. */
  onComposeBtnClick(): void {
    this.asker
      .send(RequestId.COMPOSE_ARMY_EQUIP, { ...this.slot, itemId: this.itemId, num: this.picker.value })
      .always(({ ok }) => ok && refreshPages())
      .draw(({ ok }) => {
        if (!ok) return
        // That popup keeps the part id it was opened with, which the slot may no longer hold.
        UI.CloseUI('ArmyEquipInstalledPopup')
        const next = nextLevelOf(this.itemId)
        // If the new part is already the highest level, nextLevelOf(next) is 0 and the popup stays
        // on the old part, since there would be nothing to compose from the new one.
        if (nextLevelOf(next) > 0) this.itemId = next
        this.refresh()
      })
  }
}
