import { GLOBAL } from '@/data'
import { EngineWrap } from '@/framework/component'
import {
  ErrorInfo,
  ErrorUtils,
  fieldsWithoutSecrets,
  reportEngineFailures,
  withoutSecrets,
} from '@/framework/errors'
import { service, serviceInUse } from '@/framework/service'

declare global {
  /** Called by the host app to report its own errors. */
  var sendErrorInfoToBi: ((errStr: string, customInfo: string) => void) | undefined
}

/** Replacements for characters that are special in the analytics text that embeds the record. */
const SIGNS: Record<string, string> = { '"': '@', '{': '#-', '}': '-#' }
/** Maximum number of replacements per character. */
const MOST_SIGNS = 49

/** From now on every caught error is reported, once. */
export function setupErrorSystem(): void {
  EngineWrap.bindEditorEvent()
  reportEngineFailures()
  ErrorUtils.setupFunction(nameClient, report)
  globalThis.sendErrorInfoToBi = (errMsgInfo, customInfo) => {
    showDeveloper(errMsgInfo, customInfo)
    report(new ErrorInfo({ errMsgInfo, customInfo, funcName: 'mainLoop' }))
  }
}

/** Shows an error in developer builds. While one is read, others don't replace it: mostly they follow from it. */
function showDeveloper(...lines: string[]) {
  if (!GLOBAL.isDevelop || GLOBAL.OnlineServer) return
  const ui = serviceInUse('ui')
  if (ui && !ui.isAsked('ErrorMsgPanel')) ui.OpenUI('ErrorMsgPanel', lines.join('\n'))
}

function nameClient(info: ErrorInfo) {
  info.playerUid = GLOBAL.accountId
  info.gameVer = GLOBAL.Game_Version
  info.wxVer = globalThis.systemInfo?.version
  info.system = globalThis.systemInfo?.system
}

function report(info: ErrorInfo) {
  try {
    const told = { ...info, errMsgInfo: messageOf(info.errMsgInfo) }
    showDeveloper(...Object.entries(told).map(([name, value]) => `${name}:${value}`))
    const fields = Object.entries(told).map(([name, value]) => [name, readable(value)])
    service('analytics').PostAction('GameError', Object.fromEntries(fields))
  } catch {
    // Ignored: reporting an error raised by the error report would loop.
  }
}

function messageOf(error: any): unknown {
  if (!error || typeof error !== 'object') return error
  if ('message' in error) return withoutSecrets(String(error.message))
  return fieldsWithoutSecrets(error) || error
}

function readable(value: unknown): unknown {
  if (typeof value !== 'string') return value
  const counts: Record<string, number> = {}
  return value.replace(/["{}]/g, sign => {
    counts[sign] = (counts[sign] ?? 0) + 1
    return counts[sign]! > MOST_SIGNS ? sign : SIGNS[sign]!
  })
}
