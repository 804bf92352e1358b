/*
 * Builds the updater that `HotUpdateManager` runs, after making sure that its storage folder
 * exists. The updater receives the version comparison and the file check as callbacks.
 */
import { md5Hex } from '@/core/md5'
import { device } from '@/engine'
import { AssetUpdater, type ManifestAsset } from '@/engine/update'
import { X } from '@/framework/errors'
import { compareVersions, PlatformCommon } from '@/platform'

const ANDROID_DOWNLOADS = 2

/** The engine's updater with the game's rules for versions and files. */
export function createUpdater(folder: string): AssetUpdater {
  const { files } = device()
  if (!files.exists(folder)) files.createFolder(folder)
  const updater = new AssetUpdater(folder, compareAndLog, hasItsDigest)
  if (PlatformCommon.isAndroid()) {
    updater.concurrency = ANDROID_DOWNLOADS
    X.log('Max concurrent tasks count have been limited to 2')
  }
  return updater
}

function compareAndLog(a: string, b: string): number {
  X.log('@HUM:Compare versions', a, b)
  return compareVersions(a, b)
}

/**
 * A file that cannot be read fails, and so does a manifest entry without an `md5`. Lowering the
 * manifest's digest makes its letter case irrelevant.
 */
function hasItsDigest(path: string, { md5 }: ManifestAsset): boolean {
  const bytes = device().files.read(path)
  return bytes !== null && typeof md5 === 'string' && md5Hex(bytes) === md5.toLowerCase()
}
