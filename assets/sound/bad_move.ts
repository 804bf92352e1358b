import { sound } from './synthesiser/sound'

/** “Better not”: two wooden steps down. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.15,
  parts: [
    { instrument: 'wood', steps: 9, notes: 'A4 E4' },
    { instrument: 'pluck', steps: 9, notes: 'A3 E3', volume: 0.5 },
  ],
})
