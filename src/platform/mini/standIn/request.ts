/*
 * Translates a platform request into the device's HTTP call, and the device's reply into `success`
 * or `fail`, followed by `complete`. Fields become the body of a POST or the query of a GET.
 */
import { device } from '@/engine'
import type { PlatformRequest } from '../runtime'

const TIMEOUT_MS = 60_000

/** The platform's HTTP request. Any status is a success; only a missing answer fails. */
export function request(call: PlatformRequest): void {
  const { url, method = 'GET', data = '', header, dataType } = call
  const text = typeof data === 'string' ? data : formOf(data)
  const sent =
    method === 'POST'
      ? { url, body: text }
      : { url: text ? url + (url.includes('?') ? '&' : '?') + text : url }
  device().request({ ...sent, method, headers: header, timeout: TIMEOUT_MS }, ({ status, text }) => {
    if (status === 0) call.fail?.({ errMsg: 'request:fail' })
    else call.success?.({ statusCode: status, data: dataType === 'text' ? text : parsed(text) })
    call.complete?.()
  })
}

/**
 * An undefined value is sent as empty and an object as JSON: `{ a: undefined, b: [1, 2] }` gives
 * 'a=&b=%5B1%2C2%5D'.
 */
const formOf = (fields: Record<string, unknown>) =>
  Object.entries(fields)
    .map(([name, value = '']) => [name, typeof value === 'object' ? JSON.stringify(value) : String(value)])
    .map(pair => pair.map(encodeURIComponent).join('='))
    .join('&')

function parsed(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    // A reply that is not JSON, an empty one included, is handed over as it came.
    return text
  }
}
