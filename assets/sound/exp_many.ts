import { sound } from './synthesiser/sound'

/** Stars fly up. */
export default sound({
  tempo: 60,
  loudness: -26,
  room: 0.4,
  parts: [{ instrument: 'glockenspiel', steps: 18, notes: 'G5 A5 C6 D6 E6 G6 A6 C7', volume: 0.6 }],
})
