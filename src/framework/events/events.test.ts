import { beforeEach, expect, test } from 'vitest'
import { FakeHost, installHost, Node } from '@/engine'
import { ComponentBase } from '../component'
import { type ErrorInfo, ErrorUtils } from '../errors'
import { EventCenter } from '.'

class Panel extends ComponentBase {}

let bus: EventCenter
let reports: ErrorInfo[]
const log: unknown[] = []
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
  for (const owner of [one, one, two, null]) expect(bus.on('gold', hear, owner)).toBe(hear)
  bus.emit('gold', 1, 2, 3, 4)
  expect(log).toEqual([one, two, undefined].map(owner => [owner, 1, 2, 3]))
  bus.off('gold', hear, one)
  bus.off('gold', hear, one)
  log.length = 0
  bus.emit('gold')
  expect(log).toHaveLength(2)
})

test('a dead component hears nothing and can register nothing', () => {
  const host = new FakeHost()
  installHost(host)
  const panel = new Node().addComponent(Panel)
  bus.on('gold', hear, panel)
  panel.node.destroy()
  host.advance(0.1)
  bus.emit('gold')
  expect([log, reports]).toEqual([[], []])
  expect([bus.on('wood', hear, panel), bus.on('gold', hear, panel)]).toEqual([undefined, hear])
  expect(reports.map(info => [info.errMsgInfo, info.customInfo])).toEqual([
    ['cpn.isLive()=false', 'EVENT.on eventName:wood'],
  ])
})

test('a listener that fails does not keep the event from the others', () => {
  const panel = new Node().addComponent(Panel)
  const fail = () => {
    throw new Error('no gold')
  }
  bus.on('gold', fail, panel)
  bus.on('gold', hear)
  bus.emit('gold', 5)
  expect(log).toEqual([[undefined, 5]])
  expect(reports).toMatchObject([
    { component: '<Panel>', customInfo: 'EVENT.on name:+<Panel> eventName:gold' },
  ])
})

test('off without a callback also removes one-shot listeners', () => {
  bus.once('gold', hear)
  bus.on('gold', hear)
  bus.off('gold')
  bus.emit('gold')
  expect(log).toEqual([])
})

declare module '@/framework/events' {
  interface EventValues {
    typed: [gold: number]
  }
}

test('the compiler knows what a declared event carries', () => {
  bus.on('typed', gold => gold.toFixed())
  // @ts-expect-error it carries a number
  bus.emit('typed', 'much')
  expect(reports).toHaveLength(1)
})
