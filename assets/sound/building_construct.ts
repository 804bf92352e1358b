import { sound } from './synthesiser/sound'

/** Three taps of a small hammer. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.2,
  parts: [
    { instrument: 'tin', steps: 7, notes: 'D5 D5? A5', volume: 0.5 },
    { instrument: 'wood', steps: 7, notes: 'D4 D4? A4', volume: 0.7 },
  ],
})
