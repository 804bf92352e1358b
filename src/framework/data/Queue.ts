/** First in, first out. */
export class Queue<T> {
  private items: T[] = []

  get length(): number {
    return this.items.length
  }

  /** The head, which `remove` takes next. */
  get current(): T | undefined {
    return this.items[0]
  }

  add(item: T): void {
    this.items.push(item)
  }

  remove(): T | undefined {
    return this.items.shift()
  }

  clear(): void {
    this.items = []
  }

  /** Another queue of the same items. */
  clone(): Queue<T> {
    const copy = new Queue<T>()
    copy.items = this.toArray()
    return copy
  }

  toArray(): T[] {
    return [...this.items]
  }

  toString(): string {
    return `Queue[${this.items}]`
  }
}
