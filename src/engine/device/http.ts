/** The header in which a host names the length of a file before it was packed, in bytes. */
export const WHOLE_LENGTH = 'x-whole-length'

export interface HttpRequest {
  url: string
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
  body?: string
  /** In milliseconds; 30 000 unless given. */
  timeout?: number
}

export class HttpAnswer {
  readonly bytes: Uint8Array

  constructor(
    /** 0 when no answer came: the network failed, or the time ran out. */
    readonly status: number,
    body: string | Uint8Array = '',
  ) {
    this.bytes = typeof body === 'string' ? new TextEncoder().encode(body) : body
  }

  get text(): string {
    return new TextDecoder().decode(this.bytes)
  }

  /** Whether the body is what was asked for. */
  get ok(): boolean {
    return (this.status >= 200 && this.status < 300) || this.status === 304
  }
}
