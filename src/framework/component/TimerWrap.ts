import { clearTimer, setTimer } from '@/engine'
import { ErrorInfo, ErrorUtils, eErrorTypes } from '../errors'

/** A pending time-out; its number is -1 once it was cleared. */
export class TimeoutHandle {
  constructor(
    readonly handle: number,
    public handleIdx: number,
  ) {}
}

/** One-shot timers of the wall clock whose failures are reported. */
export class TimerWrap {
  private static readonly _handleMap = new Map<number, TimeoutHandle>()
  private static lastIdx = 0

  /** Runs the callback once after `ms`. The owner only names the record of a failure: it may be dead by then. */
  static setTimeout(callback: () => void, ms = 0, owner: { name?: string } | null = null): TimeoutHandle {
    const idx = ++this.lastIdx
    const run = () => {
      try {
        callback?.()
      } catch (error) {
        ErrorUtils.errorMessage(
          new ErrorInfo({
            errMsgInfo: error,
            funcName: 'setTimeout',
            component: ErrorUtils.getComponentName(owner),
            customInfo: `回调函数错误 time:${ms}`,
          }),
        )
      } finally {
        this._handleMap.delete(idx)
      }
    }
    const handle = new TimeoutHandle(setTimer(run, ms), idx)
    this._handleMap.set(idx, handle)
    return handle
  }

  static clearTimeout(handle: TimeoutHandle | null | undefined): void {
    if (!handle) return
    if (!(handle instanceof TimeoutHandle)) {
      const errMsgInfo = 'clearTimeout error 没与setTimeout配对使用'
      return ErrorUtils.errorMessage(new ErrorInfo({ errMsgType: eErrorTypes.Inner, errMsgInfo }))
    }
    if (!this._handleMap.delete(handle.handleIdx)) return
    clearTimer(handle.handle)
    handle.handleIdx = -1
  }
}
