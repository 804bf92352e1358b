import type { LoginReply, PushOf } from '#/protocol'
import type { Catalogue } from '#/protocol/offers'
import type { LimitedShelf } from '#/protocol/shop'
import type { TimeCard } from '#/protocol/timeCards'
import { type RowOf, TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { Obj } from '@/framework/tool'
import { eachEntry, type LoginSteps } from '../store'
import { LimitedShopData } from './LimitedShopData'

declare module '@/framework/events' {
  interface EventValues {
    VIP_DATA_CHANGE: []
  }
}

/** What the player has bought, and what that leaves to buy or to collect. */
export class Purchases {
  LimitedShopData = new LimitedShopData()
  /** How often each row of the shops was bought; a row that is missing never was. */
  shopBuyLimitMapping: Record<string, number> = {}
  TimeCards: TimeCard[] = []
  VipExp = 0
  VipLevel = 0
  /** The packs of VIP levels that were bought. */
  AlreadyBuys: number[] = []
  firstChargeBenefit: PushOf<'PUSH_FIRST_CHARGE_BENEFIT_CHANGE'> | null = null
  /** Above 0 once the growth fund was bought. */
  GrowthFundOpen = 0
  /** The player levels whose payment was taken. */
  GrowthFundGet: number[] = []
  /** Rows of the table "exchange". */
  ExchangeList: (RowOf<'exchange'> & { server_multiple: number })[] = []

  UpdateLimitedShopData(data?: LimitedShelf | null): void {
    this.LimitedShopData.UpdateData(data)
  }

  updateShopBuyLimit(list?: LoginReply['shoplimit'] | null): void {
    if (!list) return
    const bought: Record<string, number> = {}
    eachEntry(list, 'updateShopBuyLimit::shoplimit', ({ shopId, buyTimes }) => {
      bought[shopId] = buyTimes
    })
    this.shopBuyLimitMapping = bought
  }

  updateTimeCards(list?: TimeCard[] | null): void {
    this.TimeCards = []
    eachEntry(list, 'updateTimeCards::timecards', ({ cardId, endTime, nextRewardTime }) => {
      if (![cardId, endTime, nextRewardTime].some(Obj.isEmpty))
        this.TimeCards.push({ cardId: Number(cardId), endTime, nextRewardTime })
    })
  }

  /** Takes what the data has; a level or experience of 0 is none. */
  updateVipData({ vipExp, vipLevel, alreadyBuys }: PushOf<'PUSH_VIP_CHANGE'>): void {
    this.VipExp = vipExp || this.VipExp
    this.VipLevel = vipLevel || this.VipLevel
    this.AlreadyBuys = alreadyBuys ?? this.AlreadyBuys
    EVENT.emit('VIP_DATA_CHANGE')
  }

  updateFirstChargeBenefitData(data: PushOf<'PUSH_FIRST_CHARGE_BENEFIT_CHANGE'>): void {
    this.firstChargeBenefit = data
  }

  updateGrowthFund(data?: PushOf<'PUSH_GROWTH_FUND'> | null): void {
    this.GrowthFundOpen = data?.isOpen ?? 0
    this.GrowthFundGet = data?.hasGot ?? []
  }

  UpdateExchange(list?: Catalogue['exchange'] | null): void {
    if (!list) return
    this.ExchangeList = []
    for (const { id, multiple } of list) {
      const row = TABLE.getTableDataById('exchange', String(id))
      if (row) this.ExchangeList.push({ ...row, server_multiple: multiple ?? 0 })
    }
  }

  static readonly login: LoginSteps = {
    timeLimitShop: (user, data) => user.UpdateLimitedShopData(data),
    timecards: (user, list) => user.updateTimeCards(list),
    growFund: (user, data) => user.updateGrowthFund(data),
    shoplimit: (user, list) => user.updateShopBuyLimit(list ?? []),
    vip: (user, _, reply) => {
      user.VipExp = reply.vipExp ?? user.VipExp
      user.VipLevel = reply.vipLevel ?? user.VipLevel
      user.updateVipData(reply)
    },
  }
}
