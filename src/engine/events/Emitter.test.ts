/*
 * Checks what an `emit` does when its listeners change the list meanwhile, and which entry `off`
 * picks.
 */
import { expect, test } from 'vitest'
import { Emitter } from './Emitter'

test('listeners run in their order, and may add, remove and emit meanwhile', () => {
  const [emitter, log] = [new Emitter(), [] as string[]]
  const last = () => log.push('last')
  const late = () => log.push('late')
  emitter.on('a', (...values) => log.push(values.join(' ')))
  emitter.once('a', () => {
    emitter.off('a', last)
    emitter.on('a', late)
    // Reaches `late` but not `last`. The outer `emit` still walks its old list, where `last` is
    // marked as removed and `late` is missing.
    emitter.emit('a', 'inner')
  })
  emitter.on('a', last)
  emitter.emit('a', 1, 2, 3, 4)
  emitter.emit('a', 'again')
  expect(log).toEqual(['1 2 3 4', 'inner', 'late', 'again', 'late'])
})

test('a listener is known by its callback and its receiver', () => {
  const [emitter, log] = [new Emitter(), [] as string[]]
  function listen(this: string) {
    log.push(String(this))
  }
  for (const receiver of ['x', 'z']) emitter.on('a', listen, receiver)
  // Without a receiver this matches neither entry; the next line takes out 'x' alone.
  emitter.off('a', listen)
  emitter.off('a', listen, 'x')
  emitter.emit('a')
  emitter.off('a')
  emitter.emit('a')
  expect([log, emitter.hasListener('a')]).toEqual([['z'], false])
})
