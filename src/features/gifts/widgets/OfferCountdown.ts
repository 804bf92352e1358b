import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'

/** Counts down to an offer's end. It hides for an offer without one, and stands still once the offer is gone. */
export class OfferCountdown extends ComponentBase {
  tag!: Node
  timeLabel!: Label
  showsDays = false
  private offerId = -1

  show(offerId: number): void {
    this.offerId = offerId
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const offer = service('exchange').getCanPayExchangeConfigById(this.offerId)
    if (!offer) return
    const left = offer.serverEndTime - DATA.ServerTime
    this.tag.active = left > 0
    if (left > 0)
      this.timeLabel.text = LOCAL.getText('100480') + GameTools.getSimpleTimeShow(left, this.showsDays)
  }
}
