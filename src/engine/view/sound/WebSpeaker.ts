import type { AudioClip } from '../../assets/AudioClip'
import type { Speaker } from '../../sound/Speaker'
import { bufferOf } from './buffers'
import { Music } from './Music'

/** Browsers allow audio to start only from inside one of these events. */
const TOUCHES = ['pointerdown', 'pointerup', 'touchend', 'keydown'] as const
/**
 * Milliseconds before the sound is made ready that nobody can hear yet: a game that starts has more urgent work, and in
 * the first touch it would stop the picture.
 */
const UNHEARD = 4000
/** Seconds in which a clip sounds once: ten houses that finish at a time would play ten copies of it into one wave. */
const SAME = 0.05
/** Within so many seconds a repeated effect is as much higher or lower at most: else a battle sounds like a machine. */
const REPEAT = { within: 2, shift: 0.06 }

/** Plays through the browser, from the first touch on and while the page can be seen. */
export class WebSpeaker implements Speaker {
  private context: AudioContext | null = null
  private exit: AudioNode | null = null
  private isAllowed = false
  private music: Music | null = null
  /** What plays, or will after the first touch. */
  private clip: AudioClip | null = null
  private readonly effects = new Set<AudioBufferSourceNode>()
  private readonly begun = new Map<AudioClip, number>()

  constructor() {
    for (const type of TOUCHES) addEventListener(type, () => this.wake(), { capture: true, passive: true })
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) void this.context?.suspend()
      else void this.context?.resume()
    })
  }

  playMusic(clip: AudioClip | null): void {
    this.clip = clip
    if (this.music) this.music.play(clip)
    else if (clip) setTimeout(() => clip === this.clip && this.open(), UNHEARD)
  }

  prepareMusic(clip: AudioClip): void {
    this.music?.prepare(clip)
  }

  rewindMusic(): void {
    this.music?.rewind()
  }

  playEffect(clip: AudioClip, volume: number): void {
    // A silent page would hold the effects back and play them all in one burst later.
    if (!this.context || !this.isAllowed || document.hidden) return
    const asked = this.context.currentTime
    bufferOf(clip).then(
      buffer => {
        const now = this.context!.currentTime
        // Skips an effect that took over a second to load, since its occasion has passed.
        if (now - asked > 1) return
        // Without a sound device the context never runs, and no sound would ever end: only one may wait for it.
        if (!this.isRunning && this.effects.size > 0) return
        const since = now - (this.begun.get(clip) ?? Number.NEGATIVE_INFINITY)
        if (since < SAME) return
        this.begun.set(clip, now)
        this.music?.giveWay(buffer)
        const shift = since < REPEAT.within ? REPEAT.shift * (2 * Math.random() - 1) : 0
        this.sound(buffer, volume, 1 + shift)
      },
      error => console.warn(`The sound "${clip.name}" can't be played:`, error),
    )
  }

  stopEffects(): void {
    for (const source of this.effects) source.stop()
    this.effects.clear()
  }

  /** Runs with every touch, since a call or an alarm may silence the page at any time. */
  private wake() {
    this.isAllowed = true
    const context = this.open()
    if (!this.isRunning && !document.hidden) void context.resume()
  }

  private open(): AudioContext {
    if (this.context) return this.context
    const context = new AudioContext({ latencyHint: 'interactive' })
    this.context = context
    // A limiter keeps many simultaneous sounds from getting too loud. Unless told, it bends 30 dB before it limits.
    const limiter = { threshold: -6, knee: 0, ratio: 20, attack: 0.001 }
    this.exit = new DynamicsCompressorNode(context, limiter)
    this.exit.connect(context.destination)
    const music = new Music(context, this.exit)
    this.music = music
    context.onstatechange = () => void music.begin()
    music.play(this.clip)
    return context
  }

  private get isRunning(): boolean {
    return this.context?.state === 'running'
  }

  private sound(buffer: AudioBuffer, volume: number, playbackRate: number) {
    const source = new AudioBufferSourceNode(this.context!, { buffer, playbackRate })
    source.connect(new GainNode(this.context!, { gain: volume })).connect(this.exit!)
    source.start()
    this.effects.add(source)
    source.onended = () => this.effects.delete(source)
  }
}
