import { sound } from './synthesiser/sound'

/** The money box is full: a last coin rings on. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.35,
  parts: [
    { instrument: 'tin', steps: 14, notes: 'E5 B5? . G5 . B5?', volume: 0.3 },
    { instrument: 'glockenspiel', steps: 14, notes: '. . . . . . B6 E7', volume: 0.6 },
  ],
})
