import { LOCAL, tip } from '@/core/local'
import { TABLE } from '@/core/table'

/** Units that are given don't come to the island by themselves: the player has to know where they are. */
export function tellOfUnit(armyId: number): void {
  const unit = TABLE.getTableDataById('army', armyId)
  if (unit) tip('army_addlv', unit.level, LOCAL.getText(unit.name))
}
