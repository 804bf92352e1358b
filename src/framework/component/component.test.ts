/*
 * Steps components through fake time and compares two records of what happened: `log`, which the
 * tests' own hooks and callbacks fill, and `reports`, which the error reporter fills. Scene, log
 * and reports are new for each test, while the host and the failure counter last for the whole
 * file. Frames and timers advance when a test calls `director.frame` or `host.advance`, both in
 * seconds, so the place of these calls decides what has happened by the time of an expectation.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  director,
  EventHandler,
  FakeHost,
  installHost,
  Node,
  runAction,
  Scene,
  sequence,
  stage,
} from '@/engine'
import { type ErrorInfo, ErrorUtils } from '../errors'
import { FMessage } from '../messages'
import { ComponentBase, EngineWrap, TimerWrap } from '.'

declare module '@/framework/messages' {
  interface MessageData {
    Count: number
  }
}

const host = new FakeHost()
let scene: Scene
let log: unknown[]
let reports: ErrorInfo[]
/**
 * Not reset in `beforeEach`: a number used again by a later test could repeat a text that was
 * already reported.
 */
let runs = 0
// Each message is reported once in a run: numbered, every failure of these tests counts.
const fail = (text: string) => {
  throw new Error(`${text} ${++runs}`)
}
/**
 * Cuts off the number that `fail` appends, so "Error: load 1" compares as "Error: load" however
 * many failures came before.
 */
const reported = () =>
  reports.map(({ errMsgInfo, funcName, component }) => [
    String(errMsgInfo).replace(/ \d+$/, ''),
    funcName,
    component,
  ])
/**
 * The node takes the name of the class, which is where the call action test gets 'Plain' from.
 */
const add = <C extends ComponentBase>(type: new () => C) => {
  const node = new Node(type.name)
  scene.addChild(node)
  return node.addComponent(type)
}

class Plain extends ComponentBase {}

beforeEach(() => {
  installHost(host)
  scene = new Scene()
  stage.run(scene)
  director.run()
  log = []
  reports = []
  // The second callback receives the finished records; the first is of no interest here and does
  // nothing.
  ErrorUtils.setupFunction(
    () => {},
    info => reports.push(info),
  )
})

test('a component that fails in every hook leaves a running game and a record of each', () => {
  class Broken extends ComponentBase {
    override cpnLoad() {
      fail('load')
    }
    override cpnEnable() {
      fail('enable')
    }
    override cpnStart() {
      fail('start')
    }
    override cpnUpdate() {
      fail('update')
    }
    override cpnDisable() {
      fail('disable')
    }
    override cpnDestroy() {
      fail('destroy')
    }
  }
  const broken = add(Broken)
  director.frame(0.01)
  // The update fails in the frame before this. It is expected once in the records, so the frame
  // after the destruction must not update the component again.
  broken.node.destroy()
  director.frame(0.01)
  const hooks = ['load', 'enable', 'start', 'update', 'disable', 'destroy']
  // Hook and method name come from one word: 'load' gives "Error: load" and 'cpnLoad'. The order
  // of the list is checked too.
  expect(reported()).toEqual(
    hooks.map(hook => [`Error: ${hook}`, `cpn${hook[0]!.toUpperCase()}${hook.slice(1)}`, '<Broken>']),
  )
  expect([broken.isLive(), broken.getName()]).toEqual([false, 'destroy'])
})

test('only what a class overrides is called, inherited hooks included', () => {
  class Clock extends ComponentBase {
    override cpnUpdate1000MS(dt: number) {
      log.push(dt)
    }
  }
  // Overrides nothing itself, so its tick shows that inherited overrides are found as well.
  class LateClock extends Clock {}
  const [plain, clock] = [add(Plain), add(LateClock)]
  // The engine's own hooks stay undefined where nothing overrides their counterparts, which leaves
  // nothing to call.
  expect([plain.update, plain.onEnable, clock.onEnable]).toEqual([undefined, undefined, undefined])
  // The first two frames add up to 1.2 s and give one tick with that sum. The excess of 0.2 s is
  // dropped: carried over, it would make 1.1 s with the last frame and give a second tick.
  director.frame(0.6)
  director.frame(0.6)
  director.frame(0.9)
  expect(log).toEqual([1.2])
})

