/*
 * Checks how image files are shared, released and put off. A fake device notes each fetched
 * address and answers with images of 10 by 10, so the tests can tell from `fetched` what was
 * downloaded and in which order.
 */
import { beforeEach, expect, test } from 'vitest'
import { FakeHost, HeadlessDevice, installDevice, installHost, outsideWork, Texture } from '@/engine'
import { ImageFiles } from './ImageFile'

/** The size of each image in these tests. */
const BYTES = 10 * 10 * 4
let fetched: string[]
let host: FakeHost

beforeEach(() => {
  fetched = []
  host = new FakeHost()
  installHost(host)
  const device = new HeadlessDevice()
  device.loadImage = async url => {
    fetched.push(url)
    return { source: {}, width: 10, height: 10 }
  }
  installDevice(device)
})

test('textures of one address share one image, whatever their scale', async () => {
  const [fine, coarse] = [new Texture('/sheet', 5, 5, 2), new Texture('/sheet', 20, 20, 0.5)]
  // Both calls find the same file by its address and join one download.
  await Promise.all([fine.load(), coarse.load()])
  expect(fetched).toEqual(['/sheet'])
  expect(fine.source).toBe(coarse.source)
})

test('beyond the budget the oldest go, never what the last frame used, and they come back', async () => {
  const files = new ImageFiles(3 * BYTES)
  const drawFrame = async (...urls: string[]) => {
    // Counted up before the wishes, so that these files bear the current frame and `trim` passes
    // them over.
    files.frame++
    for (const url of urls) files.at(url).want()
    await outsideWork()
    files.trim()
    return [...'abcde'].filter(url => files.at(url).source).join('')
  }
  await drawFrame('a', 'b')
  await drawFrame('c')
  expect(await drawFrame('a')).toBe('abc')
  // Four images exceed the budget of three; b goes, last used in frame 1, before c of frame 2 and
  // a of frame 3.
  expect(await drawFrame('d')).toBe('acd')
  expect(await drawFrame('a', 'b', 'c', 'd', 'e')).toBe('abcde')
  expect(await drawFrame()).toHaveLength(3)
  expect(files.bytes).toBe(3 * BYTES)
  expect(fetched.join('')).toBe('abcdbe')
})

test('while the game starts, pictures that are only named wait for those on the screen', async () => {
  const files = new ImageFiles()
  for (const url of ['hidden', 'spare']) files.at(url).expect()
  files.at('shown').want()
  await outsideWork()
  expect(fetched).toEqual(['shown'])
  files.fetchSpare()
  files.at('next').expect()
  await outsideWork()
  expect(fetched).toEqual(['shown', 'next'])
  // Passes the 1000 ms of `FIRST_SIGHT`, after which the postponed files are wanted.
  host.advance(1)
  await outsideWork()
  expect(fetched).toEqual(['shown', 'next', 'hidden', 'spare'])
})
