/*
 * Answers what the player can buy and see, computing each answer anew from the player's data, the
 * server time and the inherited catalogue, so nothing here needs refreshing. A sale has to pass up
 * to three gates: payment is possible, the kind's function is switched on, and the catalogue lists
 * a payable offer. `canBuy` checks by offer id and `sells` by kind, and the public methods add
 * levels and ownership to them. For cards and the growth fund, showing means owned or buyable, so
 * a view stays reachable after the purchase.
 */
import type { TimeCard } from '#/protocol/timeCards'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { ExchangeConfig } from '@/data/offers'
import { OfferCatalogue } from '@/data/offers'
import { FIRST_CHARGE_IDS, MONTHLYCARD_GIFT_ID_1, MONTHLYCARD_GIFT_ID_2 } from './offerIds'

const { FunctionKey, GiftType } = GameDefine
/** Player levels. Below those of the advance and the luxury gift, the offer before each stands in its way. */
const FROM_LEVEL = { shopIcon: 2, monthlyCard: 5, advanceGift: 6, luxuryGift: 10 }

const isOn = (key: GameDefine.FunctionKey) => DATA.UserData.FunctionOn(key)
/**
 * The end is exclusive: a card with `endTime` 100 runs at 99 and no longer at 100.
 */
const runs = (card: TimeCard | null) => card !== null && DATA.ServerTime < card.endTime

/** A catalogue that also knows, for each kind of offer, whether the player can buy it and whether its view shows. */
export class OfferRules extends OfferCatalogue {
  /** The platform can take payments, and the server wants them. */
  get canPay(): boolean {
    return GameTools.PlayformPayEnable() && isOn(FunctionKey.Pay)
  }

  // ── time cards: one that was bought runs, whether or not its offer is still on sale ──

  getTimeCardById(timecardId?: number | string | null): TimeCard | null {
    // Compared as text, so the number 7 and the string '7' find the same card.
    return DATA.UserData.TimeCards.find(({ cardId }) => String(cardId) === String(timecardId)) ?? null
  }

  getWeeklyCard(): TimeCard | null {
    const offers = this.getExchangeConfigArrayByType(GiftType.WEEKLY_CARD)
    // Offers for which the player holds no card drop out here, as an empty array adds nothing to
    // the result.
    const held = offers.flatMap(({ id }) => this.getTimeCardById(id) ?? [])
    // A running card wins over an expired one that comes earlier. The result can therefore be an
    // expired card, and callers have to check the time themselves.
    return held.find(runs) ?? held[0] ?? null
  }

  isWeeklyCardInTime(): boolean {
    return runs(this.getWeeklyCard())
  }

  isWeeklyCardCanBuy(): boolean {
    // A running card blocks buying another; once it expires, the offer counts again.
    return !this.isWeeklyCardInTime() && this.sells(GiftType.WEEKLY_CARD, FunctionKey.weekly_card)
  }

  isWeeklyCardShow(): boolean {
    return this.isWeeklyCardInTime() || this.isWeeklyCardCanBuy()
  }

  getMonthlyCard(giftId: number): TimeCard | null {
    return this.getTimeCardById(giftId)
  }

  isMonthlyCardInTime(giftId: number): boolean {
    return runs(this.getMonthlyCard(giftId))
  }

  isMonthlyCardHaveReward(giftId: number): boolean {
    const card = this.getMonthlyCard(giftId)
    // `runs` is false for null, so the assertion after it holds. The order of the two tests
    // matters.
    return runs(card) && DATA.ServerTime > card!.nextRewardTime
  }

  isMonthlyCardCanBuyById(giftId: number): boolean {
    const { Level, hasCity } = DATA.UserData
    // Level and city limit buying alone: a card that already runs is still shown by
    // `isMonthlyCardShowById`.
    const isReady = Level >= FROM_LEVEL.monthlyCard && hasCity
    return (
      isReady && !this.isMonthlyCardInTime(giftId) && isOn(FunctionKey.monthly_card) && this.canBuy(giftId)
    )
  }

