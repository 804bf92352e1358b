export { ErrorInfo, eErrorTypes } from './ErrorInfo'
export { ErrorUtils } from './ErrorUtils'
export { FWSEnv } from './FWSEnv'
export { X } from './X'
