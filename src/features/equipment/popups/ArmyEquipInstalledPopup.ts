/*
 * Shows the part it was opened with and passes its slot on. Composing opens above this popup,
 * which stays until a composition succeeds, whereas replacing opens the list and closes this one.
 */
import type { Node } from '@/engine'
import { BaseUI, UI } from '@/ui'
import type { ArmyEquipItem } from '../ArmyEquipItem'
import { nextLevelOf } from '../rules'

type Para = [itemId: number, armyType: number, pos: number]

/** An installed part, with the ways to compose and to replace it. */
export class ArmyEquipInstalledPopup extends BaseUI {
  curItem!: ArmyEquipItem
  upgradeBtn!: Node
  private para!: Para

  override onShow(para: Para): void {
    super.onShow(para)
    this.para = para
    this.curItem.init(para[0])
    // At the highest level nextLevelOf() gives 0 and the way to compose is hidden.
    this.upgradeBtn.active = nextLevelOf(para[0]) > 0
  }

  onUpgradeBtnClick(): void {
    UI.OpenUI('ArmyEquipComposePopup', ...this.para)
  }

  onReplaceBtnClick(): void {
    const [, armyType, pos] = this.para
    UI.OpenUI('ArmyEquipListPopup', armyType, pos)
    this.close()
  }
}