  isMonthlyCardCanBuy(): boolean {
    return [MONTHLYCARD_GIFT_ID_1, MONTHLYCARD_GIFT_ID_2].some(id => this.isMonthlyCardCanBuyById(id))
  }

  isMonthlyCardShowById(giftId: number): boolean {
    return this.isMonthlyCardInTime(giftId) || this.isMonthlyCardCanBuyById(giftId)
  }

  // ── packs ──

  /** The first of the two first-purchase packs that is on sale. */
  getFirstChargeOffer(): ExchangeConfig | null {
    // The order of `FIRST_CHARGE_IDS` decides when both packs are on sale.
    return FIRST_CHARGE_IDS.flatMap(id => this.getCanPayExchangeConfigById(id) ?? [])[0] ?? null
  }

  isPreferentialCanBuy(type: GameDefine.GiftType = GiftType.PREFERENTIAL_GIFT): boolean {
    return this.sells(type)
  }

  isHeroGiftCanBuy(): boolean {
    return this.sells(GiftType.HERO_GIFT) || this.sells(GiftType.HERO_FRAG_GIFT)
  }

  isHeroSkinGiftCanBuy(): boolean {
    return this.sells(GiftType.HERO_SKIN_GIFT)
  }

  isCrystalGiftCanBuy(): boolean {
    return this.sells(GiftType.CRYSTAL_GIFT, FunctionKey.crystal)
  }

  isActivityGiftCanBuy(): boolean {
    return this.sells(GiftType.ACTIVITY_GIFT)
  }

  isSkinPatchCanBuyById(id: number): boolean {
    return this.canBuy(id)
  }

  isHaveAdvanceGiftPayGift(): boolean {
    // At level 5 a first-purchase pack still on offer holds this gift back; from level 6 on, or
    // once that pack is gone, it does not.
    const waits = DATA.UserData.Level < FROM_LEVEL.advanceGift && this.isListed(GiftType.FIRST)
    return !waits && this.sells(GiftType.AdvanceGift, FunctionKey.AdvanceGift)
  }

  isHaveLuxuryGiftPayGift(): boolean {
    // The same rule one step further: at level 9 a listed advance gift holds the luxury gift back,
    // at level 10 it no longer does.
    const waits = DATA.UserData.Level < FROM_LEVEL.luxuryGift && this.isListed(GiftType.AdvanceGift)
    return !waits && this.sells(GiftType.LuxuryGift, FunctionKey.LuxuryGift)
  }

  // ── the growth fund ──

  isGrowthFundBuy(): boolean {
    return DATA.UserData.GrowthFundOpen > 0
  }

  isGrowthFundCanBuy(): boolean {
    return !this.isGrowthFundBuy() && this.sells(GiftType.GROWTH_FUND, FunctionKey.growth_fund)
  }

  isGrowthFundShow(): boolean {
    return this.isGrowthFundBuy() || this.isGrowthFundCanBuy()
  }

  // ── the gift shop ──

  /** The item shop, which needs no payment. */
  isHaveShop(): boolean {
    return isOn(FunctionKey.buy_prop)
  }

  giftShopShow(): boolean {
    // One of the three is enough, so the shop can open without payments, for the item shop or for
    // a weekly card that still runs.
    return this.canPay || this.isHaveShop() || this.isWeeklyCardShow()
  }

  isGiftShopIconShow(): boolean {
    return DATA.UserData.Level >= FROM_LEVEL.shopIcon && this.giftShopShow()
  }

  private canBuy(id: number): boolean {
    return this.canPay && this.getCanPayExchangeConfigById(id) !== null
  }

  private isListed(type: GameDefine.GiftType): boolean {
    return this.getCanPayExchangeConfigArrayByType(type).length > 0
  }

  private sells(type: GameDefine.GiftType, key?: GameDefine.FunctionKey): boolean {
    // Kinds without a function key of their own depend on payment and the catalogue alone.
    return this.canPay && (!key || isOn(key)) && this.isListed(type)
  }
}
