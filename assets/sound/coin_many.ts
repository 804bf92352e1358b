import { sound } from './synthesiser/sound'

/** A handful of coins lands in a tin. */
export default sound({
  tempo: 60,
  loudness: -26,
  room: 0.25,
  parts: [
    { instrument: 'tin', steps: 16, notes: 'B5 . E5? B5 . G5? . E6', volume: 0.25, pan: -0.2 },
    { instrument: 'glockenspiel', steps: 16, notes: '. B6 E7 . B6? . E7 .', volume: 0.35, pan: 0.2 },
  ],
})
