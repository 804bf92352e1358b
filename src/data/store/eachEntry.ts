import { ErrorInfo, ErrorUtils, eErrorTypes } from '@/framework/errors'
import { ErrorReport } from '@/framework/reports'

/** For a record from the server that can't be used: it is left out, and the rest goes on. */
export function reportBad(record: string, reason: unknown): void {
  const { Login } = eErrorTypes
  ErrorUtils.errorMessage(new ErrorInfo({ errMsgType: Login, errMsgInfo: reason, customInfo: record }))
}

/** Uses the entries of a server's list in order. One that is missing or fails is reported and skipped. */
export function eachEntry<T>(list: Iterable<T> | null | undefined, place: string, use: (entry: T) => void) {
  let index = -1
  for (const entry of list ?? []) {
    index++
    try {
      if (entry === null || entry === undefined)
        ErrorReport.saveLoginErrorDetailIfData(entry, `${place}[${index}]`)
      else use(entry)
    } catch (error) {
      reportBad(`${place}[${index}]`, error)
    }
  }
}
