import { device } from '@/engine'

const PREFIX = 'vorq_'

/** What comes from the network and can come again: only this gives way when the storage is full. */
const CACHES = ['HTTPURL::', 'CACHEURL::']

/**
 * Small values that the device keeps between runs. They come back in their kind: 1 and "1" differ. Whatever fails
 * counts as not stored.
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
      // As if it had never been there to remove.
    }
  }

  /** Drops cached files, never the player's own values. */
  static makeRoom(): void {
    try {
      const { storage } = device()
      for (const key of storage.keys())
        if (CACHES.some(cache => key.startsWith(PREFIX + cache))) storage.remove(key)
    } catch {
      // Then there is no more room to make.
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
