/*
 * Checks that a handle from `singleton` follows the service of its name through purges and
 * replacements. `COUNTER` is shared by the tests; the instance behind it is not.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { purgeServices, replaceService, service, singleton } from '.'

declare module '@/framework/service' {
  interface Services {
    counter: Counter
  }
}

let made = 0

class Counter {
  count = 0
  /**
   * Numbers the instances, so an id of 2 proves that a second one was made.
   */
  readonly id = ++made
  format: ((count: number) => string) | null = null

  get text() {
    return this.format?.(this.count) ?? ''
  }

  add() {
    return ++this.count
  }

  later() {
    return () => this.add()
  }
}

const COUNTER = singleton('counter', () => new Counter())

beforeEach(() => {
  purgeServices()
  made = 0
})

test('the handle is the present instance, made on first use', () => {
  expect(made).toBe(0)
  COUNTER.add()
  COUNTER.format = count => `${count} apples`
  expect([COUNTER.text, service('counter').count, COUNTER instanceof Counter]).toEqual(['1 apples', 1, true])
  const { add } = COUNTER
  const late = COUNTER.later()
  purgeServices()
  expect([COUNTER.id, COUNTER.count, COUNTER.format]).toEqual([2, 0, null])
  // The detached `add` reaches the new instance, 0 to 1. The closure from `later` still holds the
  // old one, 1 to 2, so the present count stays 1.
  expect([add(), late(), COUNTER.count]).toEqual([1, 2, 1])
})

test('doubles and spies are reached through it', () => {
  vi.spyOn(COUNTER, 'add').mockReturnValue(9)
  expect([COUNTER.add(), service('counter').add()]).toEqual([9, 9])
  replaceService('counter', { count: 5 } as Counter)
  expect(COUNTER.count).toBe(5)
})
