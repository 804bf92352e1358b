import type { WritableFiles } from './native'
import type { TextStorage } from './TextStorage'

const PREFIX = 'file:'
/** Bytes at a time, since a call takes only so many arguments. */
const CHUNK = 0x2000

/** Files in the device's key-value storage, for a device without a file system. A folder is the start of a path. */
export class StoredFiles implements WritableFiles {
  readonly available = true
  readonly writablePath = 'files/'
  searchPaths: string[] = []

  constructor(private readonly storage: TextStorage) {}

  exists(path: string): boolean {
    return this.keysAt(path).length > 0
  }

  createFolder(path: string): boolean {
    return this.write(`${path.replace(/\/$/, '')}/`, new Uint8Array())
  }

  read(path: string): Uint8Array | null {
    const text = this.storage.get(PREFIX + path)
    return text === null ? null : Uint8Array.from(text, byte => byte.charCodeAt(0))
  }

  /** False when the storage is full. */
  write(path: string, bytes: Uint8Array): boolean {
    let text = ''
    for (let at = 0; at < bytes.length; at += CHUNK)
      text += String.fromCharCode(...bytes.subarray(at, at + CHUNK))
    try {
      this.storage.set(PREFIX + path, text)
      return true
    } catch {
      return false
    }
  }

  /** A file, or a folder with all that it holds. */
  remove(path: string): boolean {
    const keys = this.keysAt(path)
    for (const key of keys) this.storage.remove(key)
    return keys.length > 0
  }

  private keysAt(path: string): string[] {
    const own = PREFIX + path.replace(/\/$/, '')
    return this.storage.keys().filter(key => key === own || key.startsWith(`${own}/`))
  }
}
