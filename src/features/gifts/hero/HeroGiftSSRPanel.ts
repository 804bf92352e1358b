/*
 * Showing the panel and every Exchange_Update event run the same redraw. It picks the offer afresh
 * through heroOffer and hands it to the countdown, the reward row and the buy button, so the panel
 * may swap one pack for another without reopening.
 */
import { GameDefine } from '@/core/const'
import type { Node } from '@/engine'
import type { OfferButton } from '@/features/offers'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui'
import type { OfferCountdown } from '../widgets/OfferCountdown'
import { showRewardRow } from '../widgets/offerParts'
import type { HeroShow } from './HeroShow'
import { heroOffer } from './heroOffer'

/** Offers the present hero pack outside the shop. It follows the catalogue, and closes when no such pack is left. */
export class HeroGiftSSRPanel extends BaseUI {
  static override readonly hears = hearing<HeroGiftSSRPanel>({ Exchange_Update: 'updateUi' })

  heroShow!: HeroShow
  countdown!: OfferCountdown
  content!: Node
  buyButton!: OfferButton

  override onShow(para: []): void {
    super.onShow(para)
    this.updateUi()
  }

  updateUi(): void {
    const offer = service('exchange').isHeroGiftCanBuy() && heroOffer()
    if (!offer) return this.close()
    // A hero's own pack hides the countdown; a pack of shards shows it.
    this.countdown.node.active = offer.type === GameDefine.GiftType.HERO_FRAG_GIFT
    this.countdown.show(offer.id)
    showRewardRow(this.content, offer.reward)
    // A tap on a pack that has gone redraws the panel, which moves on to the next pack or closes.
    this.buyButton.show(offer, { gone: () => this.updateUi() })
    this.heroShow.play()
  }
}
