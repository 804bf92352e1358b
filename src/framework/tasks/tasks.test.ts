/*
 * Drives tasks and lists by hand on a fake clock and compares the order of their notices. `Work`
 * stands for a task whose end the test decides, `listen` writes notices to the shared `log`, and
 * `listOf` builds a list that is listened to. Steps between tasks are queued on timers, so a test
 * must advance `host`, in seconds, before the next task begins.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { FakeHost, installAssets, installHost, outsideWork } from '@/engine'
import { type ErrorInfo, ErrorUtils } from '../errors'
import { begin, FunctionTask, SubpackLoaderTask, Task, TaskList } from '.'

/** Completes or fails when told. */
class Work extends Task {
  part = 0
  limit = 0
  override get progress() {
    return this.completed ? 1 : this.part
  }
  override getOverTimeSetting() {
    return this.limit
  }
  override begin() {
    super.begin()
    // The inherited `begin` has already notified `onBegin` and restarted the time limit by now; a
    // repeated call skips just the work.
    if (this.begun) return
    this.begun = true
    log.push(`begin ${this.text}`)
  }
  end() {
    this.callListener('onCompleted')
  }
  fail() {
    this.callListener('onError')
  }
}

let host: FakeHost
let log: string[]

/** Notes all that a task tells. */
function listen<T extends Task>(task: T): T {
  for (const notice of ['onBegin', 'onProgress', 'onCompleted', 'onError'] as const)
    task[notice] = {
      // The part after the colon appears when a list reports on behalf of another task.
      handler: (sender, about) =>
        log.push(`${notice} ${sender.text}${about === sender ? '' : `: ${about.text}`}`),
    }
  return task
}
const listOf = (...tasks: Task[]) => {
  const list = listen(new TaskList('list'))
  for (const task of tasks) list.add(task)
  return list
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  log = []
})

test('a list does one task after the other, each on a later turn', () => {
  const [a, b] = [new Work('a'), new Work('b')]
  const list = listOf(a, b)
  list.begin()
  // The list starts its first child before announcing its own beginning, hence this order.
  expect(log).toEqual(['begin a', 'onProgress list', 'onBegin list'])
  a.end()
  // The second end is dropped, because a completion is delivered once until the next reset.
  a.end()
  expect(log.slice(3)).toEqual(['onProgress list'])
  host.advance(0.01)
  b.end()
  host.advance(0.01)
  expect(log.slice(4)).toEqual(['begin b', 'onProgress list', 'onProgress list', 'onCompleted list'])
  expect([list.completed, a.completed]).toEqual([true, true])
})

test('a failure deep in nested lists reaches the owner with its task, and the list goes on after a retry', () => {
  const [a, b] = [new Work('a'), new Work('b')]
  // The outer list replaces the inner one's listeners when it starts it, so the log holds the
  // outer list's notices alone.
  const list = listOf(listOf(a), b)
  list.begin()
  a.fail()
  host.advance(1)
  expect(log.at(-1)).toBe('onError list: a')
  a.reset()
  a.begin()
  a.end()
  // Covers two queued steps: the inner list finds itself complete, then the outer one moves on to
  // `b`.
  host.advance(0.01)
  expect(log).toContain('begin b')
  expect(a.retryCounter).toBe(1)
})

test('all at once: the list completes once, also when it is empty', () => {
  const [a, b] = [new Work('a'), new Work('b')]
  for (const list of [listOf(a, b), listOf()]) {
    list.asyncMode = true
    list.begin()
  }
  a.end()
  b.end()
  host.advance(0.01)
  // Both ends queue a step that finds all tasks completed, but the second notice is suppressed.
  // The empty list completes within `begin`.
  expect(log.filter(line => line.startsWith('onCompleted'))).toHaveLength(2)
})

test('a reset list waits for its next begin', () => {
  const [a, b] = [new Work('a'), new Work('b')]
  const list = listOf(a, b)
  list.begin()
  a.end()
  // Changes the list's run number, so the step queued by `a.end()` does nothing when its timer
  // fires.
  list.reset()
  log = []
  host.advance(1)
  expect(log).toEqual([])
  list.begin()
  expect(log[0]).toBe('begin a')
})

// A list reports 1 from 0.99 upwards: (2 + 0.97) / 3 is 0.99, whereas 2.96 / 3 is 0.98667 and
// stays as it is.
test.each([
  { count: 3, part: 0.97, progress: 1 },
  { count: 3, part: 0.96, progress: 0.98667 },
  { count: 77, part: 0, progress: 0.98701 },
  { count: 100, part: 0, progress: 1 },
])('$count tasks, the last at $part, are $progress done', ({ count, part, progress }) => {
  const works = Array.from({ length: count }, () => new Work())
  // Ending a task that was not begun still marks it completed, which is all that progress needs.
  for (const work of works.slice(1)) work.end()
  works[0]!.part = part
  expect(listOf(...works).progress).toBeCloseTo(progress, 5)
})

test('the longer time limit counts; late work still completes', () => {
  const work = listen(new Work('a'))
  // The limit is the larger value, 300 ms: nothing has happened at 200 ms, and the error has come
  // by 400 ms. A timeout leaves the task uncompleted, so `end` still counts.
  Object.assign(work, { limit: 300, customOverTime: 120 })
  work.begin()
  host.advance(0.2)
  expect(log).toEqual(['onBegin a', 'begin a'])
  host.advance(0.2)
  work.end()
  host.advance(1)
  expect(log.slice(2)).toEqual(['onError a', 'onCompleted a'])
  expect(work.useTime).toBe(400)
})

test('failing functions and listeners are reported and hold nothing up', () => {
  const reports: ErrorInfo[] = []
  ErrorUtils.setupFunction(
    () => {},
    info => reports.push(info),
  )
  const fail = (text: string) => () => {
    throw new Error(text)
  }
  const done = vi.fn()
  const task = new FunctionTask(fail('step'), null, 'build')
  begin({ success: done }, task, new FunctionTask(() => log.push('next')))!.begin()
  host.advance(0.01)
  const work = new Work()
  work.onCompleted = { handler: fail('listener') }
  work.end()
  // The work is marked completed before its listener runs, so the listener's exception cannot undo
  // that.
  expect([done.mock.calls.length, log, work.completed]).toEqual([1, ['next'], true])
  expect(reports.map(({ funcName, customInfo }) => [funcName, customInfo])).toEqual([
    ['begin', 'FunctionTask  build'],
    ['callListener', 'FWSTask Error'],
  ])
  expect(begin({ success: done })).toBeUndefined()
  expect(done).toHaveBeenCalledTimes(2)
})

test('the sub-package comes first where there is one', async () => {
  const [whole, split, broken] = [false, true, true].map(has => listen(new SubpackLoaderTask(has)))
  whole!.begin()
  expect(log).toEqual(['onBegin Task', 'onCompleted Task'])
  const load = vi.fn(async () => {})
  installAssets({ packages: { subpack: load } })
  split!.begin()
  // Notifies `onBegin` again but does not load twice.
  split!.begin()
  // Takes the package away before `broken` asks for it, so that its load fails.
  installAssets({ packages: {} })
  broken!.begin()
  await outsideWork()
  host.advance(0.01)
  expect([load.mock.calls.length, split!.completed, broken!.completed]).toEqual([1, true, false])
  expect(log).toContain('onError Task')
})
