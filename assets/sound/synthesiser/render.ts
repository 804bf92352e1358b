/*
 * Turns a score into samples for two ears. Each part is read into notes, played and mixed into
 * both ears, which run on past the score for a tail. The room comes next, then the tail is folded
 * into the start of a loop or the silence cut from an effect. Levelling comes last, because all
 * these steps change the loudness.
 */
import type { Samples } from '@/engine/sound/Samples'
import { INSTRUMENTS } from './instruments'
import { fromDecibels, loudnessOf, peakOf } from './loudness'
import { readNotes } from './notes'
import { addRoom } from './room'
import type { Part, Score } from './score'
import { play } from './voice'

/**
 * The rate also limits the overtones: play leaves out tones from 0.42 of it upwards, here 6720 Hz.
 */
const MUSIC_RATE = 16000
const EFFECT_RATE = 32000
/** Seconds for the last notes to die away. */
const TAIL = 3
const HIGHEST_PEAK = 0.9
const SILENCE = 0.0005

/** Plays the score, for two ears. */
export function render(score: Score): Samples {
  const rate = score.loop ? MUSIC_RATE : EFFECT_RATE
  const parts = score.parts.map(part => ({ part, ...readNotes(part.notes) }))
  // Steps may differ in length between parts, so the longest is found in seconds, not in steps.
  const seconds = Math.max(...parts.map(({ part, length }) => length * stepSeconds(score, part)))
  const length = Math.round(seconds * rate)
  const ears = [0, 1].map(() => new Float32Array(length + TAIL * rate))
  for (const { part, notes } of parts) addPart(ears, part, notes, stepSeconds(score, part), rate)
  addRoom(ears, score.room ?? 0.3, rate)
  const channels = score.loop ? ears.map(ear => closeLoop(ear, length)) : cutSilence(ears)
  level(channels, score.loudness ?? -20, rate)
  return { rate, channels }
}

const stepSeconds = ({ tempo }: Score, { steps = 2 }: Part) => 60 / tempo / steps

function addPart(
  ears: readonly Float32Array[],
  { instrument, transpose = 0, volume = 1, pan = 0, slide = 0 }: Part,
  notes: ReturnType<typeof readNotes>['notes'],
  step: number,
  rate: number,
) {
  // Music repeats itself: most notes have been played before.
  const played = new Map<string, Float32Array>()
  // Pan −1 gives an angle of 0, all left; 0 gives cosine and sine of about 0.71 each, so the power
  // stays the same across the middle.
  const turn = ((pan + 1) * Math.PI) / 4
  for (const { start, steps, frequency: written, loudness } of notes) {
    const frequency = written * 2 ** (transpose / 12)
    // Instrument, slide and step are the same for the whole part, so pitch and length are enough.
    // Loudness is applied in the mixing, and "x" and "x?" share one sound.
    const key = `${frequency} ${steps}`
    const sound =
      played.get(key) ?? play(INSTRUMENTS[instrument], { frequency, seconds: steps * step, slide }, rate)
    played.set(key, sound)
    add(sound, ears[0]!, start * step * rate, loudness * volume * Math.cos(turn))
    add(sound, ears[1]!, start * step * rate, loudness * volume * Math.sin(turn))
  }
}

function add(sound: Float32Array, ear: Float32Array, start: number, volume: number) {
  const first = Math.round(start)
  const end = Math.min(sound.length, ear.length - first)
  for (let i = 0; i < end; i++) ear[first + i]! += sound[i]! * volume
}

/** What still sounds at the end sounds into the beginning of the next round. */
function closeLoop(ear: Float32Array, length: number): Float32Array<ArrayBuffer> {
  const round = new Float32Array(length)
  // Sample length + 5 is added to sample 5.
  for (let i = 0; i < ear.length; i++) round[i % length]! += ear[i]!
  return round
}

function cutSilence(ears: readonly Float32Array[]): Float32Array<ArrayBuffer>[] {
  const limit = peakOf(ears) * SILENCE
  let end = ears[0]!.length
  // An effect ends only where both ears are quiet, so they stay equally long.
  while (end > 1 && ears.every(ear => Math.abs(ear[end - 1]!) < limit)) end--
  return ears.map(ear => new Float32Array(ear.subarray(0, end)))
}

function level(channels: readonly Float32Array[], loudness: number, rate: number) {
  // A target of −20 dB is a level of 0.1: measured at 0.05, the sound needs a gain of 2. With a
  // peak of 0.6 it gets only 0.9 / 0.6 = 1.5 and stays quieter than asked.
  const gain = Math.min(fromDecibels(loudness) / loudnessOf(channels, rate), HIGHEST_PEAK / peakOf(channels))
  for (const channel of channels) for (let i = 0; i < channel.length; i++) channel[i]! *= gain
}
