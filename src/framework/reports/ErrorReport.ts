import { host } from '@/engine'
import { type TimeoutHandle, TimerWrap } from '../component'
import { X } from '../errors'
import { LocalStorageUtils } from '../storage'

/** What can go wrong on the way into the game. */
export enum TimerDataKey {
  table,
  resource,
  serverList,
  socket,
  loginNull,
  loginError,
  loginFail,
  LoginErrorDetail,
}

const LABELS: Record<TimerDataKey, string> = {
  [TimerDataKey.table]: 'TABLE',
  [TimerDataKey.resource]: 'RES',
  [TimerDataKey.serverList]: 'SERVER_LIST',
  [TimerDataKey.socket]: 'SOCKET',
  [TimerDataKey.loginNull]: 'LOGIN_NULL',
  [TimerDataKey.loginError]: 'LOGIN_ERROR',
  [TimerDataKey.loginFail]: 'LOGIN_FAIL',
  [TimerDataKey.LoginErrorDetail]: 'LOGIN_ERROR_DETAIL',
}

const LOGIN_OVER_TIME = 30_000

/**
 * Keeps the milestones of loading and logging in, and the first failure of each kind in the run. They are logged
 * for whoever looks for the cause; nothing of them leaves the device.
 */
export class ErrorReport {
  static readonly TimerDataKey = TimerDataKey
  static readonly TimerData: { [kind in TimerDataKey]?: { timer: number; data?: string } } = {}

  /** What the platform says of the device; it fills this in when it starts. */
  static clientInfo: {
    model?: string
    system?: string
    version?: string
    benchmarkLevel?: string | number
  } = {}

  private static readonly timers = new Map<string, { start: number; timeOut: TimeoutHandle }>()

  /** Starts the milestone, unless it runs already. */
  static beginTimer(key: string): void {
    if (this.timers.has(key)) return
    const timeOut = TimerWrap.setTimeout(() => X.log('(ErrorReport)', 'timeout', key), LOGIN_OVER_TIME)
    this.timers.set(key, { start: host().now(), timeOut })
  }

  /** The milliseconds since `beginTimer`, or -1. */
  static endTimer(key: string): number {
    const timer = this.timers.get(key)
    if (!timer) return -1
    this.timers.delete(key)
    TimerWrap.clearTimeout(timer.timeOut)
    return host().now() - timer.start
  }

  /** Keeps the first failure of the kind; later ones are mostly its consequences. */
  static saveTimerData(kind: TimerDataKey, data = ''): void {
    if (this.TimerData[kind]) return
    this.TimerData[kind] = { timer: host().now(), data }
    const alone = kind === TimerDataKey.socket && data
    const text = alone ? data : [LABELS[kind], data].filter(Boolean).join()
    X.log('(ErrorReport::addClientInfo)', text + this.clientSuffix())
  }

  static saveLoginErrorDetail(text: string): void {
    X.log('saveLoginErrorDetail', text)
    this.saveTimerData(TimerDataKey.LoginErrorDetail, text)
  }

  /** Notes a field of the login reply that is absent. */
  static saveLoginErrorDetailIfData(value: unknown, name: string): void {
    if (value === null || value === undefined) this.saveLoginErrorDetail(`${name}为空`)
  }

  private static clientSuffix(): string {
    const { model, system, version, benchmarkLevel } = this.clientInfo
    const facts = {
      uid: LocalStorageUtils.get('lastLoginUid', false),
      sid: LocalStorageUtils.get('lastLoginSid', false),
      m: model,
      s: system,
      wv: version,
      bk: benchmarkLevel,
      cv: globalThis.GameVersion,
    }
    return Object.entries(facts)
      .filter(([, fact]) => fact !== null && fact !== undefined && fact !== '')
      .map(([name, fact]) => `,${name}=${fact}`)
      .join('')
  }
}

// For the developer's console.
Object.assign(globalThis, { ErrorReport })
