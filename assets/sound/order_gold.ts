import { sound } from './synthesiser/sound'

/** One coin on the counter. */
export default sound({
  tempo: 60,
  loudness: -26,
  room: 0.2,
  parts: [
    { instrument: 'glockenspiel', steps: 14, notes: 'B6 E7', volume: 0.5 },
    { instrument: 'tin', steps: 14, notes: 'B5', volume: 0.15 },
  ],
})
