import type { Component } from '../node/Component'
import { Activity, Phase } from './activities'

/** As the number of repeats: never ends. */
export const FOREVER = Number.MAX_SAFE_INTEGER

export class Schedule extends Activity {
  readonly phase = Phase.Schedule
  private left: number
  private sinceCall = 0

  constructor(
    readonly owner: Component,
    readonly callback: (dt: number) => void,
    private readonly interval: number,
    private repeats: number,
    delay: number,
  ) {
    super(owner.node)
    this.left = delay
  }

  step(dt: number): void {
    this.left -= dt
    this.sinceCall += dt
    // Summed frame times have rounding errors; without the tolerance a call would come a frame late.
    if (this.left > 1e-9) return
    // The surplus counts towards the next call, but never brings two calls in one frame.
    this.left = Math.max(this.left + this.interval, this.interval > 0 ? -this.interval : 0)
    const elapsed = this.sinceCall
    this.sinceCall = 0
    if (this.repeats-- <= 0) this.end()
    this.callback(elapsed)
  }
}
