import { EVENT } from '@/framework/events'
import { LocalStorageUtils } from '@/framework/storage'
import type { UserData } from '../store'

declare module '@/framework/events' {
  interface EventValues {
    LocalDataUpdate: [key: string]
    SETTING_CHSNGE: []
  }
}

/** Values stored on the device, per player or shared by all its players. */
export class LocalData {
  private readonly own = new Map<string, unknown>()
  private readonly common = new Map<string, unknown>()

  /** A missing value is cached as the default that it was first read with. */
  getLocalData<T>(this: UserData, key: string, def: T): T {
    return read(this.own, key, this.StrUid + key, def)
  }

  setLocalData(this: UserData, key: string, value: unknown): void {
    this.own.set(key, value)
    LocalStorageUtils.set(this.StrUid + key, value)
    EVENT.emit('LocalDataUpdate', key)
  }

  getCommonLocalData<T>(key: string, def: T): T {
    return read(this.common, key, key, def)
  }

  setCommonLocalData(key: string, value: unknown): void {
    this.common.set(key, value)
    LocalStorageUtils.set(key, value)
    EVENT.emit('SETTING_CHSNGE')
  }
}

function read<T>(cache: Map<string, unknown>, key: string, storageKey: string, def: T): T {
  const known = cache.get(key)
  if (known !== undefined && known !== null) return known as T
  const stored = LocalStorageUtils.get<T | ''>(storageKey)
  const value = stored === null || stored === '' ? def : stored
  cache.set(key, value)
  return value
}
