import { WebClient } from '@/framework/http'
import { GetDynResUrl } from './GetDynResUrl'
import { RemoteTextLoader, type TextCallback } from './RemoteTextLoader'

/**
 * One file of the resource host with the content of many: JSON, the texts by their names. Over a mobile network a
 * hundred small files take seconds, since a browser fetches only six at a time.
 */
export class TextPack {
  private texts: Record<string, unknown> | undefined
  /** Who waits for the file; nothing once it has come, or failed. */
  private readers: (() => void)[] | undefined = []

  constructor(name: string, type: number) {
    WebClient.get(GetDynResUrl(name, type), null, ({ ok, text }) => {
      if (ok) this.texts = parse(text)
      const { readers = [] } = this
      this.readers = undefined
      for (const read of readers) read()
    })
  }

  /** Calls back when the file has come; without a text if that file is missing, damaged or lacks this one. */
  read(name: string, take: (text: string | undefined) => void): void {
    const read = () => {
      const text = this.texts && Object.hasOwn(this.texts, name) ? this.texts[name] : undefined
      take(typeof text === 'string' ? text : undefined)
    }
    if (this.readers) this.readers.push(read)
    else read()
  }
}

/** Takes its text from a pack. What the pack doesn't give, it fetches by itself, and so does every further attempt. */
export class PackedTextLoader extends RemoteTextLoader {
  constructor(
    private pack: TextPack | undefined,
    key: string,
    type: number,
    cb?: TextCallback | null,
  ) {
    super(key, type, cb)
  }

  protected override fetch(url: string, fail: () => void): void {
    const { pack } = this
    this.pack = undefined
    if (!pack) return super.fetch(url, fail)
    pack.read(this.key, text => {
      if (text !== undefined) this.take(text, fail)
      else if (!this.completed) super.fetch(url, fail)
    })
  }
}

function parse(json: string): Record<string, unknown> | undefined {
  try {
    return Object(JSON.parse(json))
  } catch {
    return undefined
  }
}
