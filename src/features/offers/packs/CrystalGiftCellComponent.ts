/*
 * Fills the shared pack card for crystals, taking the name from the offer's own text id.
 */
import { LOCAL } from '@/core/local'
import type { ExchangeConfig } from '@/data/offers'
import { PackCard } from './PackCard'

/** A pack of crystals. */
export class CrystalGiftCellComponent extends PackCard {
  initPayItem(offer: ExchangeConfig, rank: number): void {
    this.showPack(offer, LOCAL.getText(offer.name), rank, 'ExBuyCrystal')
  }
}
