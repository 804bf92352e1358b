import type { CanPayEntry, Catalogue } from '#/protocol/offers'
import { EventId, GameDefine, MvcMsgs, type PayMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { ExchangeConfig } from '@/data/offers'
import { EVENT } from '@/framework/events'
import { FMessageConnectionDelegate } from '@/framework/messages'
import { service, serviceInUse, withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { tip, UI } from '@/ui'
import { openAutoPopup } from './autoPopup'
import { OfferRules } from './catalogue/OfferRules'
import {
  ADVANCE_MONTHLYCARD_GIFT_ID_2,
  MONTHLYCARD_GIFT_ID_1,
  MONTHLYCARD_GIFT_ID_2,
} from './catalogue/offerIds'
import { Confirmations } from './pay/Confirmations'

const { GiftShopTabType: Tab, GiftType } = GameDefine
const MONTHLY_CARDS = [MONTHLYCARD_GIFT_ID_1, MONTHLYCARD_GIFT_ID_2]

/** Every other kind leads to the gold packs. */
const TAB_OF_KIND: Partial<Record<GameDefine.GiftType, GameDefine.GiftShopTabType>> = {
  [GiftType.FIRST]: Tab.FIRST_GIFT,
  [GiftType.WEEKLY_CARD]: Tab.WEEKLY_CARD_GIFT,
  [GiftType.PREFERENTIAL_GIFT]: Tab.PREFERENTIAL_GIFT,
  [GiftType.GROWTH_FUND]: Tab.GROWTH_FUND_GIFT,
  [GiftType.ACTIVITY_GIFT]: Tab.ACTIVITY_GIFT,
  [GiftType.HERO_GIFT]: Tab.HERO_GIFT,
  [GiftType.HERO_SKIN_GIFT]: Tab.HEROSKIN_GIFT,
}

/**
 * The offers for money, `service('exchange')`: keeps the catalogue current, buys from it, and opens its views. Callers
 * find everything about offers on this one object; its bases hold the server's data and what the player can buy of it.
 */
export class ExchangeController extends OfferRules {
  private readonly messages = new FMessageConnectionDelegate(this)
  private readonly confirmations = new Confirmations(this)
  private pushedList: CanPayEntry[] | undefined
  private readonly formatMoney = (priceId: string) =>
    this.getPriceTextWithExchageConfigForeignPriceId(priceId)

  constructor() {
    super()
    LOCAL.moneyFormatMethod = this.formatMoney
  }

  connect(): void {
    this.messages.connect()
  }

  purge(): void {
    this.messages.disconnect()
    const local = serviceInUse('local')
    if (local?.moneyFormatMethod === this.formatMoney) local.moneyFormatMethod = null
  }

  // ── fetching ──

  requestServerExchange(ended?: () => void): void {
    this.fetch(undefined, () => EVENT.emit(EventId.Exchange_Update), ended)
  }

  /** `MVC_EXCHANGE_DYNAMIC_UPDATE` tells when the offers of this kind have come. */
  requestDynamicExchangeByType(giftType: GameDefine.GiftType): void {
    this.fetch(giftType, () => MvcMsgs.send(MvcMsgs.Names.MVC_EXCHANGE_DYNAMIC_UPDATE, giftType))
  }

  serverExchangeListPush(data: Catalogue): void {
    this.pushedList = data.exchange ?? this.pushedList
    this.setExchangeByServerData(data)
  }

  private fetch(type: GameDefine.GiftType | undefined, done: () => void, ended?: () => void) {
    const before = this.pushedList
    NET.send(RequestId.GET_SERVER_EXCHANGE, type === undefined ? {} : { type }, ({ data }) => {
      ended?.()
      if (!data) return
      // A late reply must not bring back an offer that was bought meanwhile.
      const exchange = this.pushedList === before ? data.exchange : this.pushedList
      this.setExchangeByServerData({ ...data, exchange }, type !== undefined)
      done()
    })
  }

  // ── buying: `MVC_PAY_EXCHANGE_RESULT` brings the server's word; a cancelled payment brings nothing ──

  /** False when nothing was started; the player has been told why. `postAction` names the tap for analytics. */
  payByExchangeId(exchangeId: number, postAction: string | null = null): boolean {
    return this.payBuyExchangeConfig(this.getCanPayExchangeConfigById(exchangeId), postAction)
  }

  /** Buys the offer of that kind with the lowest id. */
  payByGiftType(giftType: GameDefine.GiftType, postAction: string | null = null): boolean {
    return this.payBuyExchangeConfig(this.getCanPayExchangeConfigArrayByType(giftType)[0], postAction)
  }

  payBuyExchangeConfig(offer?: ExchangeConfig | null, postAction: string | null = null): boolean {
    if (!offer) {
      tip('skin_get_toast_001')
      return false
    }
    const price = Number(this.getPriceShow(offer))
    if (PlatformCommon.checkChargeVerification(price)) {
      tip('101164')
      return false
    }
    if (postAction) service('analytics').PostAction(postAction)
    withService(
      'purchase',
      flow => flow.start(offer, price),
      () => tip('public162'),
    )
    return true
  }

  onFMessage_PayToServerPush({ data }: PayMsgs.Message<'PayToServerPush'>): boolean {
    if (data) this.confirmations.take(data)
    return true
  }

  // ── the gift shop ──

  tryShow(params?: { tabType?: GameDefine.GiftShopTabType }): void {
    if (this.giftShopShow()) UI.OpenUI('GiftShopPanel', params)
  }

  tryShowByGiftShopTabType(tabType: GameDefine.GiftShopTabType): void {
    this.tryShow({ tabType })
  }

  /** Also turns an open shop to the kind's tab. */
  tryShowByGiftType(giftType: GameDefine.GiftType): void {
    this.turnTo(this.getTabTypeByGiftType(giftType))
  }

  private turnTo(tabType: GameDefine.GiftShopTabType) {
    if (!this.giftShopShow()) return
    // Beneath another panel it would turn its page unseen, and while it loads it would open on the tab asked for before.
    const isInSight = UI.topPanel?.node === UI.getUIByUIData('GiftShopPanel')
    if (isInSight) MvcMsgs.send(MvcMsgs.Names.MVC_GIFT_SHOP_TAB_UPDATE, { tabType })
    else UI.openAnew('GiftShopPanel', { tabType })
  }

  tryShowByGiftId(giftId?: number): void {
    if (!giftId) return
    if (this.getCanPayExchangeConfigById(giftId)) this.tryShowByGiftType(this.getExchangeTypeById(giftId))
    else tip('skin_get_toast_001')
  }

  getTabTypeByGiftType(giftType: GameDefine.GiftType): GameDefine.GiftShopTabType {
    return TAB_OF_KIND[giftType] ?? Tab.BASE_GIFT
  }

  /** The gold packs. Who is short of gold may already be in the shop. */
  openBasePayView(): void {
    this.turnTo(Tab.BASE_GIFT)
  }

  /** With `isPay`, a player who is short is shown the gold packs. */
  checkGoldEnough(goldNum: number, isPay = false): boolean {
    const isEnough = DATA.UserData.Resource.Gold >= goldNum
    if (!isEnough && isPay) this.openBasePayView()
    return isEnough
  }

  /** Opens today's offer by itself; false when there is none to show. */
  AutoPopupView(): boolean {
    return openAutoPopup(this)
  }

  // ── monthly cards ──

  openMonthlyCardById(id: number): void {
    const isHeld = this.isMonthlyCardInTime(id) || this.isMonthlyCardInTime(ADVANCE_MONTHLYCARD_GIFT_ID_2)
    UI.OpenUI(isHeld ? 'monthlyAdvanceCardPanel' : 'MonthlyCardPanel', id)
  }

  /** Says so if there is none: the buttons that lead here show whether or not a card is on sale. */
  openMonthlyCard(): void {
    const id = MONTHLY_CARDS.find(card => this.isMonthlyCardShowById(card))
    if (id) this.openMonthlyCardById(id)
    else tip('skin_get_toast_001')
  }

  /** Opens the first card that can be bought. */
  buyMonthlyCard(): void {
    const id = MONTHLY_CARDS.find(card => this.isMonthlyCardCanBuyById(card))
    if (id) this.openMonthlyCardById(id)
  }
}
