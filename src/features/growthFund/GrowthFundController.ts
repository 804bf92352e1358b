import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { GameTools } from '@/core/tools'
import { type FundRule, parseFundRules } from '@/core/tools/rules/growthFund'
import { DATA } from '@/data'
import type { ExchangeConfig } from '@/data/offers'
import { service } from '@/framework/service'

const { GiftType } = GameDefine

/** A level's state doesn't depend on whether the fund is bought. */
export enum GrowthFundRewardState {
  UNDONE = 0,
  DONE = 1,
  RECEIVED = 2,
}
const { UNDONE, DONE, RECEIVED } = GrowthFundRewardState
const SHOWN_FIRST = [DONE, UNDONE, RECEIVED]

/** The growth fund, `service('growthFund')`: bought once, it pays gold for each listed player level. */
export class GrowthFundController {
  private rules: FundRule[] = []

  isGrowthFundBuy(): boolean {
    return service('exchange').isGrowthFundBuy()
  }

  getGrowthFundCfg(): ExchangeConfig[] {
    return service('exchange').getCanPayExchangeConfigArrayByType(GiftType.GROWTH_FUND)
  }

  buyGrowthFund(): boolean {
    return service('exchange').payByGiftType(GiftType.GROWTH_FUND, 'ExBuyGrowthFund')
  }

  buyAdvanceGiftFund(): boolean {
    return service('exchange').payByGiftType(GiftType.AdvanceGift, 'ExBuyAdvanceGift')
  }

  buyLuxuryGiftFund(): boolean {
    return service('exchange').payByGiftType(GiftType.LuxuryGift, 'ExBuyLuxuryGift')
  }

  /** Read again while empty, because the first question may come before the tables. */
  getConfigData(): readonly FundRule[] {
    if (this.rules.length === 0)
      this.rules = parseFundRules(GameTools.getDataConfigData(SETTING.growthFundRules))
    return this.rules
  }

  /** What can be claimed, then what lies ahead, then what was claimed; each by level. */
  getDisplayOrder(): FundRule[] {
    const group = ({ level }: FundRule) => SHOWN_FIRST.indexOf(this.getRewardStateByLevel(level))
    return [...this.getConfigData()].sort((a, b) => group(a) - group(b) || a.level - b.level)
  }

  getRewardStateByLevel(level: number): GrowthFundRewardState {
    const { Level, GrowthFundGet } = DATA.UserData
    if (Level < level) return UNDONE
    return GrowthFundGet.some(claimed => Number(claimed) === level) ? RECEIVED : DONE
  }

  ifHaveCanGet(): boolean {
    return this.claimable().length > 0
  }

  /** With `checkState`, only of the levels that can be claimed. */
  getGoldNums(checkState = false): number {
    return (checkState ? this.claimable() : this.getConfigData()).reduce((sum, { gold }) => sum + gold, 0)
  }

  private claimable() {
    return this.getConfigData().filter(({ level }) => this.getRewardStateByLevel(level) === DONE)
  }
}
