import { clearTimer, setTimer } from '@/engine'

/** The one chain of retries of a kind of request: a new wait takes the place of the one before. */
export class Retries {
  private timer: number | undefined

  after(ms: number, again: () => void): void {
    this.stop()
    this.timer = setTimer(again, ms)
  }

  stop(): void {
    if (this.timer !== undefined) clearTimer(this.timer)
    this.timer = undefined
  }
}
