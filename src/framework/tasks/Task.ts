import { host } from '@/engine'
import { type TimeoutHandle, TimerWrap } from '../component'
import { ErrorInfo, ErrorUtils, FWSEnv, X } from '../errors'
import { Str } from '../tool'

export interface TaskListener {
  /** Receives the reporting task and the task concerned; they differ when a list reports a failed child. */
  handler: (sender: Task, task: Task) => void
  target?: unknown
  data?: unknown
}

type Notice = 'onBegin' | 'onProgress' | 'onCompleted' | 'onError'

/**
 * A piece of asynchronous work. A derived task overrides `begin`: it calls the inherited one, returns if it has
 * `begun` already, sets that, starts its work, and reports by `callListener`. It never retries by itself: its
 * owner resets it and begins it again.
 */
export class Task {
  logEnabled = false
  /** How often the owner may retry; 0 is without a bound. */
  retryMax = 0
  retryCounter = 0
  /** The owner's time limit in milliseconds; it can only lengthen the task's own. */
  customOverTime = 0
  beginTimer = 0
  endTimer = 0

  onBegin: TaskListener | null = null
  onProgress: TaskListener | null = null
  /** Notified at most once between two resets. */
  onCompleted: TaskListener | null = null
  /** Also notified on a timeout. The work continues and may still complete. */
  onError: TaskListener | null = null

  protected begun = false
  protected done = false
  private delivered = false
  private watch: TimeoutHandle | null = null

  constructor(public text: string | null = 'Task') {}

  get alreadyBegin(): boolean {
    return this.begun
  }

  get completed(): boolean {
    return this.done
  }

  get alreadyCompleted(): boolean {
    return this.done
  }

  /** 0 to 1. */
  get progress(): number {
    return this.completed ? 1 : 0
  }

  /** Milliseconds from beginning to completion, or -1. */
  get useTime(): number {
    return this.beginTimer > 0 && this.endTimer > 0 ? this.endTimer - this.beginTimer : -1
  }

  /** The time limit in milliseconds; 0 is none. */
  getOverTimeSetting(): number {
    return 0
  }

  begin(): void {
    this.beginTimer = host().now()
    this.startOverTimeCheck()
    this.callListener('onBegin')
  }

  /** Makes the task ready to begin again, with the same listeners. */
  reset(): void {
    this.begun = false
    this.done = false
    this.delivered = false
    this.retryCounter++
  }

  /** Stops all notifications, though work in progress is not aborted. */
  cancel(): void {
    this.begun = false
    this.done = false
    this.onBegin = this.onProgress = this.onCompleted = this.onError = null
  }

  /** Restarts the timeout; calling it after each step turns it into an inactivity timeout. */
  startOverTimeCheck(): void {
    TimerWrap.clearTimeout(this.watch)
    const limit = Math.max(this.getOverTimeSetting(), this.customOverTime)
    this.watch = limit > 0 ? TimerWrap.setTimeout(() => this.overTime(), limit) : null
  }

  callListener(notice: Notice, task: Task = this): void {
    if (notice === 'onCompleted') {
      if (this.delivered) return
      this.finish()
    }
    const listener = this[notice]
    try {
      listener?.handler?.call(listener.target, this, task)
    } catch (error) {
      ErrorUtils.errorMessage(
        new ErrorInfo({ errMsgInfo: error, funcName: 'callListener', customInfo: 'FWSTask Error' }),
      )
    }
  }

  /** Added to the label in logs. */
  toStringAddon(): string {
    return ''
  }

  toString(useAddon = false): string {
    return (this.text ?? 'Task') + (useAddon ? this.toStringAddon() : '')
  }

  private finish() {
    if (FWSEnv.DEBUG_REMOTE_LOADER_OVER_TIME_MODE) TimerWrap.clearTimeout(this.watch)
    this.delivered = true
    this.done = true
    this.begun = false
    this.endTimer = host().now()
    if (this.logEnabled) X.log(Str.format('(Loading) 耗时: {0} ms - {1}', this.useTime, this.toString(true)))
  }

  private overTime() {
    if (this.completed) return
    X.log('Task超时', host().now() - this.beginTimer, this.toString(true))
    this.callListener('onError')
  }
}
