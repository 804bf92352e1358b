/*
 * Checks in which order a frame does its work, how frames follow displays of different rates, and
 * what goes on during a pause. Order is read from a shared log that callbacks and a small
 * component write to. Time passes only when a test plays a frame itself or advances the fake host,
 * so nothing waits for a real clock.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  Animation,
  AnimationClip,
  Component,
  call,
  clearTimer,
  director,
  FakeHost,
  host,
  installHost,
  Node,
  runAction,
  Scene,
  setRepeatingTimer,
  setTimer,
  stage,
} from '@/engine'
import { Director } from './Director'

let log: string[]

class Worker extends Component {
  override start() {
    log.push('start')
  }
  override update() {
    log.push('update')
  }
  override onDestroy() {
    log.push('destroy')
  }
}

beforeEach(() => {
  installHost(new FakeHost())
  stage.run(new Scene())
  // Emptied after the new scene runs, so that a test finds only its own entries.
  log = []
})

// The callbacks are registered in another order than they are expected, so the log shows the
// frame's order and not theirs. The node is destroyed while clips run, and its end must still come
// before the picture.
test('a frame goes from starts to the picture in a fixed order', () => {
  const node = new Node()
  const animation = node.addComponent(Animation)
  animation.on('finished', () => {
    log.push('clip')
    node.destroy()
  })
  animation.addClip(new AnimationClip('short', {}))
  animation.play('short')
  runAction(
    node,
    call(() => log.push('action')),
  )
  node.addComponent(Worker).scheduleOnce(() => log.push('schedule'))
  director.once('draw', () => log.push('draw'))
  stage.scene!.addChild(node)
  director.frame(0.1)
  expect(log).toEqual(['start', 'update', 'schedule', 'action', 'clip', 'destroy', 'draw'])
})

test.each([
  { display: 60, rate: 60, frames: 60 },
  { display: 90, rate: 60, frames: 90 },
  { display: 120, rate: 60, frames: 60 },
  { display: 144, rate: 60, frames: 72 },
  { display: 120, rate: 30, frames: 30 },
  { display: 50, rate: 60, frames: 50 },
])('a display of $display Hz at $rate frames a second', ({ display, rate, frames }) => {
  const [clock, played] = [new FakeHost(), new Director()]
  clock.refreshRate = display
  installHost(clock)
  played.frameRate = rate
  let time = 0
  const lengths = new Set<number>()
  played.on('draw', dt => {
    // Counts the display's pictures per frame. The first frame is left out: it has no predecessor
    // and takes 1 / `frameRate` as its length, which at 90 Hz would be 1.5 pictures.
    if (time > 0) lengths.add(Math.round(dt * display))
    time += dt
  })
  played.run()
  clock.advance(10)
  expect(Math.abs(played.totalFrames - frames * 10)).toBeLessThan(0.03 * frames * 10)
  expect(time).toBeCloseTo(10, 1)
  expect(lengths.size).toBe(1)
})

test('a pause stops frames only: timers run, and what was destroyed ends', () => {
  const clock = host() as FakeHost
  const played = new Director()
  played.run()
  played.paused = true
  const node = new Node()
  node.addComponent(Worker)
  stage.scene!.addChild(node)
  const start = clock.now()
  const every = setRepeatingTimer(() => log.push(`${clock.now() - start}`), 400)
  // `destroy()` is called before "timer" is logged, yet the component ends only after this
  // callback, and still before the next timer.
  setTimer(() => {
    node.destroy()
    setTimer(() => log.push('next turn'))
    log.push('timer')
  }, 500)
  clock.advance(1)
  clearTimer(every)
  clock.advance(1)
  expect(log).toEqual(['400', 'timer', 'destroy', 'next turn', '800'])
  expect(played.totalFrames).toBe(0)
})

test("frames follow the display's time, wherever the device's clock is set", () => {
  const clock = new FakeHost()
  installHost(clock)
  // This clock stands still and later jumps back by 99 years. Frames measured by it would stop.
  clock.now = () => Date.UTC(2100, 0)
  const own = new Director()
  own.run()
  clock.advance(0.5)
  clock.now = () => Date.UTC(2001, 0)
  clock.advance(0.5)
  expect(own.totalFrames).toBeGreaterThanOrEqual(59)
})
