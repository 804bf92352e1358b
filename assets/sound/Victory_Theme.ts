/*
 * Plays a looping march of sixteen bars with eight steps each. Brass and glockenspiel share one
 * tune, bass and reeds follow the chords, and the drums repeat a pattern of one bar.
 */
import { accompany } from './synthesiser/chords'
import { sound } from './synthesiser/sound'

/**
 * Sixteen chords, one for each bar of the tune.
 */
const CHORDS = 'C C F C Am Dm G7 C F C G7 C F Em G7 C'

/**
 * Sixteen bars of eight steps make 128, as many as the drum patterns repeated 16 times; change the
 * length of all together.
 */
const TUNE = `
  G4 . C5 . E5 - C5 E5 | G5 - - - E5 . . . | A5 . F5 . C5 - F5 A5 | G5 - - - E5 . . . |
  A5 . G5 . E5 - C5 E5 | F5 . E5 . D5 - . . | G5 . F5 . D5 - B4 D5 | C5 - E5 - G5 - . . |
  A5 - C6 A5 F5 - A5 - | G5 - E5 - C5 - . . | B4 - D5 F5 G5 - F5 - | E5 - - - G5 - . . |
  A5 - C6 A5 F5 - A5 - | G5 - B5 G5 E5 - . . | F5 - D5 - G5 - B5 - | C6 - - - . . . .`

/** The band comes home. */
export default sound({
  tempo: 114,
  loop: true,
  loudness: -25,
  room: 0.4,
  parts: [
    { instrument: 'brass', notes: TUNE, volume: 0.22, pan: -0.1 },
    { instrument: 'glockenspiel', notes: TUNE, volume: 0.12, pan: 0.25 },
    { instrument: 'bass', notes: accompany(CHORDS, '1 . . . 5 . . .', 'E2'), volume: 0.5 },
    { instrument: 'reeds', notes: accompany(CHORDS, '. . c . . . c .', 'G3'), volume: 0.07, pan: 0.35 },
    { instrument: 'snare', notes: 'x? . x . x? x? x . '.repeat(16), volume: 0.06, pan: -0.25 },
    { instrument: 'drum', notes: 'x . . . x . . . '.repeat(16), volume: 0.18 },
  ],
})
