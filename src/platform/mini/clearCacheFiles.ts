import { device, host } from '@/engine'
import { X } from '@/framework/errors'
import { Files } from './files'
import { platformObject } from './runtime'

const COUNTER = 'startCacheCount'
/** Walking the cache holds up the start, so only one start in so many does it. */
const STARTS = 6
const LIMIT = 39 * 1_048_576

/** Empties the cache of downloaded files when it has grown too large. */
export function clearCacheFiles(): void {
  const platform = platformObject()
  const system = platform.env && platform.getFileSystemManager?.()
  if (!platform.env || !system) return
  const { storage } = device()
  const count = (Number(storage.get(COUNTER)) || 0) + 1
  storage.set(COUNTER, String(count < STARTS ? count : 0))
  if (count < STARTS) return

  const [files, cache, begin] = [new Files(system), `${platform.env.USER_DATA_PATH}/res`, host().now()]
  const size = files.sizeOf(cache)
  X.log(`The cache holds ${size} bytes, measured in ${host().now() - begin} ms`)
  if (size < LIMIT) return
  platform.showLoading?.({ title: 'Cleaning cache...', mask: true })
  try {
    files.empty(cache)
  } finally {
    platform.hideLoading?.()
  }
}
