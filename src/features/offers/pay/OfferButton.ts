import type { ExchangeConfig } from '@/data/offers'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'

interface Terms {
  /** Names the tap for analytics. */
  action?: string
  /** Runs on a tap when the offer is no longer on sale, to draw the view anew. */
  gone?(): void
}

/** Shows an offer's price, and buys that very offer. The kit's `BuyButton` mounts it. */
export class OfferButton extends ComponentBase {
  priceLabel!: Label
  oldPriceNode!: Node
  oldPriceLabel!: Label
  private offerId = 0
  private terms: Terms = {}

  show(offer: ExchangeConfig, terms: Terms = {}): void {
    const offers = service('exchange')
    this.offerId = offer.id
    this.terms = terms
    this.priceLabel.text = offers.getPriceWithUnit(offer)
    this.oldPriceNode.active = offer.price > 0
    if (offer.price > 0)
      this.oldPriceLabel.text = offers.getPriceTextWithExchageConfigForeignPriceId(offer.price)
  }

  buy(): void {
    const offers = service('exchange')
    const isOnSale = offers.getCanPayExchangeConfigById(this.offerId) !== null
    offers.payByExchangeId(this.offerId, this.terms.action)
    if (!isOnSale) this.terms.gone?.()
  }
}
