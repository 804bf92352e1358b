import { GameTools } from '@/core/tools'
import type { ExchangeConfig } from '@/data/offers'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { OfferButton } from '../pay/OfferButton'

/** The paints of the packs, from the smallest up. Larger ones are golden too. */
const QUALITIES = [2, 2, 3, 3, 4, 5]

/** What the cards of gold and of crystals share: a heap on a field whose paint tells its size, and a price. */
export class PackCard extends ComponentBase {
  field!: Sprite
  goldIconSprite!: Sprite
  nameLabel!: Label
  price!: OfferButton

  buyBtnClick(): void {
    this.price.buy()
  }

  /** `rank` is 1 for the smallest pack. */
  protected showPack(offer: ExchangeConfig, name: string, rank: number, action: string): void {
    this.nameLabel.text = name
    this.paint(QUALITIES[rank - 1] ?? 5)
    this.price.show(offer, { action })
    if (offer.icon_small) GameTools.setSpriteFrame(`UI/ko_common/${offer.icon_small}`, this.goldIconSprite)
  }

  protected paint(quality: number): void {
    GameTools.setSpriteFrame(`offers/card_${quality}`, this.field)
  }
}
