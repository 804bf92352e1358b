/*
 * Exercises the event bus at run time and its event typing at compile time. Each test gets a fresh
 * bus instead of the shared EVENT, so registrations cannot leak between tests. Calls are collected
 * in log, together with the owner they ran for, and failures in reports.
 */
import { beforeEach, expect, test } from 'vitest'
import { FakeHost, installHost, Node } from '@/engine'
import { ComponentBase } from '../component'
import { type ErrorInfo, ErrorUtils } from '../errors'
import { EventCenter, hearing } from '.'

declare module '@/framework/events' {
  interface EventValues {
    /**
     * An array type allows any number of values, while the tuple below demands exactly one.
     */
    TestGold: number[]
    TestWood: [amount: number]
  }
}

class Panel extends ComponentBase {}

let bus: EventCenter
let reports: ErrorInfo[]
const log: unknown[] = []
/**
 * A plain function, not an arrow, because the bus passes the owner as "this".
 */
const hear = function (this: unknown, ...values: unknown[]) {
  log.push([this, ...values])
}

beforeEach(() => {
  bus = new EventCenter()
  log.length = 0
  reports = []
  ErrorUtils.setupFunction(
    () => {},
    info => reports.push(info),
  )
})

test('a callback listens once for each owner, and is removed for that owner alone', () => {
  const [one, two] = [{ id: 1 }, { id: 2 }]
  // The repeated owner gets the callback back without a second registration, so four calls leave
  // three listeners.
  for (const owner of [one, one, two, null]) expect(bus.on('TestGold', hear, owner)).toBe(hear)
  bus.emit('TestGold', 1, 2, 3, 4)
  expect(log).toEqual([one, two, undefined].map(owner => [owner, 1, 2, 3]))
  bus.off('TestGold', hear, one)
  // The second removal finds no registration and must leave those of the other owners alone.
  bus.off('TestGold', hear, one)
  log.length = 0
  bus.emit('TestGold')
  expect(log).toHaveLength(2)
})

test('whoever waits for a single event can stop waiting', () => {
  const owner = {}
  for (const one of [undefined, owner]) bus.once('TestGold', hear, one)
  // One-shot listeners are not in the bus's own list, so this goes on to the emitter, which
  // removes just the one without an owner.
  bus.off('TestGold', hear)
  bus.emit('TestGold', 1)
  expect(log).toEqual([[owner, 1]])
})

test('a dead component hears nothing and can register nothing', () => {
  const host = new FakeHost()
  installHost(host)
  const panel = new Node().addComponent(Panel)
  bus.on('TestGold', hear, panel)
  panel.node.destroy()
  host.advance(0.1)
  bus.emit('TestGold')
  expect([log, reports]).toEqual([[], []])
  // The dead panel's TestGold pair is still listed, and the search for duplicates comes before the
  // check for life. So it gets its callback back without a report, while the new TestWood pair is
  // refused and recorded.
  expect([bus.on('TestWood', hear, panel), bus.on('TestGold', hear, panel)]).toEqual([undefined, hear])
  expect(reports.map(info => [info.errMsgInfo, info.customInfo])).toEqual([
    ['cpn.isLive()=false', 'EVENT.on eventName:TestWood'],
  ])
})

test('a listener that fails does not keep the event from the others', () => {
  const panel = new Node().addComponent(Panel)
  const fail = () => {
    throw new Error('no gold')
  }
  bus.on('TestGold', fail, panel)
  bus.on('TestGold', hear)
  // The failing listener was registered first, so hear gets its 5 only if the error is caught
  // around each listener.
  bus.emit('TestGold', 5)
  expect(log).toEqual([[undefined, 5]])
  expect(reports).toMatchObject([
    { component: '<Panel>', customInfo: 'EVENT.on name:+<Panel> eventName:TestGold' },
  ])
})

test('off without a callback also removes one-shot listeners', () => {
  bus.once('TestGold', hear)
  bus.on('TestGold', hear)
  bus.off('TestGold')
  bus.emit('TestGold')
  expect(log).toEqual([])
})

// The checks happen in the type checker: an expected error that does not occur is itself an error.
// At run time the calls do nothing visible, as no event is emitted once listeners are registered.
test('the compiler knows the events and what they carry', () => {
  bus.emit('TestWood', 1)
  // @ts-expect-error a misspelt name
  bus.emit('TestWod', 1)
  // @ts-expect-error it carries a number
  bus.emit('TestWood', 'much')
  // @ts-expect-error the number is missing
  bus.emit('TestWood')
  // @ts-expect-error a shared event without declared values carries none
  bus.emit('Exp_Lock', 1)
  bus.on('TestWood', amount => amount.toFixed())
  // @ts-expect-error a misspelt name
  bus.on('TestWod', hear)
  // @ts-expect-error a misspelt name
  bus.once('TestWod', hear)
  // @ts-expect-error a misspelt name
  bus.off('TestWod', hear)
  // @ts-expect-error the listener expects a text
  bus.on('TestWood', (amount: string) => amount)
})

test("the compiler checks a list of what a class hears against the class's methods", () => {
  interface Shop {
    count(amount: number): void
    name(text: string): void
    close(): void
  }
  const base = hearing<Shop>({ TestWood: 'count', Exp_Lock: 'close' })
  // The class's own entry replaces the base's for TestWood, and Exp_Lock is inherited. A method
  // without parameters, such as close, fits an event that carries a value.
  expect(hearing<Shop>({ TestWood: 'close' }, base)).toEqual({ TestWood: 'close', Exp_Lock: 'close' })
  // @ts-expect-error a misspelt event
  hearing<Shop>({ TestWod: 'count' })
  // @ts-expect-error a misspelt method
  hearing<Shop>({ TestWood: 'cuont' })
  // @ts-expect-error the method expects a text
  hearing<Shop>({ TestWood: 'name' })
  // @ts-expect-error the event carries nothing
  hearing<Shop>({ Exp_Lock: 'count' })
})
