/*
 * Takes an http or https address apart with one regular expression, lets callers change its query
 * and anchor, and joins the parts again.
 */
import { addParam, getParams } from './params'

/**
 * The scheme must be in lower case, and the pattern spans the whole text, so an address inside a
 * longer text does not match.
 */
const ADDRESS =
  /^(?<scheme>https?):\/\/(?<host>[^/:]+)(?::(?<port>\d+))?(?<path>[^?#]*)(?:\?(?<query>[^#]*))?(?:#(?<anchor>.*))?$/

/** An http or https address, or "about:blank". */
export const isUrl = (text: string) => /^about:blank$/i.test(text) || ADDRESS.test(text)

/** The parts of an address; all are empty when the text is none. */
export class URL {
  static readonly isUrl = isUrl
  scheme = ''
  host = ''
  /** 0 when the address names none. */
  port = 0
  path = ''
  query = ''
  anchor = ''

  constructor(address: string, base = '') {
    const apart = base && !base.endsWith('/') && !address.startsWith('/')
    const parts = ADDRESS.exec(base + (apart ? '/' : '') + address)?.groups
    // "about:blank" also ends here, with empty parts, although isUrl accepts it.
    if (!parts) return
    this.scheme = parts.scheme!
    this.host = parts.host!
    this.port = Number(parts.port ?? 0)
    this.path = parts.path!
    this.query = parts.query ?? ''
    this.anchor = parts.anchor ?? ''
  }

  addQueryParam(name: string, value: unknown): void {
    this.query = addParam(this.query, name, value)
  }

  addAnchorParam(name: string, value: unknown): void {
    this.anchor = addParam(this.anchor, name, value)
  }

  setQueryParams(record: unknown): void {
    this.query = getParams(record)
  }

  setAnchorParams(record: unknown): void {
    this.anchor = getParams(record)
  }

  toString(): string {
    const { scheme, host, port, path, query, anchor } = this
    const site = `${scheme}://${host}${port > 0 ? `:${port}` : ''}${path}`
    return site + (query && `?${query}`) + (anchor && `#${anchor}`)
  }
}
