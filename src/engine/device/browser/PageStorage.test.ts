/*
 * Checks how the storage falls back to memory when the page's own storage is full, missing or
 * throws, with a stubbed `window` in each test.
 */
import { expect, test, vi } from 'vitest'
import { PageStorage } from './PageStorage'

test('what a full storage refuses lasts as long as the page', () => {
  const setItem = vi.fn(() => {
    throw new Error('full')
  })
  const localStorage = {
    old: '1',
    getItem: (key: string) => (key === 'old' ? '1' : null),
    setItem,
    removeItem() {},
  }
  vi.stubGlobal('window', { localStorage })
  const storage = new PageStorage()
  // The caller can free some room and try again.
  expect(() => storage.set('id', 'guest')).toThrow('full')
  expect([storage.get('id'), storage.get('old'), storage.get('none')]).toEqual(['guest', '1', null])
  // This stub accepts the text but keeps nothing, so the null below shows that a successful write
  // drops the copy in memory.
  setItem.mockImplementation(() => undefined as never)
  storage.set('id', 'guest')
  expect(storage.get('id')).toBeNull()
})

test('where all site data is refused, what the player has chosen outlasts a restart of the game', () => {
  const history = {
    state: { steps: 1 },
    replaceState: (state: { steps: number }) => Object.assign(history, { state }),
  }
  vi.stubGlobal('window', { history })
  const storage = new PageStorage()
  // Without `localStorage` both texts stay in memory. The reload carries over 'ru' but not the
  // 10000 characters, which exceed the limit of 5000. The next storage takes its entry out of the
  // history state and leaves `steps` there.
  storage.set('language', 'ru')
  storage.set('file', 'x'.repeat(10_000))
  storage.prepareReload()
  const next = new PageStorage()
  expect([next.get('language'), next.get('file'), history.state]).toEqual(['ru', null, { steps: 1 }])
})

test('a storage that throws when it is read is as good as none', () => {
  const getItem = () => {
    throw new Error('damaged')
  }
  vi.stubGlobal('window', { localStorage: { getItem } })
  const storage = new PageStorage()
  storage.set('id', 'guest')
  expect([storage.get('id'), storage.keys()]).toEqual(['guest', ['id']])
})
