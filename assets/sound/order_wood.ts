import { sound } from './synthesiser/sound'

/** Two planks. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.2,
  parts: [{ instrument: 'wood', steps: 10, notes: 'E4 A4' }],
})
