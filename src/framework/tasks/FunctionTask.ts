/*
 * Wraps a synchronous call as a task: an exception is reported, then completion is announced as
 * usual, so a list moves on to its next task.
 */
import { ErrorInfo, ErrorUtils, X } from '../errors'
import { Str } from '../tool'
import { Task } from './Task'

/** Runs a function. It completes even if the function fails. */
export class FunctionTask extends Task {
  constructor(
    private readonly fun: () => void,
    private readonly target: unknown = null,
    private readonly note: string | null = null,
  ) {
    super()
  }

  /**
   * Counts as full even before `begin`, while `completed` stays false until then, so a list still
   * runs it.
   */
  override get progress(): number {
    return 1
  }

  override begin(): void {
    super.begin()
    this.begun = true
    this.done = true
    if (!Str.isEmpty(this.note)) X.info('FunctionTask', this.note)
    try {
      this.fun.call(this.target)
    } catch (error) {
      ErrorUtils.errorMessage(
        new ErrorInfo({ errMsgInfo: error, funcName: 'begin', customInfo: `FunctionTask  ${this.note}` }),
      )
    }
    this.callListener('onCompleted')
  }
}
