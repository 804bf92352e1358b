/*
 * These tests check SOUND by what reaches the speaker: a fake one writes each order into a list,
 * which is compared with the expected sequence. Clips come from installed assets and load
 * asynchronously, so a test has to wait before it reads the list, and one slow clip lets calls
 * overtake a load.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  AudioClip,
  assets,
  FakeHost,
  installAssets,
  installHost,
  installSpeaker,
  outsideWork,
} from '@/engine'
import { purgeServices } from '@/framework/service'
import { SOUND, SoundPath } from '.'

/**
 * Read on import, before beforeEach installs the few clips of the tests in place of the shipped
 * assets.
 */
const shipped = assets.paths('sound')
let host: FakeHost
let heard: string[]

/** Lets clips load; the one named "slow" takes a second. */
const wait = async (seconds = 0.1) => {
  host.advance(seconds)
  await outsideWork()
  host.advance(0.01)
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  purgeServices()
  installSpeaker({
    // Stopping the music arrives here as a call without a clip.
    playMusic: clip => void heard.push(clip ? `♫ ${clip.name}` : 'silence'),
    playEffect: (clip, volume) => void heard.push(`${clip.name} ${volume}`),
    prepareMusic: clip => void heard.push(`soon ${clip.name}`),
    rewindMusic: () => {},
    stopEffects: () => void heard.push('no effects'),
  })
  heard = []
  const clip = (name: string) => new AudioClip(name)
  const slow = () => new Promise<AudioClip>(done => host.setTimer(() => done(clip('slow')), 1000, false))
  installAssets({ prefabs: { home: clip('home'), world: clip('world'), hit: clip('hit'), slow }, sounds: {} })
})

test('every fixed sound is there', () => {
  expect(Object.values(SoundPath).filter(path => !shipped.includes(path))).toEqual([])
})

test('music goes on when it is asked for again, and starts anew after a stop', async () => {
  SOUND.playBg('home')
  await wait()
  SOUND.playBg('home')
  await wait()
  expect(heard).toEqual(['silence', '♫ home'])
  SOUND.stopAll()
  // The path is the same as before, but stopAll has marked the music as stopped, so playBg doesn't
  // return early.
  SOUND.playBg('home')
  await wait()
  expect(heard.slice(2)).toEqual(['silence', 'no effects', 'silence', '♫ home'])
})

test('a clip that comes late does not replace newer music, or break the silence', async () => {
  SOUND.playBg('slow')
  host.advance(0.1)
  // This raises the change count from 1 to 2; the slow clip, ready after a second, still holds 1
  // and is discarded.
  SOUND.playBg('world')
  await wait(2)
  expect(heard.at(-1)).toBe('♫ world')
  SOUND.playBg('home')
  SOUND.stopAll()
  await wait()
  expect(heard).not.toContain('♫ home')
})

test('switched off, music waits for the switch', async () => {
  SOUND.setBgEnable(false)
  // Only the path is noted while music is off, so "silence" stays the single entry, from switching
  // off.
  SOUND.playBg('home')
  await wait()
  expect(heard).toEqual(['silence'])
  SOUND.setBgEnable(true)
  await wait()
  SOUND.setBgEnable(true)
  await wait()
  expect(heard).toEqual(['silence', 'silence', '♫ home'])
})

test('effects sound at their volume, or not at all', async () => {
  SOUND.playClip('hit')
  SOUND.playClip('hit', 0.5)
  SOUND.setEffectVolume(0.2)
  // The volume is fixed when playClip is called, not when the clip has loaded: the first call
  // still sounds at 1.
  SOUND.playClip('hit')
  SOUND.playClip('missing')
  SOUND.playClip('')
  SOUND.setEffectEnable(false)
  // An effect asked for while effects are off isn't kept for later, unlike music.
  SOUND.playClip('hit')
  await wait()
  SOUND.setEffectEnable(true)
  await wait()
  expect(heard).toEqual(['hit 1', 'hit 0.5', 'hit 0.2'])
})
