import { sound } from './synthesiser/sound'

/** The player rises a level: a whole fanfare. */
export default sound({
  tempo: 60,
  loudness: -22,
  room: 0.4,
  parts: [
    { instrument: 'brass', steps: 8, notes: 'G4 G4 G4 C5 - E5 G5 - - - -', volume: 0.5 },
    { instrument: 'brass', steps: 8, notes: '. . . E4 - G4 C5+E5 - - - -', volume: 0.35, pan: 0.3 },
    { instrument: 'glockenspiel', steps: 8, notes: '. . . C6 . E6 G6 . C7', volume: 0.35, pan: -0.3 },
    { instrument: 'snare', steps: 8, notes: 'x? x? x? x . x x!', volume: 0.25 },
  ],
})
