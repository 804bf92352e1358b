/*
 * Builds a looping march of 192 steps: 24 bars of eight, about 47 seconds at two steps a beat. The
 * brass plays the tune, rests while the music box answers, then both play it together, the box an
 * octave higher. Bass and pluck both come from CHORDS through accompany, so a bar added to one
 * string must be added to the others too.
 */
import { accompany } from './synthesiser/chords'
import { sound } from './synthesiser/sound'

const MARCH = 'Am Am F G Am Dm E7 Am'
/**
 * One chord fills one bar, so the middle eight lie under ANSWER.
 */
const CHORDS = `${MARCH} C G Am Em F C Dm E7 ${MARCH}`

const TUNE = `
  A4 . A4 B4 C5 . E5 . | D5 C5 B4 . A4 . E4 . | F4 . F4 G4 A4 . C5 . | B4 A4 G4 . B4 - D5 . |
  C5 . C5 D5 E5 . A5 . | F5 E5 D5 . F5 . A5 . | G#5 . E5 . B4 . D5 . | C5 B4 A4 - - . . . |`

const ANSWER = `
  G5 . E5 . C5 . E5 G5 | D5 - - . B4 . D5 . | C5 . E5 . A5 . G5 E5 | B4 - - . G4 . B4 . |
  A4 . C5 . F5 . E5 C5 | G5 - - . E5 . C5 . | D5 E5 F5 . A5 . F5 . | E5 - G#5 - B5 - - . |`

const REST = '. '.repeat(8 * 8)
/**
 * Two bars; the space at the end keeps repeats from running together into "x?x", which is no note.
 */
const DRUMS = 'x . x? x? x . x? . x . x? x? x . x x? '

/** Tin soldiers on the march: brave, not fierce. */
export default sound({
  tempo: 122,
  loop: true,
  loudness: -25,
  room: 0.35,
  parts: [
    { instrument: 'brass', notes: TUNE + REST + TUNE, volume: 0.24, pan: -0.1 },
    { instrument: 'musicBox', notes: REST + ANSWER, volume: 0.28, pan: 0.2 },
    { instrument: 'musicBox', notes: REST + REST + TUNE, transpose: 12, volume: 0.25, pan: 0.2 },
    { instrument: 'bass', notes: accompany(CHORDS, '1 . 1 . 5 . 1 .', 'E2'), volume: 0.4 },
    { instrument: 'pluck', notes: accompany(CHORDS, '. c . c . c . c', 'A3'), volume: 0.07, pan: 0.35 },
    { instrument: 'snare', notes: DRUMS.repeat(12), volume: 0.07, pan: -0.25 },
    { instrument: 'drum', notes: 'x . . . x . . . '.repeat(24), volume: 0.12 },
  ],
})
