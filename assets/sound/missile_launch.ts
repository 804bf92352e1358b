import { sound } from './synthesiser/sound'

/** A toy rocket leaves its rail. */
export default sound({
  tempo: 60,
  loudness: -24,
  room: 0.2,
  parts: [
    { instrument: 'jet', notes: 'x' },
    { instrument: 'whistle', steps: 2, notes: 'E5', slide: 10, volume: 0.02 },
    { instrument: 'pop', steps: 8, notes: 'C4', volume: 0.12 },
  ],
})
