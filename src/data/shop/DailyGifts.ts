import type { CardsUpdate } from '#/protocol/eventGames'
import type { TimeReward } from '#/protocol/gifts'
import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { Obj } from '@/framework/tool'
import type { LoginSteps } from '../store'

const DAYS = [1, 2, 3, 4, 5, 6, 7]

/** A day of the sign-in. */
enum Day {
  Ready = 1,
  Taken = 2,
}

/** The daily sign-in gifts, the online-time gifts and the card game. */
export class DailyGifts {
  /** The seven days of the sign-in: 1 its gift is ready, 2 it was taken. */
  SevenDayData: Record<number, number | undefined> = {}
  /** Online-time gifts claimed so far, and when the wait for the next one began. */
  timeReward: { times: number; rewardTime: number } | null = null
  /** The pictures of the open cards by their places, and how often cards can still be bought or laid anew. */
  ActivityReverseCardData: {
    reset_times?: number
    open_positions?: Record<number, number>
    surplus_buy_times?: number
  } = {}

  UpdateSigns(data?: Record<number, number> | null): void {
    if (data) for (const day of DAYS) this.SevenDayData[day] = data[day]
  }

  SevenDaySign(day: number): void {
    this.SevenDayData[day] = Day.Taken
    EVENT.emit(EventId.ActivityDataUpdate)
  }

  CheckHaveSevenDayReward(): boolean {
    return DAYS.some(day => this.SevenDayData[day] === Day.Ready)
  }

  CheckSevenDayRewardFinished(): boolean {
    return DAYS.every(day => this.SevenDayData[day] === Day.Taken)
  }

  updateTimeReward(data?: TimeReward | null): void {
    const whole = !Obj.isEmpty(data?.times) && !Obj.isEmpty(data?.rewardTime)
    this.timeReward = whole ? { times: data!.times, rewardTime: data!.rewardTime } : null
    if (whole) EVENT.emit(EventId.UpdateTimeReward)
  }

  /** `reset` turns all cards over again before those of the data open. */
  updateReverseCard(data: CardsUpdate, reset = false): void {
    const known = this.ActivityReverseCardData
    known.reset_times = data.reset_times ?? known.reset_times ?? 0
    known.open_positions = reset ? {} : (known.open_positions ?? {})
    for (const { combine_index, icon_id } of data.open_positions ?? [])
      known.open_positions[combine_index] = icon_id
    known.surplus_buy_times = data.surplus_buy_times ?? known.surplus_buy_times ?? 0
  }

  static readonly login: LoginSteps = {
    signs: (user, data) => user.UpdateSigns(data),
    timeReward: (user, data) => user.updateTimeReward(data),
  }
}
