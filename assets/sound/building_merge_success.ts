import { sound } from './synthesiser/sound'

/** Two become one, and it shines. */
export default sound({
  tempo: 60,
  loudness: -23,
  room: 0.35,
  parts: [
    { instrument: 'bubble', steps: 9, notes: 'C4+G4 -', slide: 5, volume: 0.5 },
    { instrument: 'glockenspiel', steps: 9, notes: '. . F5+A5+C6 . F6 A6', volume: 0.4 },
    { instrument: 'drum', steps: 9, notes: '. . x', volume: 0.4 },
  ],
})
