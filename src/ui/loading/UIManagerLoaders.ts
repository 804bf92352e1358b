/*
 * Keeps one load per path and hands the prefab to all who asked while it was under way. `load`
 * joins a process in `processes` or starts one, and `deliver` removes it and runs its callbacks in
 * the order they came. A process is wanted only while it is in `processes`: after `clear` a
 * finished load tells nobody and a failed one isn't begun again.
 */
import { LocalAssertLoader } from '@/display/assets'
import { Prefab } from '@/engine'
import { TimerWrap } from '@/framework/component'
import { ErrorInfo, ErrorUtils, X } from '@/framework/errors'

type Callback = (error: null, prefab: Prefab) => void

interface Process {
  url: string
  loader: LocalAssertLoader
  /** The callbacks of all callers, who share one load. */
  callbacks: Callback[]
}

export const RETRY_AFTER = 1000
let processes: Process[] = []

/** Loads a prefab, retrying until it succeeds or `clear` is called. */
export function load(
  url: string,
  callback: Callback,
  callbackTarget: unknown = null,
  overTime = 12_000,
): void {
  X.info('UIManagerLoaders::load', url)
  const bound: Callback = (error, prefab) => callback.call(callbackTarget, error, prefab)
  const known = processes.find(process => process.url === url)
  // The `overTime` of a call that joins has no effect; the loader keeps the first caller's.
  if (known) return void known.callbacks.push(bound)

  const loader = new LocalAssertLoader(url, Prefab)
  const process = { url, loader, callbacks: [bound] }
  // Compares the object and not the path, so an abandoned load stays unwanted even if its path is
  // asked for again.
  const isWanted = () => processes.includes(process)
  loader.customOverTime = overTime
  loader.onError = {
    handler: () => {
      loader.reset()
      TimerWrap.setTimeout(() => isWanted() && loader.begin(), RETRY_AFTER)
    },
  }
  loader.onCompleted = { handler: () => isWanted() && deliver(process) }
  // Must come before `begin`: a load that ends at once would otherwise count as unwanted, and its
  // callbacks would be lost.
  processes.push(process)
  loader.begin()
}

/** Abandons all pending loads without calling back. */
export function clear(): void {
  X.info('UIManagerLoaders::clear', processes.length)
  processes = []
}

function deliver(process: Process) {
  const { url, loader, callbacks } = process
  X.info('UIManagerLoaders::remove', url)
  // Removed before the callbacks run, so that one asking for the same path starts a new process
  // and doesn't join this one.
  processes = processes.filter(other => other !== process)
  for (const callback of callbacks)
    try {
      callback(null, loader.resource as Prefab)
    } catch (error) {
      reportCallback('UIManagerLoaders::load::onCompleted', '加载完成之后的回调异常', error)
    }
}

export const reportCallback = (funcName: string, customInfo: string, error: unknown) =>
  ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo: error, funcName, customInfo }))