test('messages reach a component while it is enabled, its hooks included', () => {
  const count = (data: number) => new FMessage('Count', data).send()
  class Counter extends ComponentBase {
    onFMessage_Count({ data }: FMessage<'Count'>) {
      log.push(data)
      // Logs before it fails, so the 0 appears in the log as well as in a record.
      return data > 0 || fail('count')
    }
  }
  class Panel extends Counter {
    override cpnEnable() {
      count(1)
    }
    override cpnDisable() {
      count(-1)
    }
  }
  count(2)
  const { node } = add(Panel)
  count(3)
  count(0)
  node.active = false
  count(4)
  node.active = true
  node.destroy()
  count(5)
  // 2 comes before the component exists, 4 while it is inactive and 5 after its destruction. The 1
  // of each enabling arrives but the -1 of each disabling doesn't: listening begins before
  // `cpnEnable` and ends before `cpnDisable`.
  expect(log).toEqual([1, 3, 0, 1])
  expect(reported()).toEqual([['Error: count', 'onFMessage_Count', '<Panel>']])
})

test('a long frame gives one tick of each kind, then the update', () => {
  class Ticks extends ComponentBase {
    override cpnUpdate(dt: number) {
      log.push(['frame', dt])
    }
    override cpnUpdate100MS(dt: number) {
      log.push(['100', dt])
    }
    override cpnUpdate1000MS(dt: number) {
      log.push(['1000', dt])
    }
  }
  add(Ticks)
  // Fifteen intervals of 100 ms fit into this frame, yet one tick is expected, which gets the
  // whole 1.5 s.
  director.frame(1.5)
  expect(log).toEqual([
    ['100', 1.5],
    ['1000', 1.5],
    ['frame', 1.5],
  ])
})

// `repeat` is the total number of calls, not the number of calls after the first; 0 still gives
// one.
test.each([
  { name: 'three times', repeat: 3, calls: 3 },
  { name: '0 is once', repeat: 0, calls: 1 },
  { name: 'without end', repeat: undefined, calls: 9 },
])('a schedule calls back $name', ({ repeat, calls }) => {
  const owner = add(Plain)
  owner.cpnSchedule(owner, () => log.push(1), 0.1, repeat)
  // Each frame is as long as the interval, so the endless schedule is due in all nine.
  for (let i = 0; i < 9; i++) director.frame(0.1)
  expect(log).toHaveLength(calls)
})

test('a one-shot schedule that fails runs once', () => {
  const owner = add(Plain)
  owner.cpnScheduleOnce(owner, () => {
    log.push(1)
    fail('once')
  })
  // The further frames would show a retry of the failed call.
  for (let i = 0; i < 3; i++) director.frame(0.1)
  expect(log).toEqual([1])
  expect(reported()).toEqual([['Error: once', 'scheduleFunction', '<Plain>']])
})

test('of several calls the ones that fail are not counted, as far as one more call makes up for them', () => {
  const owner = add(Plain)
  const failing = (failures: number) => () => {
    log.push(failures)
    // The count falls after the comparison, so `failing(1)` fails on its first call only and logs
    // 1, 0, -1 and so on.
    if (failures-- > 0) fail('tick')
  }
  owner.cpnSchedule(owner, failing(1), 0.1, 3)
  for (let i = 0; i < 9; i++) director.frame(0.1)
  // One failure and three successes make four calls. Taking the entries out with `splice` empties
  // the log for the second half.
  expect(log.splice(0)).toEqual([1, 0, -1, -2])
  owner.cpnSchedule(owner, failing(2), 0.1, 3)
  for (let i = 0; i < 9; i++) director.frame(0.1)
  // Two calls fail, but just one is made up for: four calls again, of which two succeed.
  expect(log).toEqual([2, 1, 0, -1])
})

test('a callback may schedule itself anew; unscheduling takes the oldest of several', () => {
  const owner = add(Plain)
  const again = () => {
    // `push` returns the new length, so the first two runs schedule another and the third, at
    // length 3, ends the chain.
    if (log.push('again') < 3) owner.cpnScheduleOnce(owner, again)
  }
  owner.cpnScheduleOnce(owner, again)
  for (let i = 0; i < 5; i++) director.frame(0.1)
  const late = () => log.push('late')
  owner.cpnScheduleOnce(owner, late, 0.1)
  owner.cpnScheduleOnce(owner, late, 0.5)
  // Both schedules share the callback. The one of 0.1 s goes, so nothing is added after 0.2 s, and
  // the one of 0.5 s fires once 0.6 s have passed.
  owner.cpnUnschedule(late)
  director.frame(0.2)
  expect(log).toEqual(['again', 'again', 'again'])
  director.frame(0.4)
  expect(log.at(-1)).toBe('late')
})

