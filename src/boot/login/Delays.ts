import { type TimeoutHandle, TimerWrap } from '@/framework/component'

/** Named timers: setting one replaces any running timer of the same name. */
export class Delays<Name extends string> {
  private readonly running = new Map<Name, TimeoutHandle>()

  set(name: Name, seconds: number, step: () => void): void {
    this.clear(name)
    this.running.set(name, TimerWrap.setTimeout(step, seconds * 1000))
  }

  clear(...names: Name[]): void {
    for (const name of names) TimerWrap.clearTimeout(this.running.get(name))
  }

  clearAll(): void {
    this.clear(...this.running.keys())
  }
}
