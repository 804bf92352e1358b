import { sound } from './synthesiser/sound'

/** The whole band cheers. */
export default sound({
  tempo: 60,
  loudness: -21,
  room: 0.45,
  parts: [
    {
      instrument: 'brass',
      steps: 7,
      notes: 'C5 C5 C5 C5 - G4 - A4 - B4 C5 - - - -',
      volume: 0.45,
      pan: -0.1,
    },
    {
      instrument: 'brass',
      steps: 7,
      notes: 'E4 E4 E4 E4 - E4 - F4 - G4 E4+G4 - - - -',
      volume: 0.35,
      pan: 0.3,
    },
    {
      instrument: 'glockenspiel',
      steps: 7,
      notes: '. . . C6 . G5 . A5 . B5 C6 E6 G6 C7',
      volume: 0.35,
      pan: -0.3,
    },
    { instrument: 'snare', steps: 7, notes: 'x? x? x? x . x . x . x x!', volume: 0.25 },
    { instrument: 'drum', steps: 7, notes: '. . . x . . . x . . x!', volume: 0.5 },
  ],
})
