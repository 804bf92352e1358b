/** An ordered list that returns undefined for an invalid index. */
export class List<T> {
  private readonly items: T[]

  /** Works on the given array itself, so both see every change, unless it is told to clone it. */
  constructor(items?: T[] | null, clone = false) {
    this.items = items ? (clone ? [...items] : items) : []
  }

  get length(): number {
    return this.items.length
  }

  at(index: number): T | undefined {
    return this.items[index]
  }

  indexOf(item: T): number {
    return this.items.indexOf(item)
  }

  add(item: T): T {
    this.items.push(item)
    return item
  }

  addArray(items: readonly T[]): number {
    for (const item of items) this.items.push(item)
    return items.length
  }

  /** Inserts before the item at `index`. To append to a non-empty list, use `add`. */
  insert(item: T, index: number): T | undefined {
    if (this.length === 0) return this.add(item)
    if (!this.holds(index)) return undefined
    this.items.splice(index, 0, item)
    return item
  }

  modify(item: T, index: number): void {
    if (this.holds(index)) this.items[index] = item
  }

  remove(item: T): T | undefined {
    return this.removeAt(this.indexOf(item))
  }

  removeAt(index: number): T | undefined {
    return this.holds(index) ? this.items.splice(index, 1)[0] : undefined
  }

  clear(): void {
    this.items.length = 0
  }

  /** Removes the entries that `items` lacks and appends its new ones. The remaining entries keep their order. */
  sync(items?: readonly T[] | null): void {
    if (!items) return
    for (let i = this.length - 1; i >= 0; i--) if (!items.includes(this.items[i]!)) this.removeAt(i)
    for (const item of items) if (!this.items.includes(item)) this.add(item)
  }

  /** A comparison that fails leaves the order as it is. */
  sort(compare: (a: T, b: T) => number): void {
    try {
      this.items.sort(compare)
    } catch {}
  }

  toArray(): T[] {
    return [...this.items]
  }

  join(separator?: string): string {
    return this.items.join(separator)
  }

  toString(): string {
    return `List [${this.items}]`
  }

  private holds(index: number): boolean {
    return index >= 0 && index < this.length
  }
}
