import { readJson } from '@/core/tools/values/readJson'

/** The status of a request that got no answer and will get none. */
export const NO_ANSWER = -1

/** How a request ended, or what a push brought. */
export class Reply<Data = Record<string, any>> {
  /** The parsed payload of a success; undefined after a refusal or failure, or if the payload is no object. */
  readonly data: Data | undefined
  /** A text id for a refusal that came without a text; null for one that needs no words. */
  words: string | null | undefined

  constructor(
    /** 0 for success, `NO_ANSWER` for a failure, else the server's reason to refuse. */
    readonly status: number,
    /** The raw payload. With status 3 it is a text that the connection has already shown. */
    readonly text = '',
  ) {
    this.data = status === 0 ? objectIn(text) : undefined
  }

  copy(): Reply<Data> {
    return new Reply<Data>(this.status, this.text)
  }

  get ok(): boolean {
    return this.status === 0
  }

  /** True for a refusal that brings its reason, which the connection shows to the player. */
  get hasReason(): boolean {
    return this.status === 3
  }

  /**
   * Words this request's refusal in place of the general tip, unless the server gives a reason. With null the player
   * hears nothing, since the caller shows by itself how the request has ended.
   */
  explain(textId: string | null | undefined): void {
    this.words = textId
  }
}

function objectIn(text: string): any {
  try {
    const value = readJson(text)
    return value && typeof value === 'object' ? value : undefined
  } catch {
    return undefined
  }
}
