import { DAY } from '@/core/const/time'
import { host } from '@/engine'
import { ErrorReport } from '@/framework/reports'

/**
 * The game's time is the server's: the device's clock plus the difference that the server last reported. Its days are the
 * server's as well, wherever the phone is; only dates that the player reads are those of his own time zone.
 */
export class ServerClock {
  private _TimeDelay = 0
  /** When some day of the server begins. */
  private midnight = 0
  /** Seconds that the server's clock is ahead of UTC. The times that it writes as text are by that clock. */
  utcOffset = 0

  /** Whole seconds since 1970: the time of all records. */
  get ServerTime(): number {
    return this._TimeDelay + this.getLocalTime
  }

  /** The same with its fraction. */
  get ServerFloatTime(): number {
    return this._TimeDelay + this.getfLocalTime
  }

  /** The device's milliseconds, for measuring how long something took. */
  get ClientTime(): number {
    return host().now()
  }

  /** The device's seconds. */
  get getLocalTime(): number {
    return Math.floor(host().now() / 1000)
  }

  get getfLocalTime(): number {
    return host().now() / 1000
  }

  /** When the server's day that holds this second began. */
  dayStart(second = this.ServerTime): number {
    return second - ((((second - this.midnight) % DAY) + DAY) % DAY)
  }

  /** When the server's next day begins. */
  get nextDay(): number {
    return this.dayStart() + DAY
  }

  /** Takes over when the server's next day begins and how far its clock is from UTC, both in seconds. */
  UpdateServerDay(nextDay = 0, utcOffset = 0): void {
    this.midnight = nextDay
    this.utcOffset = utcOffset
  }

  /** Takes over the server's time in seconds. */
  UpdateServerTime(seconds: unknown): void {
    ErrorReport.saveLoginErrorDetailIfData(seconds, 'UpdateServerTime serverTime')
    const time = Number.parseFloat(String(seconds))
    if (Number.isFinite(time)) this._TimeDelay = time - this.getLocalTime
  }
}
