import { sound } from './synthesiser/sound'

/** A toy rocket leaves its rail. */
export default sound({
  tempo: 60,
  loudness: -24,
  room: 0.2,
  parts: [
    { instrument: 'brush', steps: 4, notes: 'x! -', volume: 0.5 },
    { instrument: 'whistle', steps: 3, notes: 'E5', slide: 14, volume: 0.08 },
    { instrument: 'pop', steps: 8, notes: 'C4', volume: 0.4 },
  ],
})
