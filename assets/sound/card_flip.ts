import { sound } from './synthesiser/sound'

/** A tin card snaps over. */
export default sound({
  tempo: 60,
  loudness: -27,
  room: 0.15,
  parts: [
    { instrument: 'brush', steps: 20, notes: 'x', volume: 0.4 },
    { instrument: 'pluck', steps: 20, notes: 'G5 D6', volume: 0.5 },
  ],
})
