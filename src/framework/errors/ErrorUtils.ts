import { host, type Node } from '@/engine'
import type { ErrorInfo } from './ErrorInfo'
import { withoutSecrets } from './withoutSecrets'
import { X } from './X'

type Hook = (info: ErrorInfo) => void

const LONGEST_TEXT = 200

/** Where every caught failure ends up: in the log, and once per message in the report. */
export class ErrorUtils {
  private static readonly _gameStartTime = host().now()
  private static readonly _errorMap = new Set<string>()
  private static _setupGameInfoFunc: Hook | null = null
  private static _errorMessageFunc: Hook | null = null

  /** `gameInfo` adds what is known of player and device to each new record; `report` sends a record. */
  static setupFunction(gameInfo: Hook, report: Hook): void {
    this._setupGameInfoFunc = gameInfo
    this._errorMessageFunc = report
  }

  static setupGameInfo(info: ErrorInfo): void {
    this._setupGameInfoFunc?.(info)
  }

  static gameTime(): number {
    return host().now() - this._gameStartTime
  }

  static errorMessage(info: ErrorInfo): void {
    X.error(info, info.errMsgInfo)
    info.errMsgInfo = reportable(info.errMsgInfo)
    info.customInfo = reportable(info.customInfo)
    const key = String(info.errMsgInfo)
    if (this._errorMap.has(key)) return
    this._errorMap.add(key)
    this._errorMessageFunc?.(info)
  }

  /** The names of the node and of up to five above it: "Canvas/Panel/list/row". */
  static getNodeName(node: Node | null | undefined): string {
    if (!node) return 'null'
    if (!node.isValid) return 'Already Destory'
    const names = [node.name]
    for (let above = node.parent; above?.isValid && names.length < 6; above = above.parent)
      names.unshift(above.name)
    return names.join('/')
  }

  static getComponentName(component: { name?: string } | null | undefined): string {
    return component?.name ?? ''
  }
}

/** Texts are cut. Errors and other thrown values stay whole: who sends the report turns them into text. */
const reportable = <T>(value: T): T =>
  typeof value === 'string' ? (withoutSecrets(value).slice(0, LONGEST_TEXT) as T) : value
