import { device, HttpAnswer, type HttpRequest, setTimer } from '@/engine'
import { ErrorInfo, ErrorUtils, X } from '../errors'
import { getQueryString, isUrl } from './HttpUtils'

type OnAnswer = (answer: HttpAnswer) => void
type Params = Record<string, unknown> | null

/** The platform sets its own when it starts. */
export const settings = {
  /** Milliseconds that a request may take. */
  requestTimeout: 30_000,
  send: (request: HttpRequest, done: OnAnswer): void => device().request(request, done),
}

/**
 * Asks for a file or a service. The callback runs once, on a later turn:
 *
 *     WebClient.get(url, { zone: 2 }, answer => (answer.ok ? show(answer.text) : retry()))
 */
export function get(uri: string, data: Params, done: OnAnswer): void {
  const headers = { 'content-type': 'text/plain;charset=UTF-8' }
  ask({ url: uriChecker(uri, data), headers }, uri, done)
}

/** Sends the fields of a form. */
export function post(uri: string, getData: Params, postData: Params, done: OnAnswer): void {
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  const body = getQueryString(postData ?? {})
  ask({ url: uriChecker(uri, getData), method: 'POST', headers, body }, uri, done)
}

/** The servers expect an "&" in front of every parameter, the first one too. */
function uriChecker(uri: string, data: Params): string {
  const query = getQueryString(data ?? {})
  return query ? `${uri}${uri.includes('?') ? '' : '?'}&${query}` : uri
}

function ask(request: HttpRequest, uri: string, done: OnAnswer) {
  const guarded: OnAnswer = answer => {
    try {
      done(answer)
    } catch (error) {
      const funcName = `http ${(request.method ?? 'GET').toLowerCase()} handler`
      ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo: error, funcName, customInfo: uri }))
    }
  }
  if (isUrl(uri)) return settings.send({ ...request, timeout: settings.requestTimeout }, guarded)
  X.warn('wrong url.', uri)
  setTimer(() => guarded(new HttpAnswer(0)))
}
