import type { Id } from '#/protocol/core'
import type { CanPayEntry, Catalogue, PriceRow } from '#/protocol/offers'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { Obj, Str } from '@/framework/tool'
import { PlatformCommon } from '@/platform'
import { type ExchangeConfig, type ExchangeReward, readOffer, readReward } from './ExchangeConfig'

type Rows<Row> = Record<string, Row>

const { GiftType } = GameDefine
const FIRST_PAY_IDS = [3001, 13001, 13002]
const SECOND_PAY_ID = 190114101
const CURRENCIES: Record<string, Exclude<keyof PriceRow, 'id'>> = { en: 'USD', ja: 'JPY', ru: 'RUB' }
/** The portal edition prices everything in its own coins, twenty to a price id. */
const PORTAL = { id: 'pelto', sign: '￥', rate: 20 }

/** The server's offers, which of them the player may pay for now, and their prices. Lists ascend by id. */
export class OfferCatalogue {
  private _exchangeConfig: Rows<ExchangeConfig> = {}
  private _exchangeReward: Rows<ExchangeReward> = {}
  /** Copies, as the offers stood when the list came. */
  private _serverExchangeCanPayMap: Rows<ExchangeConfig> = {}
  private _exchangeAllPrice: Rows<PriceRow> = {}
  private _exchangeAllPriceUnit: Rows<string> = { CNY: '', JPY: '', RUB: '', USD: '' }

  /** With `merge`, offers and rewards that the data doesn't name stay. */
  protected setExchangeByServerData(data: Catalogue, merge = false): void {
    const { exchangeConfig, rewardConfig, exchange, priceConfig, currencyConfig } = data
    if (exchangeConfig)
      this._exchangeConfig = { ...(merge && this._exchangeConfig), ...byId(exchangeConfig, readOffer) }
    if (rewardConfig)
      this._exchangeReward = { ...(merge && this._exchangeReward), ...byId(rewardConfig, readReward) }
    if (Array.isArray(exchange)) {
      this._serverExchangeCanPayMap = {}
      for (const entry of exchange) this.list(entry)
    }
    if (priceConfig) this._exchangeAllPrice = byId(priceConfig, row => row)
    if (currencyConfig) this._exchangeAllPriceUnit = currencyConfig
  }

  private list({ id, multiple, startTime, endTime }: CanPayEntry) {
    const offer = this.getExchangeConfigById(id)
    if (!offer) return
    if (startTime) offer.serverStartTime = Str.customDateToTimestamp(startTime)
    if (endTime) offer.serverEndTime = Str.customDateToTimestamp(endTime)
    offer.multiple = multiple ?? 0
    if (this.isExchangeInTime(offer)) this._serverExchangeCanPayMap[id] = { ...offer }
  }

  // ── all offers ──

  getExchangeConfigById(exchangeId: Id): ExchangeConfig | null {
    return this._exchangeConfig[exchangeId] ?? null
  }

  getExchangeTypeById(exchangeId: Id): GameDefine.GiftType {
    return this.getExchangeConfigById(exchangeId)?.type ?? GiftType.NONE
  }

  getExchangeConfigArrayByType(giftType: GameDefine.GiftType): ExchangeConfig[] {
    return Object.values(this._exchangeConfig).filter(({ type }) => type === giftType)
  }

  getExchangeRewardByRewardId(rewardId: Id): ExchangeReward | null {
    return this._exchangeReward[rewardId] ?? null
  }

  // ── what is on sale ──

  /** Only the end time is checked: an offer that the server lists has already started. */
  isExchangeInTime({ serverEndTime }: ExchangeConfig): boolean {
    return serverEndTime <= 0 || serverEndTime > DATA.ServerTime
  }

  /** Also finds an offer that the platform forbids. */
  getCanPayExchangeConfigById(exchangeId: Id): ExchangeConfig | null {
    const offer = this._serverExchangeCanPayMap[exchangeId]
    return offer && this.isExchangeInTime(offer) ? offer : null
  }

  getCanPayExchangeConfigArrayByType(giftType: GameDefine.GiftType): ExchangeConfig[] {
    return Object.values(this._serverExchangeCanPayMap).filter(
      offer =>
        offer.type === giftType &&
        this.isExchangeInTime(offer) &&
        !PlatformCommon.checkExchangeIdForbidden(offer.id),
    )
  }

  getFirstExchangeConfig(): ExchangeConfig | null {
    const offers = this.getCanPayExchangeConfigArrayByType(GiftType.FIRST)
    return offers.find(({ id }) => FIRST_PAY_IDS.includes(id)) ?? null
  }

  /** The only offer that needs a window with both ends. */
  getSecondExchangeConfig(): ExchangeConfig | null {
    const offer = this.getCanPayExchangeConfigArrayByType(GiftType.FIRST).find(
      ({ id }) => id === SECOND_PAY_ID,
    )
    const now = DATA.ServerTime
    return offer && offer.serverStartTime <= now && now < offer.serverEndTime ? offer : null
  }

  // ── prices ──

  getPriceKeyUseLanguage(): Exclude<keyof PriceRow, 'id'> {
    return CURRENCIES[LOCAL.CurrLang] ?? 'CNY'
  }

  /** Both are empty when either is unknown. */
  getPriceWithExchageConfig_foreign_priceId(priceId: Id): { price: string; priceUnit: string } {
    const currency = this.getPriceKeyUseLanguage()
    const price = String(this._exchangeAllPrice[priceId]?.[currency] ?? '')
    const priceUnit = this._exchangeAllPriceUnit[currency]
    return price && priceUnit ? { price, priceUnit } : { price: '', priceUnit: '' }
  }

  getPriceTextWithExchageConfigForeignPriceId(priceId: Id): string {
    if (isPortal()) return PORTAL.sign + PORTAL.rate * Number(priceId)
    const { price, priceUnit } = this.getPriceWithExchageConfig_foreign_priceId(priceId)
    return priceUnit + price
  }

  /** The price that the player reads: "$4.99". */
  getPriceWithUnit(config?: ExchangeConfig | null): string {
    if (!config) return '1'
    if (isPortal()) return PORTAL.sign + this.getPriceShow(config)
    return this.getPriceTextWithExchageConfigForeignPriceId(config.foreign_price_id)
  }

  /** The price that the platform is handed. */
  getPriceShow(config?: ExchangeConfig | null): string {
    return config ? PlatformCommon.getPayPriceShow(config.id) : '1'
  }
}

const isPortal = () => String(PlatformCommon.platformSID) === PORTAL.id

function byId<Entry extends { id?: Id }, Row>(entries: Rows<Entry>, read: (entry: Entry) => Row): Rows<Row> {
  const named = Object.values(entries).filter(entry => !Obj.isEmpty(entry?.id))
  return Object.fromEntries(named.map(entry => [entry.id, read(entry)]))
}
