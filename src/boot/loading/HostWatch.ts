const MEMORY = 60_000
const SHORTEST_TROUBLE = 30_000
const MANY = 50

/** Counts failed loads to detect a failing asset host. */
export class HostWatch {
  private failures: number[] = []

  /** Records a failure at `now`, in milliseconds. Returns true when it is time to switch hosts. */
  failed(now: number): boolean {
    this.failures = [...this.failures.filter(time => now - time <= MEMORY), now]
    const isTrouble = this.failures.length >= MANY && now - this.failures[0]! > SHORTEST_TROUBLE
    if (isTrouble) this.failures = []
    return isTrouble
  }
}
