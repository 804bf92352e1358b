/** Last in, first out. */
export class Stack<T> {
  private items: T[] = []

  get length(): number {
    return this.items.length
  }

  /** The top, which `remove` takes next. */
  get current(): T | undefined {
    return this.items.at(-1)
  }

  add(item: T): T {
    this.items.push(item)
    return item
  }

  remove(): T | undefined {
    return this.items.pop()
  }

  clear(): void {
    this.items = []
  }

  indexOf(item: T): number {
    return this.items.indexOf(item)
  }

  /** Another stack of the same items. */
  clone(): Stack<T> {
    const copy = new Stack<T>()
    copy.items = this.toArray()
    return copy
  }

  /** From the bottom up; without cloning, the very array that the stack works on. */
  toArray(clone = true): T[] {
    return clone ? [...this.items] : this.items
  }

  toString(): string {
    return `Stack[${this.items}]`
  }
}
