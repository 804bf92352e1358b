import { MemoryStorage, type TextStorage } from '../TextStorage'

/** The page's local storage. What the browser forbids or has no room for lasts as long as the page. */
export class PageStorage implements TextStorage {
  private readonly memory = new MemoryStorage()
  private readonly page = allowed()

  get(key: string) {
    return this.memory.get(key) ?? this.page?.getItem(key) ?? null
  }

  set(key: string, text: string) {
    this.memory.set(key, text)
    if (!this.page) return
    this.page.setItem(key, text)
    this.memory.remove(key)
  }

  remove(key: string) {
    this.memory.remove(key)
    this.page?.removeItem(key)
  }

  keys() {
    return [...new Set([...this.memory.keys(), ...Object.keys(this.page ?? {})])]
  }
}

/** Where storage is forbidden or damaged, even reading throws: the property itself, or whatever is asked of it. */
function allowed(): Storage | null {
  try {
    window.localStorage.getItem('')
    return window.localStorage
  } catch {
    return null
  }
}
