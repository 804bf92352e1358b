import { ErrorInfo, ErrorUtils } from '@/framework/errors'

/** A step of work that may wait for a later frame. */
export class FrameTask {
  /** Lets no other task run after it in the same frame. */
  forceInOneFrame = false

  constructor(
    readonly taskFun: (() => void) | null | undefined,
    /** Tasks are cancelled by it; several may share one. */
    readonly name: string,
  ) {}

  /** A failure is reported and goes no further. */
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
