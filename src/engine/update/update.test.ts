/*
 * Runs whole updates against a fake server, clock and storage, and compares the names of the
 * events and the files in use afterwards. Storage is renewed for each test but kept between the
 * updates within one, so a later update starts from what an earlier one installed.
 */
import { gzipSync } from 'node:zlib'
import { beforeEach, expect, test } from 'vitest'
import {
  FakeHost,
  HeadlessDevice,
  HttpAnswer,
  installDevice,
  installHost,
  outsideWork,
  StoredFiles,
} from '@/engine'
import { AssetUpdater, Manifest, type ManifestData, UpdateCode } from '.'

let host: FakeHost
let device: HeadlessDevice

beforeEach(() => {
  installHost((host = new FakeHost()))
  installDevice((device = new HeadlessDevice()))
  device.files = new StoredFiles(device.storage)
  // The same folder the updater installs into, so that installed files are found.
  device.files.searchPaths = ['new/']
})

const manifest = (version: string, assets: ManifestData['assets'] = {}) =>
  JSON.stringify({ version, filesUrl: '/files', newestManifestUrl: '/manifest', assets })

/** Runs one pass from a package of that version, and gives its events. */
async function update(packed: string, remote: string, files: Record<string, string | Uint8Array> = {}) {
  device.serve = ({ url }) => {
    // Paths that are not listed answer 404, which also shows when a file is fetched that should
    // not be.
    const body = url.endsWith('/manifest') ? remote : files[url.replace('http://host/files/', '')]
    return body === undefined ? new HttpAnswer(404) : new HttpAnswer(200, body)
  }
  const updater = new AssetUpdater(
    'new',
    (a, b) => Number(a) - Number(b),
    () => true,
  )
  const events: string[] = []
  updater.onEvent = ({ code }) => events.push(UpdateCode[code])
  updater.loadLocalManifest(new Manifest(packed, 'new', 'http://host'))
  updater.update()
  // Each round lets timers and answers run, then waits for work outside the clock such as
  // unpacking, whose result comes by a timer in the next round.
  for (let turn = 0; turn < 6; turn++) {
    host.advance(0.1)
    await outsideWork()
  }
  return events
}

const inUse = (path: string) => {
  const bytes = device.updatedFile(`/${path}`)
  return bytes && new TextDecoder().decode(bytes)
}

test.each([
  ['no local manifest', 'junk', manifest('2'), ['NoLocalManifest']],
  ['the same version', manifest('2'), manifest('2'), ['AlreadyUpToDate']],
  ['a path that leaves the folder', manifest('1'), manifest('2', { '../a': {} }), ['ManifestParseFailed']],
  ['a missing file', manifest('1'), manifest('2', { b: {} }), ['AssetError', 'Failed']],
  ['a bad archive', manifest('1'), manifest('2', { a: { compressed: true } }), ['DecompressError', 'Failed']],
])('%s changes nothing', async (_, packed, remote, events) => {
  // The served 'plain' is no gzip, which makes the bad archive fail; `b` is not served at all.
  expect(await update(packed, remote, { a: 'plain' })).toEqual(events)
  expect(inUse('a')).toBeNull()
})

test('only what has changed is fetched, what is gone is removed, and a newer package drops all updates', async () => {
  const second = manifest('2', { a: { md5: '1', compressed: true }, b: { md5: '2' } })
  await update(manifest('1'), second, { a: gzipSync('packed'), b: 'bee' })
  expect(['a', 'b'].map(inUse)).toEqual(['packed', 'bee'])

  const third = manifest('3', { a: { md5: '1' }, c: { md5: '3' } })
  // The package is still version 1, but the stored version 2 is newer and counts as local. `a` has
  // the same checksum there, so it is not fetched; it is not served either, and a request would
  // add an AssetError.
  expect(await update(manifest('1'), third, { c: 'sea' })).toEqual(['Progress', 'Finished'])
  expect(['a', 'b', 'c'].map(inUse)).toEqual(['packed', null, 'sea'])

  // Package 4 is newer than the stored version 3, so loading it removes the folder before any
  // request.
  await update(manifest('4'), third)
  expect(['a', 'c'].map(inUse)).toEqual([null, null])
})

test('a full storage fails the pass', async () => {
  // The 200 bytes of `a` do not fit, so the write fails during the download and nothing is
  // installed.
  device.storage.limit = 100
  const events = await update(manifest('1'), manifest('2', { a: {} }), { a: 'x'.repeat(200) })
  expect(events).toEqual(['AssetError', 'Failed'])
})
