import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import type { ComponentBase } from '@/framework/component'
import { Asker } from '@/ui/controls'
import { AllianceScienceNet, type Donation } from './AllianceScienceNet'

/** Seconds after a donation in which further taps are ignored. */
const PAUSE = 0.5

/** Its points are the coin donations that the player has left. */
export const donationEnergy = () => DATA.UserData.getEnergy(GameDefine.EnergyType.ALLIANCE_DONATE_NUM)

/** Sends a view's donations, so that a double tap donates once even when the answer is quick. */
export class Donor {
  private readonly asker: Asker
  private isPausing = false

  constructor(private readonly view: ComponentBase) {
    this.asker = new Asker(view)
  }

  get isBusy(): boolean {
    return this.isPausing
  }

  donate(scienceId: number, type: Donation): void {
    if (this.isBusy) return
    this.isPausing = true
    this.view.cpnScheduleOnce(this.view, () => (this.isPausing = false), PAUSE)
    this.asker.through(
      settled => AllianceScienceNet.donateScience(scienceId, type, settled),
      [scienceId, type],
    )
  }
}
