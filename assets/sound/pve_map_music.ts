/*
 * Builds a looping tune of 144 steps: 24 bars of six, about 42 seconds at three steps a beat. The
 * whistle has the first 16 bars, the brass the last eight, while harp, bass and reeds follow
 * CHORDS throughout. The bars must add up in all the strings, or the voices drift away from their
 * chords.
 */
import { accompany } from './synthesiser/chords'
import { sound } from './synthesiser/sound'

/**
 * One chord a bar. D/F# gives the bass F#2 on its first step, but still A2, the fifth of D, on its
 * fourth.
 */
const CHORDS = `
  G D/F# Em C G/B Am D7 G | G D/F# Em C Am G/B D7 G |
  Em Bm C G Am Em C D7`

const TUNE = `
  G5 - A5 B5 - G5 | A5 - - D5 - - | E5 - G5 B5 - A5 | G5 - - E5 - - |
  D5 - G5 B5 - D6 | C6 - B5 A5 - G5 | A5 - F#5 D5 - F#5 | G5 - - - - . |
  G5 - A5 B5 - G5 | A5 - B5 A5 - D5 | E5 - G5 B5 - D6 | C6 - - G5 - - |
  A5 - B5 C6 - A5 | B5 - A5 G5 - D5 | D5 - F#5 A5 - F#5 | G5 - - - - .`

const ANSWER = `
  B4 - - E5 - F#5 | F#5 - - D5 - - | E5 - - G5 - E5 | D5 - - - - - |
  C5 - - E5 - A5 | G5 - - B4 - - | E5 - - G5 - - | F#5 - - A5 - -`

/**
 * As long as TUNE, so ANSWER enters over the third line of chords.
 */
const REST = '. '.repeat(6 * 16)

/** Under sail: a whistle over a rocking harp, and the sea below. */
export default sound({
  tempo: 68,
  loop: true,
  loudness: -27,
  room: 0.55,
  parts: [
    { instrument: 'whistle', steps: 3, notes: TUNE, volume: 0.2, pan: -0.1 },
    { instrument: 'brass', steps: 3, notes: REST + ANSWER, volume: 0.2, pan: 0.2 },
    { instrument: 'pluck', steps: 3, notes: accompany(CHORDS, '1 5 8 3 8 5', 'G3'), volume: 0.22, pan: 0.3 },
    { instrument: 'bass', steps: 3, notes: accompany(CHORDS, '1 - - 5 - .', 'D2'), volume: 0.42 },
    {
      instrument: 'reeds',
      steps: 3,
      notes: accompany(CHORDS, 'c - - - - .', 'B3'),
      volume: 0.035,
      pan: -0.4,
    },
    { instrument: 'surf', steps: 3, notes: 'x . . . . . . . . . . . '.repeat(12), volume: 0.09, pan: -0.3 },
  ],
})
