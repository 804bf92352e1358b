import type { AudioClip } from '../../assets/AudioClip'
import type { Samples } from '../../sound/Samples'

/** Samples that are copied at a time: to copy a whole piece of music would stop the game for a third of a second. */
const SLICE = 100_000

/** The sound of a clip, ready to play. It is loaded or computed once; after a failure the next call tries again. */
export function bufferOf(clip: AudioClip): Promise<AudioBuffer> {
  const known = clip.mirror as Promise<AudioBuffer> | undefined
  if (known) return known
  const made = make(clip)
  clip.mirror = made
  made.catch(() => forgetBuffer(clip))
  return made
}

/** Frees the memory of a long clip. */
export function forgetBuffer(clip: AudioClip): void {
  clip.mirror = undefined
}

async function make({ source, url }: AudioClip): Promise<AudioBuffer> {
  if (source) return fromSamples(typeof source === 'function' ? await source() : source)
  const answer = await fetch(url)
  if (!answer.ok) throw new Error(`${url}: ${answer.status}`)
  return new OfflineAudioContext(1, 1, 44100).decodeAudioData(await answer.arrayBuffer())
}

async function fromSamples({ rate, channels }: Samples): Promise<AudioBuffer> {
  const buffer = new AudioBuffer({
    length: channels[0]!.length,
    numberOfChannels: channels.length,
    sampleRate: rate,
  })
  for (const [channel, samples] of channels.entries())
    for (let start = 0; start < samples.length; start += SLICE) {
      // The game goes on between the slices.
      if (start > 0) await new Promise(resolve => setTimeout(resolve))
      buffer.copyToChannel(samples.subarray(start, start + SLICE), channel, start)
    }
  return buffer
}
