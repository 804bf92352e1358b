/** Texts by key that outlive the program. */
export interface TextStorage {
  get(key: string): string | null
  /** Throws when the storage is full. */
  set(key: string, text: string): void
  remove(key: string): void
  keys(): string[]
}

export class MemoryStorage implements TextStorage {
  private readonly texts = new Map<string, string>()

  constructor(
    /** How many characters fit, keys included. */
    public limit = Number.POSITIVE_INFINITY,
  ) {}

  get(key: string) {
    return this.texts.get(key) ?? null
  }

  set(key: string, text: string) {
    let used = key.length + text.length
    for (const [other, kept] of this.texts) if (other !== key) used += other.length + kept.length
    if (used > this.limit) throw new Error(`The storage is full: no room for "${key}"`)
    this.texts.set(key, text)
  }

  remove(key: string) {
    this.texts.delete(key)
  }

  keys() {
    return [...this.texts.keys()]
  }
}
