import { MemoryStorage, type TextStorage } from '../TextStorage'

/** The page's local storage; where the browser forbids it, texts last as long as the page. */
export class PageStorage implements TextStorage {
  private readonly fallback = new MemoryStorage()
  private readonly page = allowed()

  get(key: string) {
    return this.page ? this.page.getItem(key) : this.fallback.get(key)
  }

  set(key: string, text: string) {
    if (this.page) this.page.setItem(key, text)
    else this.fallback.set(key, text)
  }

  remove(key: string) {
    if (this.page) this.page.removeItem(key)
    else this.fallback.remove(key)
  }

  keys() {
    return this.page ? Object.keys(this.page) : this.fallback.keys()
  }
}

/** Even reading the property throws where storage is forbidden. */
function allowed(): Storage | null {
  try {
    return window.localStorage
  } catch {
    return null
  }
}
