import type { InstrumentName } from './instruments'

/**
 * A sound as a short list of numbers and notes. Everything is played by the same toy band, so that a click and the
 * music belong to one world.
 */
export interface Score {
  /** Beats a minute. */
  tempo: number
  parts: readonly Part[]
  /** Music: goes round without a seam, after the longest part. */
  loop?: boolean
  /** Of the loudest moment, in decibels below full scale. */
  loudness?: number
  /** How much of the room is heard, 0 to 1. */
  room?: number
}

export interface Part {
  instrument: InstrumentName
  /**
   * One word a step: "C5" or "F#4" starts a note, "C4+E4" several, "x" a beat without pitch, "-" holds it, "." is a
   * rest. "!" behind a note makes it louder, "?" softer; "|" is only for the eye.
   */
  notes: string
  /** Steps in a beat; 2 unless told. */
  steps?: number
  /** Sounds so many semitones higher than written. */
  transpose?: number
  /** 0 to 1. */
  volume?: number
  /** −1 is left, 1 right. */
  pan?: number
  /** Semitones by which each note glides until its end. */
  slide?: number
}
