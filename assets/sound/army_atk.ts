import { sound } from './synthesiser/sound'

/** A popgun. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.2,
  parts: [
    { instrument: 'pop', notes: 'G4' },
    { instrument: 'tin', steps: 16, notes: '. E5?', volume: 0.12 },
  ],
})
