/** The status of a request that got no answer and will get none. */
export const NO_ANSWER = -1

/** How a request ended, or what a push brought. */
export class Reply<Data = Record<string, any>> {
  /** The object that a success brought; nothing after a refusal or failure, or when it was no object. */
  readonly data: Data | undefined

  constructor(
    /** 0 for success, `NO_ANSWER` for a failure, else the server's reason to refuse. */
    readonly status: number,
    /** The payload as it came. With status 3 a text to show, which the connection has done. */
    readonly text = '',
  ) {
    this.data = status === 0 ? objectIn(text) : undefined
  }

  get ok(): boolean {
    return this.status === 0
  }

  /** A refusal whose reason the player has read already. */
  get wasShown(): boolean {
    return this.status === 3
  }
}

function objectIn(text: string): any {
  try {
    const value = JSON.parse(text)
    return value && typeof value === 'object' ? value : undefined
  } catch {
    return undefined
  }
}
