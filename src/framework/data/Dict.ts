/** Values by text key, in the order in which the keys were first set. */
export class Dict<T> {
  private readonly items: Map<string, T>

  constructor(record?: Record<string, T> | null) {
    this.items = new Map(Object.entries(record ?? {}))
  }

  get keys(): string[] {
    return [...this.items.keys()]
  }

  get values(): T[] {
    return [...this.items.values()]
  }

  get count(): number {
    return this.items.size
  }

  /** A copy as a plain record. */
  get toObject(): Record<string, T> {
    return Object.fromEntries(this.items)
  }

  getItem(key: string): T | undefined {
    return this.items.get(key)
  }

  setItem(key: string, value: T): void {
    this.items.set(key, value)
  }

  deleteKey(key: string): void {
    this.items.delete(key)
  }

  containKey(key: string): boolean {
    return this.items.has(key)
  }

  containValue(value: T): boolean {
    return this.values.includes(value)
  }

  clear(): void {
    this.items.clear()
  }

  toString(): string {
    return `Dict ${JSON.stringify(this.toObject)}`
  }
}
