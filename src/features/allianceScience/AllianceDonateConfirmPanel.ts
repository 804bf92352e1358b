/*
 * Fills a confirmation with the experience, the score and the coin price of one science, and sends
 * a coin donation through its own Donor on a tap. onShow keeps the science id that the tap needs.
 * Once a second the panel looks at the donation energy and closes when a regular donation is back.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { spareDonationExp } from '@/core/tools/rules/donations'
import { DATA } from '@/data'
import type { AllianceScienceItemData } from '@/data/alliance'
import type { Label } from '@/engine'
import { BaseUI } from '@/ui'
import { Donation } from './AllianceScienceNet'
import { Donor, donationEnergy } from './Donor'

/** Offers coin donations of little worth while the player has no regular one left. Each tap donates once. */
export class AllianceDonateConfirmPanel extends BaseUI {
  LabContent!: Label
  LabGetExp!: Label
  LabGetScore!: Label
  LabCoinCost!: Label

  private scienceId = 0
  private readonly donor = new Donor(this)

  override onShow(para: [science: AllianceScienceItemData]): void {
    super.onShow(para)
    const [science] = para
    this.scienceId = science.sid
    this.LabContent.text = `${LOCAL.getText('league_donate_001')}\n\n${LOCAL.getText('league_donate_002')}`
    this.LabGetExp.text = String(spareDonationExp(science.getDonateExp()))
    this.LabGetScore.text = '0'
    this.LabCoinCost.text = GameTools.GetLargeNumberShow(DATA.UserData.Alliance.scienceData.getCostCoin())
  }

  override cpnUpdate1000MS(): void {
    this.checkNextRecoverTime()
  }

  onClickDonateCoinBtn(): void {
    this.donor.donate(this.scienceId, Donation.Coins)
  }

  private checkNextRecoverTime() {
    const { Point = 0, NextPointRecoverTime = 0 } = donationEnergy() ?? {}
    // Without an energy record both values are 0, which closes the panel too. Point 0 with a wait
    // of 40 keeps it open; Point 1, or a wait of 0, closes it.
    if (Point > 0 || NextPointRecoverTime <= 0) this.close()
  }
}
