import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { instantiate, type Label, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { ArmyIconItem } from '@/ui/items/ArmyIconItem'

/** A side shows so many units; the popup lists all of them. */
const IN_ROW = 5
/** The last four digits of an army id rise with its level. */
const LEVELS = 10_000

interface Unit {
  armyId: number
  isDead?: number
}

/** One side's units in an older report panel. The mails of today give those panels none. */
export class LegacyArmy extends ComponentBase {
  caption!: Label
  cells!: Node
  armyItem!: Prefab
  showAllButton: Node | null = null
  popup: LegacyArmyPopup | null = null

  private units: Unit[] = []
  private popupTitle = ''

  show(captionId: string, popupTitleId: string, units: readonly Unit[] = []): void {
    this.caption.text = LOCAL.getText(captionId)
    this.popupTitle = LOCAL.getText(popupTitleId)
    this.units = units
      .filter(({ armyId }) => TABLE.getTableDataById('army', armyId))
      .sort((a, b) => (b.armyId % LEVELS) - (a.armyId % LEVELS))
    this.fill(this.cells, this.units.slice(0, IN_ROW))
    if (this.showAllButton) this.showAllButton.active = this.units.length > IN_ROW
  }

  onShowArmyListClick(): void {
    const { popup, units } = this
    if (!popup) return
    popup.node.active = units.length > IN_ROW
    popup.title.text = this.popupTitle
    this.fill(popup.cells, units)
  }

  private fill(container: Node, units: readonly Unit[]) {
    container.destroyChildren()
    for (const { armyId, isDead } of units) {
      const cell = instantiate(this.armyItem)
      container.addChild(cell)
      cell.getComponent(ArmyIconItem)!.updateItem(armyId, !!isDead)
    }
  }
}

export class LegacyArmyPopup extends ComponentBase {
  title!: Label
  cells!: Node

  hideAllArmyListClick(): void {
    this.node.active = false
  }
}
