import { sound } from './synthesiser/sound'

/** A letter has come. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.35,
  parts: [{ instrument: 'musicBox', steps: 8, notes: 'G5 C6 E6', volume: 0.6 }],
})
