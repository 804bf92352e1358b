const MEMORY = 60_000
const SHORTEST_TROUBLE = 30_000
const MANY = 50

/** Counts failed loads: many of them over a while mean that the host of the files is to blame. */
export class HostWatch {
  private failures: number[] = []

  /** `now` in milliseconds. True when it is time to ask another host. */
  failed(now: number): boolean {
    this.failures = [...this.failures.filter(time => now - time <= MEMORY), now]
    const isTrouble = this.failures.length >= MANY && now - this.failures[0]! > SHORTEST_TROUBLE
    if (isTrouble) this.failures = []
    return isTrouble
  }
}
