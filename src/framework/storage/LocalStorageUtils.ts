import { device } from '@/engine'

const PREFIX = 'vorq_'

/** Key prefixes of re-downloadable data, the only entries evicted when the storage is full. */
const CACHES = ['HTTPURL::', 'CACHEURL::']

/**
 * Small values persisted on the device. Types are preserved (1 and "1" differ), and any failure counts as not stored.
 */
export class LocalStorageUtils {
  /** Null when there is no such value. `newKey` false takes the key without the game's prefix. */
  static get<T = any>(key: string, newKey = true): T | null {
    try {
      return JSON.parse(device().storage.get(named(key, newKey)) ?? 'null')
    } catch {
      return null
    }
  }

  static set(key: string, value: unknown, newKey = true): void {
    if (tryToSet(named(key, newKey), value)) return
    this.makeRoom()
    tryToSet(named(key, newKey), value)
  }

  static del(key: string, newKey = true): void {
    try {
      device().storage.remove(named(key, newKey))
    } catch {
      // Ignored: a failed removal is treated like a missing key.
    }
  }

  /** Drops cached files, never the player's own values. */
  static makeRoom(): void {
    try {
      const { storage } = device()
      for (const key of storage.keys())
        if (CACHES.some(cache => key.startsWith(PREFIX + cache))) storage.remove(key)
    } catch {
      // Ignored: no more space can be freed.
    }
  }
}

const named = (key: string, newKey: boolean) => (newKey ? PREFIX + key : key)

function tryToSet(key: string, value: unknown): boolean {
  try {
    device().storage.set(key, JSON.stringify(value) ?? 'null')
    return true
  } catch {
    return false
  }
}

// For the developer's console.
Object.assign(globalThis, { LocalStorageUtils })
