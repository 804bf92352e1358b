/*
 * Holds the names of the SDK's events and a hub that calls listeners by name. `announce` turns a
 * typed name into the text that listeners register under and triggers the hub, whose handlers run
 * in the order of registration before it returns. A listener is known by its handler and scope
 * together, so `ignore` needs the same pair that `listen` got.
 */
import { LOGD } from './log'

const SAME_NAMES = [
  'GET_USER_FEATURE_SUCCESS',
  'GET_USER_FEATURE_FAIL',
  'GET_SHARE_CONFIG_SUCCESS',
  'GET_SHARE_CONFIG_FAIL',
  'GET_OPEN_DATA_RESULT_SUCCESS',
  'GET_OPEN_DATA_RESULT_FAIL',
  'GET_OPEN_DATA_RESULT_TIMEOUT',
  'SEND_HEART_BEAT',
  'GAME_SHOW',
  'GAME_HIDE',
  'START_AUTHORIZATION_SUCCESS',
  'START_AUTHORIZATION_FAILED',
  'CREATE_PAY_ORDER_SUCCESS',
  'CREATE_PAY_ORDER_FAIL',
  'SDK_WX_PAY_SUCCESS',
  'SDK_WX_PAY_FAIL',
  'SET_WX_SENSITIVE_DATA_SUCCESS',
  'SET_WX_SENSITIVE_DATA_FAIL',
  'SET_WX_USER_INFO_SUCCESS',
  'SET_WX_USER_INFO_FAIL',
  'GET_ADMANAGER_ICON_INFO_SUCCESS',
  'GET_ADMANAGER_NEWICON_INFO_SUCCESS',
] as const
const LOWER_CASE_NAMES = [
  'TCP_ERROR',
  'TCP_CLOSE',
  'TCP_OPENED',
  'TCP_RECONNECT',
  'TCP_RECEIVE',
  'SDK_LOGIN_SUCCESS',
  'SDK_LOGIN_FAIL',
  'WEIXIN_LOGIN_SUCCESS',
  'WEIXIN_LOGIN_FAIL',
] as const

export type EventName = (typeof SAME_NAMES | typeof LOWER_CASE_NAMES)[number]

/**
 * Maps each name to its text: `GAME_SHOW` stays as it is, while `TCP_ERROR` becomes "tcp_error".
 * Listeners must register under the text, not the key.
 */
export const EventType = Object.fromEntries([
  ...SAME_NAMES.map(name => [name, name]),
  ...LOWER_CASE_NAMES.map(name => [name, name.toLowerCase()]),
]) as Record<EventName, string>

type Handler = (data?: any) => void

/** The SDK's own events, for a host that wants to hear of them. The game's event bus knows nothing of these. */
class Hub {
  readonly events = new Map<string, { scope: object; handler: Handler }[]>()

  listen(name: string, handler: Handler, scope: object = this): void {
    const listeners = this.events.get(name) ?? []
    // The same pair added twice is called twice, and one `ignore` removes both. Appending to the
    // list in place means that a listener added during a `trigger` of that name is still reached,
    // unless an `ignore` has replaced the list meanwhile.
    listeners.push({ scope, handler })
    this.events.set(name, listeners)
  }

  /** Makes a new list, so that a `trigger` under way still calls the listener. */
  ignore(name: string, handler: Handler, scope: object = this): void {
    const staying = this.events.get(name)?.filter(one => one.scope !== scope || one.handler !== handler)
    if (staying) this.events.set(name, staying)
  }

  ignoreScope(scope: object): void {
    for (const [name, listeners] of this.events)
      for (const { handler } of listeners.filter(one => one.scope === scope)) {
        LOGD('qnwx.NotificationCenter', `qn.NotificationCenter : remove listener by Scope: ${name}`)
        this.ignore(name, handler, scope)
      }
  }

  trigger(name: string, data?: unknown): void {
    LOGD('EventTrigger', name)
    // An event without listeners is lost; nothing is kept for those who come later.
    for (const { scope, handler } of this.events.get(name) ?? []) handler.call(scope, data)
  }
}

export const NotificationCenter = new Hub()
export const announce = (name: EventName, data?: unknown) => NotificationCenter.trigger(EventType[name], data)
