/*
 * Runs callbacks that throw inside hooks, listeners, actions, schedules, timers and loads, and
 * checks that their neighbours still run. Healthy callbacks write to `log`, while the installed
 * reporter writes the place of each failure to `reports`. Both start empty for each test, next to
 * a new host and scene.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import {
  assets,
  Component,
  call,
  delay,
  director,
  Emitter,
  FakeHost,
  installAssets,
  installHost,
  Node,
  repeatForever,
  reportFailures,
  runAction,
  Scene,
  sequence,
  setTimer,
  stage,
} from '@/engine'

let host: FakeHost
let reports: string[]
let log: string[]

const fail = () => {
  throw new Error('spoilt')
}

class Spoilt extends Component {
  override onLoad = fail
  override onEnable = fail
  override start = fail
  override update = fail
  override onDisable = fail
  override onDestroy = fail
}

class Sound extends Component {
  override update() {
    log.push('update')
  }
  override onDisable() {
    log.push('disable')
  }
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  stage.run(new Scene())
  log = []
  reports = []
  reportFailures((_, place, owner) => {
    reports.push(owner instanceof Component ? `${owner.name} ${place}` : place)
  })
})

// The reporter is module state that outlives a test; with null, `failed` throws again instead of
// reporting.
afterEach(() => reportFailures(null))

const frames = (count: number) => {
  for (let i = 0; i < count; i++) director.frame(0.1)
}

test('hooks that fail are reported and keep no other from running', () => {
  const node = new Node()
  for (const type of [Spoilt, Sound]) node.addComponent(type)
  stage.scene!.addChild(node)
  frames(2)
  node.destroy()
  frames(1)
  expect(log).toEqual(['update', 'update', 'disable'])
  // `update` stands here twice, once for each of the two frames, but `start` once: a failed start
  // is not tried again.
  const hooks = ['onLoad', 'onEnable', 'start', 'update', 'update', 'onDisable', 'onDestroy']
  expect(reports).toEqual(hooks.map(hook => `<Spoilt> ${hook}`))
  expect(node.isValid).toBe(false)
})

test('the listeners after one that fails are told', () => {
  const emitter = new Emitter()
  emitter.on('news', fail)
  emitter.on('news', text => log.push(text))
  emitter.emit('news', 'rain')
  expect([log, reports]).toEqual([['rain'], ['news']])
})

test('a listener whose component is gone is not called any more', () => {
  const [emitter, node] = [new Emitter(), new Node()]
  stage.scene!.addChild(node)
  // The component is passed as the receiver. Nobody calls `off`: `emit` skips the entry once the
  // receiver's `isValid` is false.
  emitter.on('news', () => log.push('heard'), node.addComponent(Sound))
  emitter.emit('news')
  node.destroy()
  frames(1)
  emitter.emit('news')
  expect(log).toEqual(['heard', 'disable'])
})

test('actions and schedules that fail in each frame leave the others and the picture alone', () => {
  const node = new Node()
  stage.scene!.addChild(node)
  const draw = () => log.push('draw')
  director.on('draw', draw)
  runAction(node, repeatForever(call(fail)))
  // Lasts two frames of 0.1 s, so an easing that throws must not stretch it over all five frames.
  runAction(node, delay(0.2).easing(fail))
  runAction(
    node,
    sequence(
      call(fail),
      delay(0),
      call(() => log.push('after')),
    ),
  )
  node.addComponent(Sound).schedule(fail)
  frames(5)
  director.off('draw', draw)
  expect(log.filter(entry => entry !== 'update')).toEqual(['after', 'draw', 'draw', 'draw', 'draw', 'draw'])
  const count = (place: string) => reports.filter(report => report === place).length
  // The schedule fails once a frame, which makes 5. The actions make 6: five from `repeatForever`
  // and one from the sequence, which still goes on to 'after'.
  expect([count('Schedule'), count('action')]).toEqual([5, 6])
  // The motion ended in its time.
  expect(count('ActionRun')).toBeLessThan(5)
})

test('timers and the answers of loads are guarded', () => {
  installAssets({ texts: { note: 'a' } })
  setTimer(fail)
  // The failure of this callback is expected under 'setTimer' as well, hence the two equal reports
  // below.
  assets.load('note', null, fail)
  setTimer(() => log.push('later'), 5)
  // These 10 ms cover the 5 ms timer too, which has to run although the earlier callbacks threw.
  host.advance(0.01)
  expect([log, reports]).toEqual([['later'], ['setTimer', 'setTimer']])
})