test('a dead component schedules nothing and says so', () => {
  const owner = add(Plain)
  owner.node.destroy()
  // Lets the destruction finish before the component is asked to schedule.
  director.frame(0.1)
  owner.cpnScheduleOnce(owner, () => log.push('called'))
  director.frame(0.1)
  expect(log).toEqual([])
  // One refused call leaves two records, in this order. The second shows how a one-shot is passed
  // on: repeat 1, delay 0.
  expect(reports.map(({ errMsgInfo, funcName, errMsgType }) => [errMsgType, funcName, errMsgInfo])).toEqual([
    ['Inner', 'cpnScheduleOnce', 'alealy delete'],
    ['Inner', 'scheduleFunction', ' bindTarget:true callback:true interval?: 0 repeat?:1 delay?:0'],
  ])
})

test('a node listener is attached once, skipped for a dead target, and detached', () => {
  const [owner, target] = [add(Plain), add(Plain)]
  const node = new Node('map')
  // A plain function, since an arrow function would ignore the `this` that the listener is called
  // with.
  const hear = function (this: unknown, ...values: unknown[]) {
    log.push([this, ...values])
  }
  owner.cpnNodeOn(node, 'move', hear, target)
  // The same event, callback and target again: the log must still get a single entry per emit.
  owner.cpnNodeOn(node, 'move', hear, target)
  // Has no target, hence the "owner:null" in its record.
  owner.cpnNodeOn(node, 'move', () => fail('hear'))
  node.emit('move', 1, 2, 3, 4)
  expect(log).toEqual([[target, 1, 2, 3, 4]])
  expect(reports[0]!.customInfo).toBe(' event:move info:owner:nullnode:map')
  target.node.destroy()
  director.frame(0.1)
  node.emit('move')
  expect(log).toHaveLength(1)
  // The listener of the dead target was skipped, not removed, so the first call still finds it and
  // the second finds nothing.
  expect([owner.cpnNodeOff('move', hear), owner.cpnNodeOff('move', hear)]).toEqual([true, false])
})

test('a failing call action lets its sequence go on', () => {
  const owner = add(Plain)
  const step = owner.cpnCallFunc(() => fail('step'), owner)
  runAction(
    owner.node,
    sequence(
      step,
      owner.cpnCallFunc(node => log.push(node.name)),
    ),
  )
  director.frame(0.1)
  expect([log, reported()]).toEqual([['Plain'], [['Error: step', 'callFunc', '<Plain>']]])
})

test('handlers of prefabs run guarded, and the record names them all', () => {
  class Panel extends ComponentBase {
    Open(_event: unknown, text: string) {
      log.push(text)
    }
    Close() {
      fail('close')
    }
  }
  const { node } = add(Panel)
  EngineWrap.bindEditorEvent()
  // Binding twice must not double the calls: 'bag' is logged once.
  EngineWrap.bindEditorEvent()
  const handlers = ['Open', 'Close'].map(name => new EventHandler(node, 'Panel', name, 'bag'))
  EventHandler.emitEvents(handlers, 'event')
  expect(log).toEqual(['bag'])
  // Both handlers share one record, their names joined with a space before each, although only
  // `Close` failed.
  expect(reports).toMatchObject([
    { component: ' Panel Panel', funcName: ' Open Close', node: ' Panel Panel' },
  ])
})

test('time-outs run after their owner is dead, unless cleared', () => {
  const owner = add(Plain)
  owner.cpnSetTimeout(() => log.push('ran'), 50)
  const cleared = owner.cpnSetTimeout(() => log.push('cleared'), 50)
  owner.cpnClearTimeout(cleared)
  // Clearing a second time must neither fail nor leave a record.
  owner.cpnClearTimeout(cleared)
  owner.node.destroy()
  // 100 ms, past the 50 ms of both time-outs.
  host.advance(0.1)
  expect([log, cleared.handleIdx]).toEqual([['ran'], -1])
  // A bare number, as the browser's own timers give, is refused with a record.
  TimerWrap.clearTimeout(7 as any)
  expect(reports.map(info => info.errMsgInfo)).toEqual(['clearTimeout error 没与setTimeout配对使用'])
})
