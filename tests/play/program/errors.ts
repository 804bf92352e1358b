import { ErrorUtils } from '@/framework/errors'

/** Tells the listener of every error record that the client writes, repeated ones too. */
export function onError(listener: (text: string) => void): void {
  const report = ErrorUtils.errorMessage.bind(ErrorUtils)
  ErrorUtils.errorMessage = info => {
    const { errMsgInfo: error } = info
    listener(`${info}: ${error instanceof Error ? error.stack : error}`)
    report(info)
  }
}
