// What the game's hot update and the app around the game agree on.

/** Keys of the device's storage, without the game's prefix. */
export const UPDATE_KEYS = {
  /** Milliseconds: the last successful check or finished update. */
  time: 'HotUpdateLatestTime',
  /** A JSON list, which the app puts in front of its own paths before the game's scripts load. */
  searchPaths: 'HotUpdateSearchPaths',
  /** "1" asks the app to drop all downloaded files at its next start. */
  removeAll: 'HotUpdateRemoveAllAssets',
  packageVersion: 'HotUpdatePackageVersion',
} as const

/** Below the device's writable path. */
export const UPDATE_FOLDER = 'vorq-remote-asset'

/** Above zero when a is newer. Not a number where a part is none. */
export function compareVersions(a: string, b: string): number {
  const [parts, others] = [a.split('.'), b.split('.')]
  for (const [place, part] of parts.entries()) {
    const difference = Number.parseInt(part, 10) - Number.parseInt(others[place] ?? '0', 10)
    if (difference !== 0) return difference
  }
  return others.length > parts.length ? -1 : 0
}
