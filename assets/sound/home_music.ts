/*
 * Plays a looping day of 48 bars, eight steps to the bar, in two halves of 24. The melodies take
 * turns by resting through each other's bars, while bass, plucked chords and tick run through the
 * whole. A change in the length of one section therefore shifts what follows it against the
 * accompaniment.
 */
import { accompany } from './synthesiser/chords'
import { sound } from './synthesiser/sound'

const VERSE = 'C G/B Am Em F C/E Dm G'
/**
 * 24 chords: the verse, the verse again but closing on G7 C instead of Dm G, then eight bars for
 * the answer.
 */
const CHORDS = `${VERSE} C G/B Am Em F C/E G7 C | Am Em F C Dm Am D7 G7`

/**
 * Sixteen bars, over both verses.
 */
const TUNE = `
  G5 - E5 F5 G5 - C6 - | B5 - G5 A5 B5 - D6 - | C6 - A5 B5 C6 - E6 - | B5 - - - G5 - - - |
  A5 - F5 G5 A5 - C6 - | G5 - E5 F5 G5 - C6 - | F5 - A5 G5 F5 - E5 - | D5 - G5 - B4 - D5 - |
  G5 - E5 F5 G5 - C6 - | B5 - G5 A5 B5 - D6 - | C6 - A5 B5 C6 - E6 - | B5 - - - G5 - - - |
  A5 - C6 B5 A5 - F5 - | G5 - C6 - E5 - G5 - | F5 - E5 D5 G5 - B5 - | C6 - - - . . . .`

/**
 * Eight bars, 17 to 24. The F#5 belongs to the D7 beneath it.
 */
const ANSWER = `
  C5 - - B4 A4 - E5 - | D5 - - C5 B4 - - - | A4 - - B4 C5 - F5 - | E5 - - D5 C5 - - - |
  D5 - - E5 F5 - A5 - | G5 - - F5 E5 - - - | F#5 - E5 - D5 - A5 - | G5 - - - - - . .`

/** The afternoon: a plucked tune over the same streets, a little further from home. */
const AFTERNOON = `F C/E Dm Am Bb F/A G G7 F C/E Dm Am Dm G C C | Am G/B C F Dm Am G G7`
/**
 * Sixteen bars, 25 to 40. A#5 in the fifth is the same key as the Bb of its chord.
 */
const STROLL = `
  A4 - C5 - F5 - E5 C5 | G4 - C5 - E5 - D5 C5 | F4 - A4 - D5 - C5 A4 | E4 - A4 - C5 - - - |
  D5 - F5 - A#5 - A5 F5 | C5 - F5 - A5 - G5 F5 | B4 - D5 - G5 - F5 D5 | B4 - - - D5 - F5 - |
  A4 - C5 - F5 - E5 C5 | G4 - C5 - E5 - G5 E5 | F4 - A4 - D5 - F5 D5 | C5 - B4 - A4 - - - |
  F5 - E5 D5 A5 - F5 - | G5 - F5 E5 D5 - B4 - | C5 - - - G5 - E5 - | C5 - - - . . . .`

/**
 * The last eight bars, 41 to 48, over Am to G7, which leads back to the C of the opening.
 */
const HOMEWARD = `
  C6 - E6 - A5 - - - | D6 - B5 - G5 - - - | E6 - C6 - G5 - - - | F6 - C6 - A5 - - - |
  F6 - D6 - A5 - - - | E6 - C6 - A5 - - - | D6 - B5 - G5 - B5 - | D6 - - - B5 - - -`

/**
 * 24 and 24 chords make the 48 bars that the tick's repeat count must match.
 */
const DAY = `${CHORDS} | ${AFTERNOON}`

/** Rests for so many bars. */
const rest = (bars: number) => '. '.repeat(8 * bars)
/**
 * As long as TUNE: 16 bars of 8 steps, 128 rests, so that the horn and the bells enter when the
 * tune is over.
 */
const REST = rest(16)

/** A wind-up town on a calm morning: a music box tune, answered by a soft horn. In the afternoon the strings stroll. */
export default sound({
  tempo: 104,
  loop: true,
  loudness: -25,
  room: 0.45,
  parts: [
    { instrument: 'musicBox', notes: `${TUNE} ${rest(24)} ${HOMEWARD}`, volume: 0.5, pan: -0.15 },
    { instrument: 'pluck', notes: rest(24) + STROLL, volume: 0.6, pan: 0.1 },
    { instrument: 'brass', notes: REST + ANSWER, volume: 0.2, pan: 0.2 },
    {
      instrument: 'glockenspiel',
      notes: `${REST} . . . . E6? . C6? . | . . . . G6? . E6? . | . . . . C6? . A5? . | . . . . G5? . C6? . |
        . . . . F6? . D6? . | . . . . E6? . C6? . | . . . . A5? . D6? . | . . B5? D6? G6? . . .`,
      volume: 0.25,
      pan: -0.4,
    },
    { instrument: 'bass', notes: accompany(DAY, '1 - . . 5 - . .', 'E2'), volume: 0.5 },
    { instrument: 'pluck', notes: accompany(DAY, '. . c . . . c .', 'G3'), volume: 0.1, pan: 0.35 },
    { instrument: 'tick', notes: 'x . x? . x . x? x? '.repeat(48), volume: 0.12, pan: 0.5 },
  ],
})
