/*
 * Runs the task queue against a fake clock that moves only when a task advances it, so the frame
 * budget can be tested exactly. Each test queues tasks that note their names, and `frames` returns
 * what each call of `working` ran.
 */
import { beforeEach, expect, test } from 'vitest'
import { FakeHost, installHost } from '@/engine'
import { type ErrorInfo, ErrorUtils } from '@/framework/errors'
import { purgeServices, service } from '@/framework/service'
import { FRAME_TASKS, FrameTask } from '.'

const host = new FakeHost()
let log: string[]

/** Queues a task that notes its name and takes so many milliseconds. */
function add(name: string, ms = 0, forced = false) {
  const task = new FrameTask(() => {
    log.push(name)
    // `advance` takes seconds, while the budget of a frame is counted in milliseconds.
    host.advance(ms / 1000)
  }, name)
  task.forceInOneFrame = forced
  FRAME_TASKS.addTask(task)
}

/** The names of the tasks that each of the next frames ran. */
const frames = (count: number) =>
  Array.from({ length: count }, () => {
    log = []
    FRAME_TASKS.working()
    return log.join('')
  })

beforeEach(() => {
  installHost(host)
  purgeServices()
})

test('a frame runs tasks until its time is used up, but always one', () => {
  add('a', 40)
  for (const name of 'bcdef') add(name, 5)
  // `a` alone exceeds the 15 ms. `b`, `c` and `d` reach exactly 15, which already ends the frame;
  // `e` and `f` empty the queue after 10.
  expect(frames(4)).toEqual(['a', 'bcd', 'ef', ''])
})

test('a forced task is the last of its frame', () => {
  for (const name of 'abcd') add(name, 0, name === 'c')
  expect(frames(2)).toEqual(['abc', 'd'])
})

test('removal takes all tasks of a name, also from within a task; a purge takes all', () => {
  for (const name of 'xyx') add(name)
  FRAME_TASKS.addTask(
    new FrameTask(() => {
      // Only the `x` still waiting behind this task is dropped, as two have run. `z` joins the
      // queue while the frame is working it off and has time left, so it runs in the same frame.
      FRAME_TASKS.removeTask('x')
      add('z')
    }, 'rebuild'),
  )
  add('x')
  expect(frames(1)).toEqual(['xyxz'])
  const old = service('frameTasks')
  add('a')
  purgeServices()
  old.working()
  expect(frames(1)).toEqual([''])
})

test('a failing task is reported and the next one runs', () => {
  const reports: ErrorInfo[] = []
  ErrorUtils.setupFunction(
    () => {},
    info => reports.push(info),
  )
  const fail = () => {
    throw new Error('no such row')
  }
  FRAME_TASKS.addTask(new FrameTask(fail, 'rows'))
  add('a')
  expect(frames(1)).toEqual(['a'])
  expect(reports).toMatchObject([{ funcName: 'rows', customInfo: 'FrameTask Error' }])
})
