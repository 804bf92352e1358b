import { type TimeoutHandle, TimerWrap } from '@/framework/component'
import type { FMessage } from '@/framework/messages'

/** The wall-clock timers of one battle. None outlives `clear`, so none reaches the next battle. */
export class BattleClock {
  private readonly pending = new Set<TimeoutHandle>()

  /** `speed` gives the replay's present speed. A running timer keeps the speed it began with. */
  constructor(readonly speed: () => number) {}

  /** `ms` are those of speed 1. */
  after(ms: number, step: () => void): void {
    this.afterFixed(ms / this.speed(), step)
  }

  /** The same for a table's seconds; without a delay the step runs at once. */
  delayed(seconds: number, step: () => void): void {
    if (seconds > 0) this.after(1000 * seconds, step)
    else step()
  }

  /** At any speed. */
  afterFixed(ms: number, step: () => void): void {
    const handle = TimerWrap.setTimeout(() => {
      this.pending.delete(handle)
      step()
    }, ms)
    this.pending.add(handle)
  }

  /** Keeps the battle queue waiting at this message. Returns what its handler answers. */
  hold(message: FMessage, ms: number): false {
    this.after(ms, () => message.complete())
    return false
  }

  clear(): void {
    for (const handle of this.pending) TimerWrap.clearTimeout(handle)
    this.pending.clear()
  }
}
