import type { Instrument } from './instruments'

export interface Tone {
  frequency: number
  /** How long the note is held. */
  seconds: number
  /** Semitones by which it has glided at its end. */
  slide: number
}

/** Samples in which the pitch counts as steady. */
const BLOCK = 64
/** Dying away means by 60 decibels. */
const FADE = Math.log(0.001)
/** Tones near half the rate would come back as others. */
const HIGHEST = 0.42

/** One note of one instrument. */
export function play(instrument: Instrument, tone: Tone, rate: number): Float32Array {
  const held = tone.seconds + (instrument.release ?? 0)
  const rings = [instrument.noise?.ring ?? 0, ...instrument.rings.map(ring => ring || held)]
  const sound = new Float32Array(
    Math.ceil((instrument.release === undefined ? Math.max(...rings) : held) * rate),
  )
  const steps = bends(instrument, tone, sound.length, rate)
  instrument.tones.forEach((ratio, i) => {
    const ring = instrument.rings[i]!
    const fade = ring === 0 ? 1 : Math.exp(FADE / ring / rate)
    if (tone.frequency * ratio < rate * HIGHEST)
      addTone(sound, steps, (2 * Math.PI * tone.frequency * ratio) / rate, instrument.levels[i]!, fade)
  })
  if (instrument.noise) addNoise(sound, instrument.noise, rate)
  shape(sound, instrument, tone, rate)
  return sound
}

/** What the frequency is multiplied by, block by block. */
function bends({ vibrato, drop }: Instrument, { seconds, slide }: Tone, length: number, rate: number) {
  return Float32Array.from({ length: Math.ceil(length / BLOCK) }, (_, block) => {
    const time = (block * BLOCK) / rate
    let semitones = slide * Math.min(1, time / seconds)
    if (drop) semitones += drop.semitones * Math.exp((-4 * time) / drop.seconds)
    // A player needs a moment before the tone begins to swing.
    if (vibrato)
      semitones += vibrato.semitones * Math.min(1, time * 3) * Math.sin(2 * Math.PI * vibrato.hertz * time)
    return 2 ** (semitones / 12)
  })
}

/** A pointer that turns, and shrinks as the tone dies away, is far cheaper than a sine for each sample. */
function addTone(sound: Float32Array, steps: Float32Array, angle: number, level: number, fade: number) {
  let x = level
  let y = 0
  for (let block = 0; block < steps.length; block++) {
    const cos = Math.cos(angle * steps[block]!) * fade
    const sin = Math.sin(angle * steps[block]!) * fade
    const end = Math.min(sound.length, (block + 1) * BLOCK)
    for (let i = block * BLOCK; i < end; i++) {
      sound[i]! += y
      const turned = x * cos - y * sin
      y = x * sin + y * cos
      x = turned
    }
    if (x * x + y * y < 1e-10) return
  }
}

function addNoise(
  sound: Float32Array,
  { level, ring, from, to }: NonNullable<Instrument['noise']>,
  rate: number,
) {
  const fade = Math.exp(FADE / ring / rate)
  const low = 1 - Math.exp((-2 * Math.PI * from) / rate)
  const high = 1 - Math.exp((-2 * Math.PI * to) / rate)
  let chance = 12345
  let smooth = 0
  let deep = 0
  let loud = level * 2
  const end = Math.min(sound.length, Math.ceil(ring * rate))
  for (let i = 0; i < end; i++) {
    chance = (chance * 48271) % 2147483647
    smooth += high * (chance / 1073741823.5 - 1 - smooth)
    deep += low * (smooth - deep)
    sound[i]! += (smooth - deep) * loud
    loud *= fade
  }
}

/** No sound begins or ends with a step, which would be heard as a click. */
function shape(sound: Float32Array, { attack, release }: Instrument, { seconds }: Tone, rate: number) {
  const rise = Math.min(sound.length, Math.ceil(attack * rate))
  for (let i = 0; i < rise; i++) sound[i]! *= 0.5 - 0.5 * Math.cos((Math.PI * i) / rise)
  const fall = Math.min(sound.length, Math.ceil((release ?? 0.01) * rate))
  const start = release === undefined ? sound.length - fall : Math.floor(seconds * rate)
  for (let i = Math.max(0, start); i < sound.length; i++)
    sound[i]! *= 0.5 + 0.5 * Math.cos(Math.PI * Math.min(1, (i - start) / fall))
}
