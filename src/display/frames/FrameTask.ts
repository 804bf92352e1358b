import { ErrorInfo, ErrorUtils } from '@/framework/errors'

/** A step of work that may wait for a later frame. */
export class FrameTask {
  /** Lets no other task run after it in the same frame. */
  forceInOneFrame = false

  constructor(
    readonly taskFun: (() => void) | null | undefined,
    /** The key by which tasks are cancelled; several tasks may share one. */
    readonly name: string,
  ) {}

  /** Runs the task; an exception is reported and not rethrown. */
  run(): void {
    try {
      this.taskFun?.()
    } catch (error) {
      ErrorUtils.errorMessage(
        new ErrorInfo({ errMsgInfo: error, funcName: this.name, customInfo: 'FrameTask Error' }),
      )
    }
  }
}
