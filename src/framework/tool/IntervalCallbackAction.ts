import { type Node, TimedAction } from '@/engine'

type Callback<Data> = (node: Node, data: Data) => void

/** Moves nothing itself: calls back at an interval while other actions run beside it. */
export class IntervalCallbackAction<Data = undefined> extends TimedAction {
  private lastCall = 0

  /** `duration` and `interval` in seconds; the first call comes after one interval. */
  static intervalCallback<Data = undefined>(
    duration: number,
    interval: number,
    callback: Callback<Data>,
    owner?: unknown,
    data?: Data,
  ): IntervalCallbackAction<Data> {
    return new IntervalCallbackAction(duration, interval, callback, owner, data as Data)
  }

  private constructor(
    duration: number,
    private readonly interval: number,
    private readonly callback: Callback<Data>,
    private readonly owner: unknown,
    private readonly data: Data,
  ) {
    super(duration)
  }

  override startWithTarget(node: Node): void {
    super.startWithTarget(node)
    this.lastCall = 0
  }

  update(progress: number): void {
    const elapsed = progress * this.duration
    if (elapsed - this.lastCall < this.interval) return
    this.lastCall = elapsed
    this.callback.call(this.owner, this.target!, this.data)
  }
}
