import { ENGINE_CALLBACK, ErrorUtils } from '@/framework/errors'

/**
 * Tells the listener of every error record that the client writes, repeated ones too. `isStray` says that no code of the
 * game has caught the error.
 */
export function onError(listener: (text: string, isStray: boolean) => void): void {
  const report = ErrorUtils.errorMessage.bind(ErrorUtils)
  ErrorUtils.errorMessage = info => {
    const { errMsgInfo: error } = info
    const text = `${info}: ${error instanceof Error ? error.stack : error}`
    listener(text, info.customInfo === ENGINE_CALLBACK)
    report(info)
  }
}
