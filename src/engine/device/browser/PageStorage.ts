import { MemoryStorage, type TextStorage } from '../TextStorage'

const LEFT = 'left'
/** In characters. Longer texts are files, which can be loaded again, and the browser limits a page's state. */
const LONGEST = 5000

/**
 * The page's local storage. What the browser forbids or has no room for lasts as long as the page, and over a restart of
 * the game.
 */
export class PageStorage implements TextStorage {
  private readonly memory = new MemoryStorage()
  private readonly page = allowed()

  constructor() {
    const { [LEFT]: left, ...others } = globalThis.window?.history?.state ?? {}
    if (!left) return
    for (const [key, text] of Object.entries<string>(left)) this.memory.set(key, text)
    window.history.replaceState(others, '')
  }

  /** The page's state in the browser's history outlives a reload, also where all site data is refused. */
  prepareReload(): void {
    const texts = this.memory.keys().map(key => [key, this.memory.get(key)!] as const)
    const short = texts.filter(([, text]) => text.length <= LONGEST)
    const { history } = window
    if (short.length > 0) history.replaceState({ ...history.state, [LEFT]: Object.fromEntries(short) }, '')
  }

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
