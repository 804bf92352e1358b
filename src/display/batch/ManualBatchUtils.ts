import { X } from '@/framework/errors'

type Write = (message: string) => void

let writeError: Write = message => X.error(message)
let writeLog: Write = message => X.warn(message)

/** Where the batched sprites report; a picture that can't be drawn never stops the others. */
export const ManualBatchUtils = {
  setup(errorFunc: Write, logFunc: Write): void {
    writeError = errorFunc
    writeLog = logFunc
  },
  error: (message: string): void => writeError(`ManualBatchError:${message}`),
  log: (message: string): void => writeLog(`ManualBatchLog:${message}`),
}
