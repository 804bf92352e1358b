import type { AudioClip } from '../../assets/AudioClip'
import { bufferOf, forgetBuffer } from './buffers'

/** Seconds in which music comes and goes. */
const FADE = 0.4
/** A piece that has played for about so many seconds, in whole rounds, fades within these and rests for those. */
const [LONG, LAST_FADE, REST] = [150, 8, 30]
/** Pieces that stay ready: the player goes to and fro between island, world map and battles. */
const READY = 3
/** How loud the music stays under a fanfare, and how many seconds make an effect one: coins ring for over two. */
const [ASIDE, FANFARE] = [0.25, 3]
/** What is fainter than this share of full scale is lost in the music. */
const FAINT = 0.02

/** One piece of music at a time. A piece that was left goes on where it was. */
export class Music {
  private clip: AudioClip | null = null
  private source: AudioBufferSourceNode | null = null
  private gain: GainNode | null = null
  /** When the piece would have begun without any break, in seconds of the context. */
  private start = 0
  private pause: number | undefined
  /** How many seconds of its rounds each piece has played that is still ready, the last one behind. */
  private readonly places = new Map<AudioClip, number>()
  private readonly exit: GainNode

  constructor(
    private readonly context: AudioContext,
    exit: AudioNode,
  ) {
    this.exit = new GainNode(context)
    this.exit.connect(exit)
  }

  play(clip: AudioClip | null): void {
    this.leave()
    this.clip = clip
    if (clip) void this.begin()
  }

  /** Renders or loads a piece before it is asked for. */
  prepare(clip: AudioClip): void {
    if (this.places.has(clip)) return
    this.keep(clip)
    bufferOf(clip).catch(() => {})
  }

  /** All pieces begin at their start again. */
  rewind(): void {
    for (const clip of this.places.keys()) this.places.set(clip, 0)
  }

  /** Starts the piece that waits, once it is ready and the context runs. */
  async begin(): Promise<void> {
    const { clip } = this
    if (!clip) return
    try {
      const buffer = await bufferOf(clip)
      if (clip === this.clip && this.context.state === 'running' && !this.source && !this.pause)
        this.sound(clip, buffer)
    } catch (error) {
      console.warn(`The music "${clip.name}" can't be played:`, error)
    }
  }

  /** Steps back for a fanfare. */
  giveWay(effect: AudioBuffer): void {
    if (effect.duration < FANFARE) return
    const { currentTime } = this.context
    const { gain } = this.exit
    gain.cancelScheduledValues(currentTime)
    gain.setTargetAtTime(ASIDE, currentTime, 0.05)
    gain.setTargetAtTime(1, currentTime + ringingOf(effect), 0.5)
  }

  private sound(clip: AudioClip, buffer: AudioBuffer) {
    const { context } = this
    const now = context.currentTime
    const place = this.keep(clip)
    const rounds = Math.max(2, Math.round(LONG / buffer.duration))
    const end = now + rounds * buffer.duration - place
    this.start = now - place
    this.source = new AudioBufferSourceNode(context, { buffer, loop: true })
    this.gain = new GainNode(context, { gain: 0 })
    this.source.connect(this.gain).connect(this.exit)
    this.source.start(now, place % buffer.duration)
    this.source.stop(end)
    this.source.onended = () => this.rest(clip)
    const { gain } = this.gain
    gain.setValueAtTime(0, now)
    gain.linearRampToValueAtTime(1, now + FADE)
    gain.setValueAtTime(1, Math.max(now + FADE, end - LAST_FADE))
    gain.linearRampToValueAtTime(0, end)
  }

  /** Returns the place of a piece, and forgets the one that was heard longest ago. */
  private keep(clip: AudioClip): number {
    const place = this.places.get(clip) ?? 0
    this.places.delete(clip)
    this.places.set(clip, place)
    const [oldest] = this.places.keys()
    if (this.places.size > READY && oldest) {
      this.places.delete(oldest)
      forgetBuffer(oldest)
    }
    return place
  }

  private rest(clip: AudioClip) {
    this.source = this.gain = null
    this.places.set(clip, 0)
    this.pause = window.setTimeout(() => {
      this.pause = undefined
      void this.begin()
    }, 1000 * REST)
  }

  private leave() {
    clearTimeout(this.pause)
    this.pause = undefined
    const { source, gain, clip } = this
    if (!source || !gain || !clip) return
    const now = this.context.currentTime
    this.places.set(clip, now - this.start)
    source.onended = null
    gain.gain.cancelScheduledValues(now)
    gain.gain.setValueAtTime(gain.gain.value, now)
    gain.gain.linearRampToValueAtTime(0, now + FADE)
    source.stop(now + FADE)
    this.source = this.gain = null
  }
}

/** Seconds until a sound can't be heard any more beside the music: the room rings on for a second. */
function ringingOf(effect: AudioBuffer): number {
  const samples = effect.getChannelData(0)
  return samples.findLastIndex(sample => Math.abs(sample) > FAINT) / effect.sampleRate
}
