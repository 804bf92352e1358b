import { device, HttpAnswer, setTimer } from '@/engine'
import { ErrorInfo, ErrorUtils, X } from '../errors'
import { getQueryString, isUrl } from './HttpUtils'

type OnAnswer = (answer: HttpAnswer) => void
type Params = Record<string, unknown> | null

/** A request before it is encoded: a platform that sends it has a way of its own. */
export interface WebRequest {
  url: string
  method: 'GET' | 'POST'
  /** The parameters of a GET, or the fields of a POST's form. */
  data: Record<string, unknown>
}

export const FORM_TYPE = 'application/x-www-form-urlencoded'

/** The platform sets its own when it starts. */
export const settings = {
  /** Milliseconds that a request may take. */
  requestTimeout: 30_000,
  send: sendByDevice,
}

/**
 * Asks for a file or a service. The callback runs once, on a later turn:
 *
 *     WebClient.get(url, { zone: 2 }, answer => (answer.ok ? show(answer.text) : retry()))
 */
export function get(uri: string, data: Params, done: OnAnswer): void {
  ask({ url: uri, method: 'GET', data: data ?? {} }, uri, done)
}

/** Sends the fields of a form. */
export function post(uri: string, getData: Params, postData: Params, done: OnAnswer): void {
  ask({ url: uriChecker(uri, getData), method: 'POST', data: postData ?? {} }, uri, done)
}

/** The servers expect an "&" in front of every parameter, the first one too. */
function uriChecker(uri: string, data: Params): string {
  const query = getQueryString(data ?? {})
  return query ? `${uri}${uri.includes('?') ? '' : '?'}&${query}` : uri
}

function ask(request: WebRequest, uri: string, done: OnAnswer) {
  const guarded: OnAnswer = answer => {
    try {
      done(answer)
    } catch (error) {
      const funcName = `http ${request.method.toLowerCase()} handler`
      ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo: error, funcName, customInfo: uri }))
    }
  }
  if (isUrl(uri)) return settings.send(request, guarded)
  X.warn('wrong url.', uri)
  setTimer(() => guarded(new HttpAnswer(0)))
}

function sendByDevice({ url, method, data }: WebRequest, done: OnAnswer): void {
  const encoded =
    method === 'GET'
      ? { url: uriChecker(url, data), headers: { 'content-type': 'text/plain;charset=UTF-8' } }
      : { url, headers: { 'content-type': FORM_TYPE }, body: getQueryString(data) }
  device().request({ ...encoded, method, timeout: settings.requestTimeout }, done)
}
