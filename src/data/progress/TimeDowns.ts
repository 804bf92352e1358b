import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { DATA } from '../clock'
import { eachEntry, type LoginSteps } from '../store'

/** A countdown of the server. */
export interface TimeDown extends Record<string, any> {
  /** Server seconds. */
  finishTime: number
}

export class TimeDowns {
  private running: TimeDown[] = []
  /** The state of the mine, as the server tells it. */
  StrengthenData?: Record<string, any>

  UpdateTimeDowns(list?: TimeDown[] | null): void {
    if (!list) return
    this.running = []
    eachEntry(list, 'updateTimeDowns::data', one => this.running.push(one))
    this.running = this.GetTimeDown()
    EVENT.emit(EventId.UpdateTimeDowns)
  }

  /** Those that still run. */
  GetTimeDown(): TimeDown[] {
    return this.running.filter(({ finishTime }) => finishTime > DATA.ServerTime)
  }

  SetStrengthenData(data?: Record<string, any>): void {
    this.StrengthenData = data
  }

  static readonly login: LoginSteps = {
    timeDowns: (user, list) => user.UpdateTimeDowns(list),
    userMine: (user, data) => user.SetStrengthenData(data),
  }
}
