import { sound } from './synthesiser/sound'

/** A drop from the oil can. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.2,
  parts: [{ instrument: 'bubble', steps: 9, notes: 'D4 A4', slide: 9 }],
})
