/*
 * Holds the countdowns that the server sends. Each list replaces the one before, and the event
 * goes out once the new one is stored. Finished entries are filtered out on reading too, so expiry
 * needs no timer.
 */
import type { TimeDown } from '#/protocol/science'
import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { DATA } from '../clock'
import { eachEntry, type LoginSteps } from '../store'

export class TimeDowns {
  private running: TimeDown[] = []

  UpdateTimeDowns(list?: TimeDown[] | null): void {
    if (!list) return
    this.running = []
    eachEntry(list, 'updateTimeDowns::data', one => this.running.push(one))
    this.running = this.GetTimeDown()
    EVENT.emit(EventId.UpdateTimeDowns)
  }

  /** The countdowns that are still running. */
  GetTimeDown(): TimeDown[] {
    return this.running.filter(({ finishTime }) => finishTime > DATA.ServerTime)
  }

  static readonly login: LoginSteps = {
    timeDowns: (user, list) => user.UpdateTimeDowns(list),
  }
}
