import { host } from '@/engine'
import { ErrorUtils } from './ErrorUtils'

export enum eErrorTypes {
  /** A failure that was caught. */
  Catch = 'Catch',
  /** A request that the framework refused. */
  Inner = 'Inner',
  Login = 'Login',
  Server = 'Server',
}

/** The report of one failure. Unknown fields stay absent. */
export class ErrorInfo {
  errType = 'game'
  errMsgType = eErrorTypes.Catch
  /** Milliseconds since the game started. */
  timeGame = ErrorUtils.gameTime()
  timeStamp = host().now()
  playerUid?: string | number
  gameVer?: string
  wxVer?: string
  system?: string
  /** The failure. Each text is reported once in a run. */
  errMsgInfo?: unknown
  /** The guarded operation. */
  funcName?: string
  component?: string
  /** Path of the component's node. */
  node?: string
  /** Names the place and its arguments. */
  customInfo?: string

  constructor(known: Partial<ErrorInfo> = {}) {
    ErrorUtils.setupGameInfo(this)
    Object.assign(this, known)
  }

  toString(): string {
    const { errMsgType, component, funcName, node, customInfo } = this
    return [errMsgType, component, funcName, node, customInfo].filter(Boolean).join(' · ')
  }
}
