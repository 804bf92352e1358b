import { Dict } from '@/framework/data'

/** One kind of loaded assets by key, in the order in which the keys first came. */
export class FWSAssertCacheItem<T> {
  private readonly items = new Dict<T>()

  get(key: string): T | undefined {
    return this.items.getItem(key)
  }

  set(key: string, value: T): T {
    this.items.setItem(key, value)
    return value
  }

  /** Removes the entry and returns its value. */
  del(key: string): T | undefined {
    const value = this.get(key)
    this.items.deleteKey(key)
    return value
  }

  clear(): void {
    this.items.clear()
  }

  get getKeys(): string[] {
    return this.items.keys
  }

  get getValues(): T[] {
    return this.items.values
  }
}
