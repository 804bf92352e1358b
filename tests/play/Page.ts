import type { Host } from '@/engine'

/** The world's clock as one client hears it. Closed, it calls that client no more. */
export class Page implements Host {
  private open = true

  constructor(private readonly host: Host) {}

  close(): void {
    this.open = false
  }

  now() {
    return this.host.now()
  }

  timeZoneOffset(time?: number) {
    return this.host.timeZoneOffset(time)
  }

  random() {
    return this.host.random()
  }

  setTimer(callback: () => void, ms: number, repeat: boolean) {
    return this.host.setTimer(() => this.open && callback(), ms, repeat)
  }

  clearTimer(id: number) {
    this.host.clearTimer(id)
  }

  eachRefresh(callback: (now: number) => void) {
    this.host.eachRefresh(now => this.open && callback(now))
  }
}
