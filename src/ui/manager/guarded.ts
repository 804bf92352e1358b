import { ErrorInfo, ErrorUtils } from '@/framework/errors'
import type { UIDataInfo } from '../panels'

/** Reports a panel that fails to draw itself, so that the others still show. */
export function guarded(entry: UIDataInfo, draw: () => void): void {
  try {
    draw()
  } catch (error) {
    ErrorUtils.errorMessage(
      new ErrorInfo({
        errMsgInfo: `'${error}'`,
        funcName: `ShowUI ${entry.name}`,
        customInfo: `'${JSON.stringify(entry)}'`,
      }),
    )
  }
}
