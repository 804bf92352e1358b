import type { Promotion } from '#/protocol/account'
import type { FreeCoins } from '#/protocol/share'
import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { type LoginSteps, recordsOf } from '../store'
import { FreeCoinData } from './FreeCoinData'
import { PromotionData } from './PromotionData'

/** Gold and gifts for shares, videos and visits to other games. */
export class FreeGold {
  FreeCoinData = new FreeCoinData()
  /** Videos watched for gold, at the two places that offer it. */
  GoldVideoCount = 0
  GoldAddVideoCount = 0
  /** Above 0 once the welcome reward has been taken. */
  IsGetMunitions = 0
  PromotionList: PromotionData[] = []

  UpdateFreeCoin(data?: FreeCoins | null): void {
    this.FreeCoinData.UpdateData(data)
    EVENT.emit(EventId.UpdateFreeCoin)
  }

  updateGoldVideoCount(count: number): void {
    this.GoldVideoCount = count
    EVENT.emit(EventId.UpdateFreeCoin)
  }

  UpdateGoldADDVideoCount(count: number): void {
    this.GoldAddVideoCount = count
    EVENT.emit(EventId.UpdateFreeCoin)
  }

  updateGetMunitions(value: number): void {
    this.IsGetMunitions = value
  }

  UpdatePromotionsData(list?: Promotion[] | null): void {
    this.PromotionList = recordsOf(list, 'promotion', data => new PromotionData(data))
  }

  static readonly login: LoginSteps = {
    coinBox: (user, data) => user.UpdateFreeCoin(data),
    isGetMunitions: (user, value) => user.updateGetMunitions(value ?? 0),
    goldVideoCount: (user, count) => user.updateGoldVideoCount(count ?? 0),
    goldVideoTimeCount: (user, count) => user.UpdateGoldADDVideoCount(count ?? 0),
  }
}
