import { accompany } from './synthesiser/chords'
import { sound } from './synthesiser/sound'

const VERSE = 'C G/B Am Em F C/E Dm G'
const CHORDS = `${VERSE} C G/B Am Em F C/E G7 C | Am Em F C Dm Am D7 G7`

const TUNE = `
  G5 - E5 F5 G5 - C6 - | B5 - G5 A5 B5 - D6 - | C6 - A5 B5 C6 - E6 - | B5 - - - G5 - - - |
  A5 - F5 G5 A5 - C6 - | G5 - E5 F5 G5 - C6 - | F5 - A5 G5 F5 - E5 - | D5 - G5 - B4 - D5 - |
  G5 - E5 F5 G5 - C6 - | B5 - G5 A5 B5 - D6 - | C6 - A5 B5 C6 - E6 - | B5 - - - G5 - - - |
  A5 - C6 B5 A5 - F5 - | G5 - C6 - E5 - G5 - | F5 - E5 D5 G5 - B5 - | C6 - - - . . . .`

const ANSWER = `
  C5 - - B4 A4 - E5 - | D5 - - C5 B4 - - - | A4 - - B4 C5 - F5 - | E5 - - D5 C5 - - - |
  D5 - - E5 F5 - A5 - | G5 - - F5 E5 - - - | F#5 - E5 - D5 - A5 - | G5 - - - - - . .`

const REST = '. '.repeat(8 * 16)

/** A wind-up town on a calm morning: a music box tune, answered by a soft horn. */
export default sound({
  tempo: 104,
  loop: true,
  loudness: -25,
  room: 0.45,
  parts: [
    { instrument: 'musicBox', notes: TUNE, volume: 0.5, pan: -0.15 },
    { instrument: 'brass', notes: REST + ANSWER, volume: 0.2, pan: 0.2 },
    {
      instrument: 'glockenspiel',
      notes: `${REST} . . . . E6? . C6? . | . . . . G6? . E6? . | . . . . C6? . A5? . | . . . . G5? . C6? . |
        . . . . F6? . D6? . | . . . . E6? . C6? . | . . . . A5? . D6? . | . . B5? D6? G6? . . .`,
      volume: 0.25,
      pan: -0.4,
    },
    { instrument: 'bass', notes: accompany(CHORDS, '1 - . . 5 - . .', 'E2'), volume: 0.5 },
    { instrument: 'pluck', notes: accompany(CHORDS, '. . c . . . c .', 'G3'), volume: 0.1, pan: 0.35 },
    { instrument: 'tick', notes: 'x . x? . x . x? x? '.repeat(24), volume: 0.12, pan: 0.5 },
  ],
})
