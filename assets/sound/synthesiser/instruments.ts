/** What a struck, plucked or blown toy sounds like. */
export interface Instrument {
  /** Its tones, as multiples of the note's frequency. */
  tones: readonly number[]
  levels: readonly number[]
  /** Seconds in which each tone dies away; 0 for one that sounds as long as its note. */
  rings: readonly number[]
  /** Seconds until it has its full sound. */
  attack: number
  /** Seconds in which a sound that is held ends after its note. */
  release?: number
  vibrato?: { semitones: number; hertz: number }
  /** Starts so many semitones higher, and falls to its note within some seconds. */
  drop?: { semitones: number; seconds: number }
  /** A breath or rattle between two frequencies; the note's pitch plays no part. */
  noise?: { level: number; ring: number; from: number; to: number }
}

const instruments = <Name extends string>(all: Record<Name, Instrument>) => all

export const INSTRUMENTS = instruments({
  /** Steel bars and a soft mallet. */
  glockenspiel: {
    tones: [1, 2.756, 5.404],
    levels: [1, 0.2, 0.05],
    rings: [1.8, 0.5, 0.15],
    attack: 0.002,
  },
  /** The comb of a wind-up music box. */
  musicBox: {
    tones: [1, 1.003, 2, 3, 6.27],
    levels: [1, 0.35, 0.18, 0.08, 0.04],
    rings: [1.4, 1.7, 0.7, 0.35, 0.1],
    attack: 0.002,
    noise: { level: 0.04, ring: 0.02, from: 2000, to: 5000 },
  },
  /** A small harp or ukulele. */
  pluck: {
    tones: [1, 2, 3, 4, 5],
    levels: [1, 0.5, 0.25, 0.1, 0.05],
    rings: [1.1, 0.7, 0.4, 0.25, 0.15],
    attack: 0.004,
  },
  bass: {
    tones: [1, 2, 3],
    levels: [1, 0.35, 0.12],
    rings: [1.1, 0.5, 0.25],
    attack: 0.006,
  },
  /** A tin horn with a soft lip; two of them, never quite in tune. */
  brass: {
    tones: [1, 1.004, 2, 2.005, 3, 4, 5],
    levels: [1, 0.6, 0.55, 0.3, 0.3, 0.12, 0.05],
    rings: [0, 0, 0, 0, 0, 0, 0],
    attack: 0.05,
    release: 0.14,
    vibrato: { semitones: 0.12, hertz: 5 },
  },
  /** A squeeze box. */
  reeds: {
    tones: [1, 1.006, 2, 3, 4, 5],
    levels: [0.9, 0.7, 0.25, 0.2, 0.06, 0.05],
    rings: [0, 0, 0, 0, 0, 0],
    attack: 0.09,
    release: 0.2,
  },
  /** A tin whistle. */
  whistle: {
    tones: [1, 2, 3],
    levels: [1, 0.12, 0.04],
    rings: [0, 0, 0],
    attack: 0.03,
    release: 0.08,
    vibrato: { semitones: 0.15, hertz: 5.5 },
    noise: { level: 0.03, ring: 0.15, from: 1500, to: 5000 },
  },
  /** The motor of a toy plane. */
  propeller: {
    tones: [1, 1.5, 2, 3, 4],
    levels: [1, 0.3, 0.6, 0.25, 0.1],
    rings: [0, 0, 0, 0, 0],
    attack: 0.9,
    release: 0.9,
    vibrato: { semitones: 0.5, hertz: 11 },
  },
  /** The clockwork. */
  tick: {
    tones: [7, 11.3],
    levels: [0.5, 0.25],
    rings: [0.03, 0.02],
    attack: 0.001,
    noise: { level: 0.4, ring: 0.012, from: 2500, to: 7000 },
  },
  /** A wooden block or a small marimba. */
  wood: {
    tones: [1, 3.93, 9.2],
    levels: [1, 0.25, 0.06],
    rings: [0.28, 0.08, 0.03],
    attack: 0.001,
    noise: { level: 0.12, ring: 0.012, from: 900, to: 3500 },
  },
  /** A tin can. */
  tin: {
    tones: [1, 1.83, 2.71, 4.12, 5.3],
    levels: [0.8, 0.6, 0.5, 0.3, 0.15],
    rings: [0.25, 0.2, 0.16, 0.1, 0.07],
    attack: 0.001,
    noise: { level: 0.15, ring: 0.02, from: 1500, to: 6000 },
  },
  drum: {
    tones: [0.5, 0.8],
    levels: [1, 0.35],
    rings: [0.4, 0.2],
    attack: 0.002,
    drop: { semitones: 9, seconds: 0.06 },
    noise: { level: 0.12, ring: 0.03, from: 200, to: 1500 },
  },
  snare: {
    tones: [0.8, 1.2],
    levels: [0.5, 0.25],
    rings: [0.12, 0.08],
    attack: 0.001,
    drop: { semitones: 4, seconds: 0.03 },
    noise: { level: 0.5, ring: 0.16, from: 900, to: 6000 },
  },
  brush: {
    tones: [],
    levels: [],
    rings: [],
    attack: 0.012,
    noise: { level: 0.6, ring: 0.14, from: 2500, to: 8000 },
  },
  /** A wave on the beach. */
  surf: {
    tones: [],
    levels: [],
    rings: [],
    attack: 1.2,
    noise: { level: 0.6, ring: 4, from: 250, to: 1400 },
  },
  /** The air behind a rocket. */
  jet: {
    tones: [],
    levels: [],
    rings: [],
    attack: 0.2,
    noise: { level: 0.6, ring: 1.2, from: 400, to: 1500 },
  },
  /** The cork of a popgun. */
  pop: {
    tones: [1, 2],
    levels: [1, 0.2],
    rings: [0.12, 0.06],
    attack: 0.001,
    drop: { semitones: 16, seconds: 0.05 },
    noise: { level: 0.25, ring: 0.05, from: 500, to: 3000 },
  },
  /** Something big, far away. */
  boom: {
    tones: [0.25, 0.4],
    levels: [1, 0.4],
    rings: [1.1, 0.6],
    attack: 0.004,
    drop: { semitones: 10, seconds: 0.12 },
    noise: { level: 0.7, ring: 0.8, from: 60, to: 700 },
  },
  /** A bubble of oil. */
  bubble: {
    tones: [1, 2],
    levels: [1, 0.06],
    rings: [0.2, 0.08],
    attack: 0.008,
  },
})

export type InstrumentName = keyof typeof INSTRUMENTS
