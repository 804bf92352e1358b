import { sound } from './synthesiser/sound'

/** A pellet dents tin. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.2,
  parts: [
    { instrument: 'wood', notes: 'A4', volume: 0.7 },
    { instrument: 'tin', steps: 18, notes: 'A5 E5?', volume: 0.4 },
  ],
})
