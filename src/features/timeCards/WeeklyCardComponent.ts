/*
 * Draws the weekly card either as an offer with a buy button or as a running card with its claim
 * button and days left. `setWeeklyCard` does all the drawing: `init` calls it first, and each tick
 * repeats it, so a purchase, a claim or the card's end shows without a message of its own. Buying
 * and claiming only send requests and change no label themselves.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { Button, Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { Asker } from '@/ui/controls'
import { claimCard, showPrices, stateOf } from './cards'

const { WEEKLY_CARD } = GameDefine.GiftType
const DAYS_AFTER_THE_FIRST = 6

/** The weekly card, a tab of the gift shop. */
export class WeeklyCardComponent extends ComponentBase {
  weeklyCardBuyBtn!: Node
  buyLabel!: Label
  weeklyCardGetRewardBtn!: Button
  getRewardBtnLabel!: Label
  weeklyCardLeftDayLabel!: Label
  oldPriceLabel!: Label
  priceLabel!: Label
  firstGetLabel!: Label
  everyDayGetLabel!: Label
  allGoldNumLabel!: Label
  private readonly asker = new Asker(this)

  init(): void {
    this.setWeeklyCard()
  }

  override cpnUpdate1000MS(): void {
    this.setWeeklyCard()
  }

  weeklyCardBuyBtnClick(): void {
    const offers = service('exchange')
    if (offers.isWeeklyCardCanBuy()) offers.payByGiftType(WEEKLY_CARD, 'ExBuyWeeklyCard')
  }

  weeklyCardGetRewardBtnClick(): void {
    const card = service('exchange').getWeeklyCard()
    if (!card) return
    // The asker gets its `settled` call before the shop's red dot is checked, whether or not the
    // claim was paid.
    this.asker.through(settled =>
      claimCard(card, () => {
        settled()
        EVENT.emit('CHECK_SHOP_RED_DOT')
      }),
    )
  }

  private setWeeklyCard() {
    const offers = service('exchange')
    const card = offers.getWeeklyCard()
    const { runs, isClaimable, daysLeft, countdown } = stateOf(card)
    this.weeklyCardBuyBtn.active = !runs
    this.weeklyCardGetRewardBtn.node.active = this.weeklyCardLeftDayLabel.node.active = runs
    if (runs) {
      this.weeklyCardGetRewardBtn.interactable = isClaimable
      this.getRewardBtnLabel.text = isClaimable
        ? LOCAL.getText('101125')
        : LOCAL.getText('101133') + countdown
      this.weeklyCardLeftDayLabel.text = LOCAL.getText('101134', daysLeft)
    }
    // A running card is looked up by its own id, otherwise the first payable offer of the type is
    // taken. `runs` implies a card, since `stateOf` treats null as ended.
    const offer = runs
      ? offers.getExchangeConfigById(card!.cardId)
      : offers.getCanPayExchangeConfigArrayByType(WEEKLY_CARD)[0]
    const { gold = 0, default_gold = 0 } = offer ?? {}
    this.firstGetLabel.text = String(gold)
    this.everyDayGetLabel.text = String(default_gold)
    // With 100 gold at once and 20 a day this gives 100 + 6 * 20 = 220.
    this.allGoldNumLabel.text = String(gold + DAYS_AFTER_THE_FIRST * default_gold)
    if (offer) showPrices(offer, this.priceLabel, this.oldPriceLabel, this.buyLabel)
  }
}
