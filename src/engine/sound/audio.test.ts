/*
 * Checks what `audio` passes on to a speaker, using a fake one that writes each call into `heard`.
 * The `audio` object is shared, so its state is reset before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { AudioClip, audio, installSpeaker, type Speaker } from '@/engine'

const [home, battle, click] = ['home', 'battle', 'click'].map(name => new AudioClip(name)) as [
  AudioClip,
  AudioClip,
  AudioClip,
]
let heard: string[]

const speaker: Speaker = {
  playMusic: clip => heard.push(`music ${clip?.name ?? 'off'}`),
  playEffect: (clip, volume) => heard.push(`${clip.name} ${volume}`),
  prepareMusic: clip => heard.push(`soon ${clip.name}`),
  rewindMusic: () => heard.push('rewind'),
  stopEffects: () => heard.push('effects off'),
}

// Order matters: removing the speaker silences it, which still writes to `heard`, so the list is
// emptied last. `stopAll` clears the music, which `installSpeaker` would leave set.
beforeEach(() => {
  installSpeaker(null)
  audio.stopAll()
  heard = []
})

test('one piece of music at a time, effects beside it at their volume, and all of it stops at once', () => {
  installSpeaker(speaker)
  audio.playMusic(home)
  audio.playEffect(click)
  audio.playEffect(click, 0.5)
  audio.playMusic(battle)
  audio.stopAll()
  expect(heard).toEqual(['music home', 'click 1', 'click 0.5', 'music battle', 'music off', 'effects off'])
  expect(audio.music).toBeNull()
})

test('a speaker that comes late takes over the music, but no old effects', () => {
  audio.playMusic(home)
  audio.playEffect(click)
  installSpeaker(speaker)
  expect(heard).toEqual(['music home'])
})
