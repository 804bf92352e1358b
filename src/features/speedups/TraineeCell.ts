/*
 * Draws a unit's icon and training progress, and passes clicks on to the popup that show was last
 * given.
 */
import { DATA } from '@/data'
import type { Node, ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'
import type { ArmySpeedPopup } from './ArmySpeedPopup'
import type { Trainee } from './trainees'

/** A unit in the list of trainings. */
export class TraineeCell extends ComponentBase {
  icon!: PropItem
  bar!: ProgressBar
  select!: Node
  private shown: { trainee: Trainee; popup: ArmySpeedPopup } | null = null

  show(trainee: Trainee, isSelected: boolean, popup: ArmySpeedPopup): void {
    // The icon is set again only when the cell gets another unit, so repeated calls for the same
    // one just move the bar and the mark.
    if (trainee.armyId !== this.shown?.trainee.armyId)
      this.icon.UpdateArmyItem(DATA.UserData.getArmyByArmyUuid(trainee.armyId)!.ArmyId)
    this.shown = { trainee, popup }
    this.bar.progress = trainee.progress
    this.select.active = isSelected
  }

  onItemClick(): void {
    this.shown?.popup.select(this.shown.trainee.armyId)
  }

  onItemDeleteClick(): void {
    this.shown?.popup.cancel(this.shown.trainee)
  }
}
