import { sound } from './synthesiser/sound'

/** A building grows: up the chord, and a horn that agrees. */
export default sound({
  tempo: 60,
  loudness: -23,
  parts: [
    { instrument: 'glockenspiel', steps: 10, notes: 'C5 E5 G5 C6 - E6', volume: 0.6 },
    { instrument: 'brass', steps: 10, notes: '. . . C4+G4 - - - - -', volume: 0.3 },
    { instrument: 'drum', steps: 10, notes: 'x . . x!', volume: 0.4 },
  ],
})
