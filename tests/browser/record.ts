// Loaded into a page without the game: writes down what its loudspeaker would play.
import type { AudioClip } from '@/engine'
import { bufferOf } from '@/engine/view/sound/buffers'
import { WebSpeaker } from '@/engine/view/sound/WebSpeaker'

/** What the game asks for, and at which second. */
export type Wishes = { at: number; music?: string; effects?: string[] }[]

const RATE = 44100
const SOUNDS = import.meta.glob<AudioClip>('../../assets/sound/*.ts', { import: 'default' })

/** Computes the sound in place of playing it, so a busy machine neither delays nor tears it. */
class Tape extends OfflineAudioContext {
  static latest: Tape
  constructor() {
    super(2, Tape.seconds * RATE, RATE)
    Tape.latest = this
  }
  static seconds = 0
  override get state() {
    return 'running' as const
  }
}

/** The peak of each tenth of a second, from 0 to 1. */
export async function record(wishes: Wishes): Promise<number[]> {
  const clips: Record<string, AudioClip> = {}
  for (const name of wishes.flatMap(({ music = [], effects = [] }) => [music, effects].flat())) {
    clips[name] ??= await SOUNDS[`../../assets/sound/${name}.ts`]!()
    await bufferOf(clips[name])
  }
  Tape.seconds = wishes.at(-1)!.at + 3
  Object.assign(window, { AudioContext: Tape })
  const speaker = new WebSpeaker()
  dispatchEvent(new Event('pointerdown'))
  const tape = Tape.latest
  for (const { at, music, effects = [] } of wishes)
    void tape.suspend(at).then(async () => {
      if (music) speaker.playMusic(clips[music]!)
      for (const effect of effects) speaker.playEffect(clips[effect]!, 1)
      await new Promise(resolve => setTimeout(resolve))
      await tape.resume()
    })
  const heard = await tape.startRendering()
  const peaks = new Array<number>(Tape.seconds * 10).fill(0)
  for (const ear of [0, 1])
    heard.getChannelData(ear).forEach((sample, i) => {
      const moment = Math.floor((10 * i) / RATE)
      peaks[moment] = Math.max(peaks[moment]!, Math.abs(sample))
    })
  return peaks
}

Object.assign(window, { record })
