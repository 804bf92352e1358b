/*
 * Checks when the speaker lets music and effects sound, using a fake audio context instead of the
 * browser's. Each source that starts enters its context's `playing` set, and the tests read names
 * and playback rates from there. Touches and visibility changes arrive as events on stubbed
 * targets. Buffers come through promises, so a test waits for `settled` before it looks at what
 * they started.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AudioClip } from '@/engine'
import { WebSpeaker } from './WebSpeaker'

/** Stands in for every kind of node that the browser's audio has. */
class Sound {
  gain = { value: 1, setValueAtTime() {}, linearRampToValueAtTime() {}, cancelScheduledValues() {} }
  loop = false
  constructor(
    readonly context: Context,
    readonly options: { buffer?: { name: string }; playbackRate?: number } = {},
  ) {}
  /**
   * Returns the target as the real method does, since the speaker and its music chain their calls.
   */
  connect = (to: Sound) => to
  start = () => this.context.playing.add(this)
  /** Music names the end of its last round as it begins. */
  stop = (when = 0) => when < this.context.currentTime + 1 && this.context.playing.delete(this)
}

class Context {
  static made: Context[] = []
  state = 'suspended'
  currentTime = 0
  playing = new Set<Sound>()
  constructor() {
    Context.made.push(this)
  }
  onstatechange = () => {}
  /**
   * Reports the change as a browser would: this is what makes waiting music begin.
   */
  resume = async () => {
    this.state = 'running'
    this.onstatechange()
    return this.state
  }
  suspend = async () => (this.state = 'suspended')
}

const page = Object.assign(new EventTarget(), { hidden: false })
const touch = () => globalThis.dispatchEvent(new Event('pointerdown'))
const settled = () => new Promise(resolve => setTimeout(resolve))
const playing = () => [...Context.made[0]!.playing].map(sound => sound.options.buffer!.name)

function clip(name: string, comes: Promise<unknown> = Promise.resolve()) {
  const made = new AudioClip(name)
  // A filled mirror makes `bufferOf` return it without loading. One second is also too short for a
  // fanfare, so the music's `giveWay` returns before it needs gain methods that the fake lacks.
  made.mirror = comes.then(() => ({ name, duration: 1 }))
  return made
}

let speaker: WebSpeaker

beforeEach(() => {
  Context.made = []
  page.hidden = false
  const events = new EventTarget()
  vi.stubGlobal('document', page)
  vi.stubGlobal('addEventListener', events.addEventListener.bind(events))
  vi.stubGlobal('dispatchEvent', events.dispatchEvent.bind(events))
  vi.stubGlobal('AudioContext', Context)
  for (const kind of ['AudioBufferSourceNode', 'GainNode', 'DynamicsCompressorNode'])
    vi.stubGlobal(kind, Sound)
  // Comes after the stubs, because the constructor registers its listeners at once.
  speaker = new WebSpeaker()
})
afterEach(() => vi.unstubAllGlobals())

test('nothing sounds before the first touch; then the music does, but none of the old effects', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  speaker.playMusic(clip('home'))
  speaker.playEffect(clip('click'), 1)
  expect(Context.made).toEqual([])
  // Runs out the delay after which the context is opened without a touch. Real timers must return
  // before `settled`, which itself waits for a timeout.
  vi.runAllTimers()
  vi.useRealTimers()
  speaker.playEffect(clip('click'), 1)
  await settled()
  expect(playing()).toEqual([])
  touch()
  await settled()
  expect([playing(), Context.made[0]!.state]).toEqual([['home'], 'running'])
})

test('the music asked for last plays, however late another one comes', async () => {
  touch()
  let arrive = () => {}
  // This buffer arrives when another clip is current, so `begin` discards it.
  speaker.playMusic(clip('slow', new Promise<void>(resolve => (arrive = resolve))))
  speaker.playMusic(clip('quick'))
  await settled()
  arrive()
  await settled()
  expect(playing()).toEqual(['quick'])
  speaker.playMusic(null)
  // Needs no waiting: leaving a piece stops it at 0.4 seconds, within the second that the fake
  // counts as ended.
  expect(playing()).toEqual([])
})

test('a hidden page is silent, and drops the effects of that time', async () => {
  touch()
  page.hidden = true
  page.dispatchEvent(new Event('visibilitychange'))
  speaker.playEffect(clip('click'), 1)
  expect(Context.made[0]!.state).toBe('suspended')
  page.hidden = false
  page.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect([playing(), Context.made[0]!.state]).toEqual([[], 'running'])
})

test('without a sound device effects don’t pile up', async () => {
  vi.stubGlobal(
    'AudioContext',
    class extends Context {
      /**
       * Never settles and leaves the state suspended, so the first effect stays in the speaker's
       * set and blocks the other two.
       */
      override resume = () => new Promise<string>(() => {})
    },
  )
  touch()
  for (let i = 0; i < 3; i++) speaker.playEffect(clip('click'), 1)
  await settled()
  expect(playing()).toEqual(['click'])
})

test('an effect that is soon repeated sounds a little higher or lower', async () => {
  touch()
  const shot = clip('shot')
  const context = Context.made[0]!
  // The gaps are 0.2, 0.3 and 3.5 seconds; only those under 2 shift the rate.
  for (const time of [0, 0.2, 0.5, 4]) {
    context.currentTime = time
    speaker.playEffect(shot, 1)
    // The speaker reads the time again once the buffer is there, so each effect must settle before
    // the clock moves on.
    await settled()
  }
  const rates = [...context.playing].map(({ options }) => options.playbackRate!)
  expect(rates.map(rate => rate === 1)).toEqual([true, false, false, true])
  expect(Math.max(...rates.map(rate => Math.abs(rate - 1)))).toBeLessThanOrEqual(0.06)
})
