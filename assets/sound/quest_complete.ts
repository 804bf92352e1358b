import { sound } from './synthesiser/sound'

/** Done: a bow with a bell at its end. */
export default sound({
  tempo: 60,
  loudness: -23,
  room: 0.35,
  parts: [
    { instrument: 'musicBox', steps: 9, notes: 'E5 G5 C6 . E6 - G6', volume: 0.6 },
    { instrument: 'pluck', steps: 9, notes: 'C4 . . . G3+C4+E4', volume: 0.3 },
  ],
})
