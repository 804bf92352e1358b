/*
 * Runs `clearCacheFiles` six times over a file system in memory and checks the limit to the byte:
 * 39 * 1,048,576 = 40,894,464 bytes are emptied, one byte less stays.
 */
import { afterEach, expect, test } from 'vitest'
import { HeadlessDevice, installDevice } from '@/engine'
import { clearCacheFiles } from './clearCacheFiles'
import { Files } from './files'
import { MemoryFileSystem } from './standIn/MemoryFileSystem'

afterEach(() => (globalThis.smartGame = undefined))

test.each([
  [40_894_464, []],
  [40_894_463, ['deep', 'one']],
])('the sixth start finds %i bytes in the cache and leaves %j', (size, left) => {
  installDevice(new HeadlessDevice())
  const system = new MemoryFileSystem('/user')
  globalThis.smartGame = { env: { USER_DATA_PATH: '/user' }, getFileSystemManager: () => system }
  const files = new Files(system)
  files.createFolders('/user/', 'res/deep/er')
  // The file 'one' adds the last byte to the size.
  files.write('/user/res/deep/er/big', 'x'.repeat(size - 1))
  files.write('/user/res/one', 'x')

  // Five starts only count; the sixth measures.
  for (let start = 1; start < 6; start++) clearCacheFiles()
  expect(files.sizeOf('/user/res')).toBe(size)
  clearCacheFiles()
  expect(system.list('/user/res')).toEqual(left)
})
