import { sound } from './synthesiser/sound'

/** A rare hero is revealed: a drum roll of one second, then a fanfare with bells. */
export default sound({
  tempo: 60,
  loudness: -21,
  room: 0.45,
  parts: [
    { instrument: 'snare', steps: 16, notes: 'x? x? x? x? x? x? x? x? x x x x x x x x x!', volume: 0.25 },
    {
      instrument: 'glockenspiel',
      steps: 8,
      notes: 'G5 A5 B5 C6 D6 E6 F6 G6 C7 . G6 E6 G6 C7',
      volume: 0.35,
      pan: -0.3,
    },
    { instrument: 'brass', steps: 8, notes: '. . . . . . . . C5 - G4 C5 E5 G5 - - - -', volume: 0.5 },
    {
      instrument: 'brass',
      steps: 8,
      notes: '. . . . . . . . E4+G4 - . . G4 C5+E5 - - - -',
      volume: 0.35,
      pan: 0.3,
    },
  ],
})
