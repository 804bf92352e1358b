import { GameConst } from '@/core/const'
import { findService } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { rnd } from '../values/random'

const playerId = () => findService('userData')?.StrUid ?? ''

/** What the device keeps for this player; null when there is nothing. */
export const getStorageUID = <T = any>(key: string, newKey = true): T | null =>
  LocalStorageUtils.get<T>(playerId() + key, newKey)

export const setStorageUID = (key: string, value: unknown, newKey = true): void =>
  LocalStorageUtils.set(playerId() + key, value, newKey)

export const delStorageUID = (key: string, newKey = true): void =>
  LocalStorageUtils.del(playerId() + key, newKey)

/** The loading screen's background, 1 to 6: drawn once for each device. */
export const getLoadingType = (): number => keptOr(GameConst.loadingBgType, () => rnd(1, 6))

/** The kind of tutorial that the player began with. */
export const setNewGuideTypeIfNotExist = (def: number): number =>
  keptOr(`${playerId()}_${GameConst.newGuideType}`, () => def)

/** Some platforms keep values longer than the game's own storage: both get them. */
function keptOr(key: string, make: () => number): number {
  const platform = findService('platform')
  const kept = platform?.getStorageSync?.(key) || LocalStorageUtils.get(key)
  if (kept) return kept as number
  const value = make()
  platform?.setStorageSync?.(key, value)
  LocalStorageUtils.set(key, value)
  return value
}
