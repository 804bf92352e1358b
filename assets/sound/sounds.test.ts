/*
 * Renders every sound under the sound folder and measures the samples: peak, loudness, length and
 * the jump where it starts and ends. Music and effects have different limits, and MUSIC decides
 * which apply, so a new piece of music must be listed there.
 */
import { expect, test } from 'vitest'
import { SoundPath } from '@/core/sound/SoundPath'
import { AudioClip, assets, type Samples } from '@/engine'
import { decibels, loudnessOf, peakOf } from './synthesiser/loudness'

const MUSIC = ['home_music', 'pve_map_music', 'pve_attack', 'Victory_Theme'].map(name => `sound/${name}`)
const sounds = assets.paths('sound')

const load = (path: string) =>
  new Promise<AudioClip>((resolve, reject) =>
    assets.load(path, AudioClip, (error, clip) => (clip ? resolve(clip) : reject(error))),
  )

test('every sound has its path', () => {
  // Sounds without a path in SoundPath are allowed; a path without a sound fails.
  expect(sounds).toEqual(expect.arrayContaining([...MUSIC, ...Object.values(SoundPath)]))
})

test.each(sounds)('%s is neither harsh nor lost, and never clicks', async path => {
  const clip = await load(path)
  const { rate, channels } = await (clip.source as () => Promise<Samples>)()
  const isMusic = MUSIC.includes(path)
  const seconds = channels[0]!.length / rate
  expect(clip.name).toBe(path)
  expect(peakOf(channels)).toBeLessThanOrEqual(0.9)
  const loudness = decibels(loudnessOf(channels, rate))
  // The cap on peaks can leave a sound quieter than its score asks; this catches one that falls
  // too far.
  expect(loudness).toBeGreaterThan(-28)
  expect(loudness).toBeLessThan(isMusic ? -24 : -20)
  expect(seconds > 30).toBe(isMusic)
  for (const ear of channels) {
    // The first sample has none before it and counts as a step of 0.
    const steps = ear.map((sample, i) => Math.abs(sample - (ear[i - 1] ?? sample)))
    // Music runs on from its end to its start, an effect from and to silence.
    const seam = isMusic
      ? Math.abs(ear[0]! - ear.at(-1)!)
      : Math.max(Math.abs(ear[0]!), Math.abs(ear.at(-1)!))
    expect(seam).toBeLessThanOrEqual(isMusic ? peakOf([steps]) : 0.01)
  }
})
