/*
 * Checks how services are provided, made, loaded and forgotten. The registry is shared by all
 * tests here, and a purge forgets instances but not providers, so a name can be provided only once
 * in the whole run. Lazy tests therefore take a new diary each, and wait with `outsideWork` until
 * its load has been served.
 */
import { expect, test, vi } from 'vitest'
import { FakeHost, installHost, outsideWork } from '@/engine'
import { X } from '../errors'
import {
  findService,
  forgetPlayer,
  provide,
  providedServices,
  provideInstance,
  provideLazily,
  purgeServices,
  service,
  serviceInUse,
  withdrawInstance,
  withService,
} from '.'

declare module '@/framework/service' {
  interface Services {
    bell: object
    purse: object
    atlas: object
    screen: object
  }
  interface LazyServices extends Record<`diary${number}`, string[]> {}
}

let diaries = 0

/**
 * Gives each test a provider of its own with a counted loader. `lines` asks `serviceInUse`, so
 * that looking makes and loads nothing.
 */
function lazyDiary() {
  const name = `diary${++diaries}` as const
  const load = vi.fn(async () => ({ Diary: Array<string> }))
  provideLazily(name, load, ({ Diary }) => new Diary())
  const write = (line: string, failed?: () => void) => withService(name, diary => diary.push(line), failed)
  return { name, load, write, lines: () => serviceInUse(name) }
}

test('a name has one provider', () => {
  const { name, load } = lazyDiary()
  provide('bell', () => ({}))
  expect(() => provide('bell', () => ({}))).toThrow('"bell" is provided twice')
  expect(() => provideLazily(name, load, () => [])).toThrow('provided twice')
  expect(providedServices()).toEqual(expect.arrayContaining(['bell', name]))
  expect(load).not.toHaveBeenCalled()
})

test('a lazy service loads once and serves its callers in order, also past one that throws', async () => {
  const host = new FakeHost()
  installHost(host)
  const { name, load, write, lines } = lazyDiary()
  write('a')
  // Joins the queue that `write('a')` opened. Its error is thrown again from a timer, so b is
  // still served and "blot" appears only when the host's clock advances.
  withService(name, () => {
    throw new Error('blot')
  })
  write('b')
  await outsideWork()
  // The code is there by now, so this runs at once and needs no wait.
  write('c')
  expect([lines(), load.mock.calls.length]).toEqual([['a', 'b', 'c'], 1])
  expect(() => host.advance(0.1)).toThrow('blot')
})

test('a purge drops the calls that wait, and the service is made anew', async () => {
  const { write, lines } = lazyDiary()
  write('old player')
  purgeServices()
  // The purge removed the waiting queue, so this starts a second load with a queue of its own.
  // When the first load ends, it finds that its queue is no longer the registered one and serves
  // nobody.
  write('new player')
  await outsideWork()
  expect(lines()).toEqual(['new player'])
  purgeServices()
  write('third player')
  // The maker outlives the purge, so a new diary is there without waiting.
  expect(lines()).toEqual(['third player'])
})

test('another player finds what belongs to nobody, and nothing of the last one', () => {
  provide('purse', () => ({}))
  provide('atlas', () => ({}), { isImpersonal: true })
  const [purse, atlas] = [service('purse'), service('atlas')]
  forgetPlayer()
  expect([service('purse') === purse, service('atlas') === atlas]).toEqual([false, true])
  // Unlike `forgetPlayer`, this drops the impersonal services too.
  purgeServices()
  expect(service('atlas')).not.toBe(atlas)
})

test('a part of a scene is a service until it ends, unless a newer one has taken its place', () => {
  const [old, fresh] = [{}, {}]
  provideInstance('screen', old)
  provideInstance('screen', fresh)
  // Does nothing, because the name belongs to `fresh` by now; an old scene that ends late can't
  // remove its successor.
  withdrawInstance('screen', old)
  expect(findService('screen')).toBe(fresh)
  withdrawInstance('screen', fresh)
  expect(findService('screen')).toBe(undefined)
})

test('the caller hears of a missing provider and of a failed load, which is tried again', async () => {
  vi.spyOn(X, 'error').mockImplementation(() => {})
  const { load, write, lines } = lazyDiary()
  const failed = vi.fn()
  // Names start at diary1, so nobody provides this one and `failed` runs at once: the first of the
  // two calls.
  withService('diary0', () => {}, failed)
  load.mockRejectedValueOnce(new Error('offline'))
  write('lost', failed)
  await outsideWork()
  // The loader is removed only after a success, so this call loads again, and "lost" is not
  // written later.
  write('kept', failed)
  await outsideWork()
  expect([lines(), failed.mock.calls.length]).toEqual([['kept'], 2])
})
