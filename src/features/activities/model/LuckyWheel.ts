/*
 * Answers what a spin costs and how many are left, from the settings and from counters that the
 * server sends. `casinoQuery` and the reply to a spin replace the counters; until the first reply
 * they are all 0. A spin passes the checks in `casinoTrunGetReward`, is sent by `doCasinoTurn`,
 * and ends in `casinoRewardhandler`, which finds the slots that were won and announces them.
 */
import type { Reward } from '#/protocol'
import { MvcMsgs } from '@/core/const'
import { KnownItem } from '@/core/const/items'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import { type RewardBaseItem, RewardConverter } from '@/data/rewards'
import { withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { objectsOf, readFields } from './records'

const { Names, send } = MvcMsgs
const TICKET = KnownItem.wheelTicket
/** `lastFreeTime` is in milliseconds. */
const COUNTERS = { dayFreeCount: 0, dayCount: 0, lastFreeTime: 0 }

const converter = new RewardConverter()

/** The lucky wheel's prices, the day's counters and its spins. */
export class LuckyWheel {
  /**
   * Replaced as a whole, never written into, because it starts as the shared `COUNTERS`, which
   * `readFields` also needs unchanged.
   */
  private counters = COUNTERS

  getCasinoPrice(): [one: number, ten: number] {
    return [setting(SETTING.wheelSpinPrice), setting(SETTING.wheelTenSpinsPrice)]
  }

  getCasinoLeftTime(): number {
    return setting(SETTING.wheelSpinsADay) - this.counters.dayCount
  }

  /** In milliseconds. */
  getCasinoNextFreeTime(): number {
    // The setting is in seconds, hence the 1000.
    return this.counters.lastFreeTime + 1000 * setting(SETTING.wheelFreeSpinSeconds)
  }

  /** 0 while a free spin waits. */
  getCasinoOneCost(): number {
    // Needs both a free spin left today and the wait to be over. `ServerTime` is in seconds: after
    // a free spin at 5,000,000 ms and a wait of 600 s, the next is free once `ServerTime` reaches
    // 5600.
    const isFree =
      this.counters.dayFreeCount < setting(SETTING.wheelFreeSpinsADay) &&
      this.getCasinoNextFreeTime() <= 1000 * DATA.ServerTime
    return isFree ? 0 : setting(SETTING.wheelSpinPrice)
  }

  /** The slots of the wheel. */
  getCasinoConfigReward(): RewardBaseItem[] {
    const reward = converter.convertClientConfigRewardToCommonRewardById(setting(SETTING.wheelReward))
    return reward ? converter.convertCommonRewardToArr(reward) : []
  }

  casinoQuery(): void {
    NET.send(RequestId.CASINO_QUERY, {}, ({ data }) => {
      if (!data) return
      this.counters = readFields(COUNTERS, data)
      send(Names.MVC_CASINO_TURN_QUERY)
    })
  }

  /** 1 spins once, 2 ten times. True when the spin was sent. */
  casinoTrunGetReward(type: number): boolean {
    const { UserData } = DATA
    const [spins, price] =
      type === 1 ? [1, this.getCasinoOneCost()] : [10, setting(SETTING.wheelTenSpinsPrice)]
    // With 4 spins left a single spin passes, but ten are refused as a whole.
    const isCapped = this.getCasinoLeftTime() < spins
    // Tickets or gold suffice, but aren't added up: 9 tickets don't lower the gold needed for ten
    // spins. A free spin has price 0 and so is never short.
    const isShort = UserData.getItemAmount(TICKET) < spins && UserData.Resource.Gold < price
    // A single spin names the cap first, ten spins the money.
    if (isCapped && (spins === 1 || !isShort)) tip('activitySpin006')
    else if (isShort) withService('freeGold', offer => offer.ShowView())
    else this.doCasinoTurn(type)
    return !isCapped && !isShort
  }

  showPrizes(rewards: Reward[]): void {
    UI.OpenUI('HeroRecruitResultPopup', { rewards, type: 2 })
  }

  private doCasinoTurn(type: number) {
    NET.send(RequestId.CASINO_GET_REWARD, { type }, ({ data }) => {
      if (!data) return void send(Names.MVC_CASINO_TURN_FAIL)
      this.counters = readFields(COUNTERS, data)
      // The reward may be one object, a list or absent; `flat` makes a list of each.
      this.casinoRewardhandler(objectsOf([data.reward ?? []].flat()))
    })
  }

  private casinoRewardhandler(rewardArr: Reward[]) {
    // Pairs each slot with its index, which would be lost in the filtering below.
    const slots = [...this.getCasinoConfigReward().entries()]
    // A prize that fits slots 2 and 5 gives both indexes, and one that fits no slot gives none, so
    // `indexArr` can differ in length from `rewardArr`.
    const indexArr = rewardArr
      .flatMap(reward =>
        converter.convertCommonRewardToArr(converter.convertServerRewardToCommonReward(reward)),
      )
      .flatMap(won =>
        slots.filter(([, slot]) => slot.rewardType === won.rewardType && slot.configId === won.configId),
      )
      .map(([index]) => index)
    // A listener that shows the prizes itself sets `isSeen` on the message's data. It has to do so
    // while `send` runs, since the flag is read right after.
    const { data } = send(Names.MVC_CASINO_TURN_RESULT, { indexArr, rewardArr, isSeen: false })
    if (!data.isSeen) this.showPrizes(rewardArr)
  }
}
