import type { AudioClip } from '../../assets/AudioClip'
import type { Speaker } from '../../sound/Speaker'
import { bufferOf, forgetBuffer } from './buffers'

/** Browsers allow audio to start only from inside one of these events. */
const TOUCHES = ['pointerdown', 'pointerup', 'touchend', 'keydown'] as const
/** Seconds in which music comes and goes. */
const FADE = 0.4
/** Milliseconds before music is made ready that nobody can hear yet: a game that starts has more urgent work. */
const UNHEARD = 4000

interface Sounding {
  source: AudioBufferSourceNode
  gain: GainNode
}

/** Plays through the browser, from the first touch on and while the page can be seen. */
export class WebSpeaker implements Speaker {
  private context: AudioContext | null = null
  private exit: AudioNode | null = null
  private music: AudioClip | null = null
  private playing: Sounding | null = null
  private readonly effects = new Set<AudioBufferSourceNode>()

  constructor() {
    for (const type of TOUCHES) addEventListener(type, () => this.wake(), { capture: true, passive: true })
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) void this.context?.suspend()
      else void this.context?.resume()
    })
  }

  playMusic(clip: AudioClip | null): void {
    this.fadeOut()
    if (this.music && this.music !== clip) forgetBuffer(this.music)
    this.music = clip
    if (!clip) return
    if (this.context) void this.startMusic(clip)
    else setTimeout(() => clip === this.music && this.startMusic(clip), UNHEARD)
  }

  playEffect(clip: AudioClip, volume: number): void {
    // A silent page would hold the effects back and play them all in one burst later.
    if (!this.context || document.hidden) return
    const asked = this.context.currentTime
    bufferOf(clip).then(
      buffer => {
        // Skips an effect that took over a second to load, since its occasion has passed.
        if (this.context!.currentTime - asked > 1) return
        // Without a sound device the context never runs, and no sound would ever end: only one may wait for it.
        if (!this.isRunning && this.effects.size > 0) return
        const { source } = this.sound(buffer, volume)
        this.effects.add(source)
        source.onended = () => this.effects.delete(source)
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
    if (!this.context) {
      this.context = new AudioContext({ latencyHint: 'interactive' })
      // A limiter keeps many simultaneous sounds from getting too loud.
      const limiter = new DynamicsCompressorNode(this.context, { threshold: -10, ratio: 12, attack: 0.002 })
      limiter.connect(this.context.destination)
      this.exit = limiter
      this.context.onstatechange = () => this.music && void this.startMusic(this.music)
      if (this.music) void this.startMusic(this.music)
    }
    if (!this.isRunning && !document.hidden) void this.context.resume()
  }

  private get isRunning(): boolean {
    return this.context?.state === 'running'
  }

  /** Until the context runs, the music is only made ready. */
  private async startMusic(clip: AudioClip) {
    try {
      const buffer = await bufferOf(clip)
      if (clip !== this.music || !this.isRunning || this.playing) return
      this.playing = this.sound(buffer, 0)
      this.playing.source.loop = true
      const { currentTime } = this.context!
      this.playing.gain.gain.setValueAtTime(0, currentTime)
      this.playing.gain.gain.linearRampToValueAtTime(1, currentTime + FADE)
    } catch (error) {
      console.warn(`The music "${clip.name}" can't be played:`, error)
    }
  }

  private fadeOut() {
    if (!this.playing) return
    const { source, gain } = this.playing
    const now = this.context!.currentTime
    gain.gain.cancelScheduledValues(now)
    gain.gain.setValueAtTime(gain.gain.value, now)
    gain.gain.linearRampToValueAtTime(0, now + FADE)
    source.stop(now + FADE)
    this.playing = null
  }

  private sound(buffer: AudioBuffer, volume: number): Sounding {
    const context = this.context!
    const source = new AudioBufferSourceNode(context, { buffer })
    const gain = new GainNode(context, { gain: volume })
    source.connect(gain).connect(this.exit!)
    source.start()
    return { source, gain }
  }
}
