import { GameTools } from '@/core/tools'
import { device, StoredFiles } from '@/engine'
import { UPDATE_FOLDER, UPDATE_KEYS } from '../native/updates'

/** The app's share of a hot update, before the game starts: downloaded files are found first, or dropped on request. */
export function useUpdatedFiles(): void {
  const { storage } = device()
  const files = new StoredFiles(storage)
  device().files = files
  if (storage.get(UPDATE_KEYS.removeAll) === '1') {
    files.remove(files.writablePath + UPDATE_FOLDER)
    storage.remove(UPDATE_KEYS.searchPaths)
    storage.remove(UPDATE_KEYS.removeAll)
  }
  const paths = GameTools.JSON_PARSE(storage.get(UPDATE_KEYS.searchPaths) ?? '[]')
  if (Array.isArray(paths)) files.searchPaths = paths
}
