import { host } from '@/engine'
import { ErrorReport } from '@/framework/reports'

/** The game's time is the server's: the device's clock plus the difference that the server last reported. */
export class ServerClock {
  private _TimeDelay = 0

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

  /** Takes over the server's time in seconds. */
  UpdateServerTime(seconds: unknown): void {
    ErrorReport.saveLoginErrorDetailIfData(seconds, 'UpdateServerTime serverTime')
    const time = Number.parseFloat(String(seconds))
    if (Number.isFinite(time)) this._TimeDelay = time - this.getLocalTime
  }
}
