import { sound } from './synthesiser/sound'

/** The wheel's hand passes a peg. */
export default sound({
  tempo: 60,
  loudness: -27.5,
  room: 0.05,
  parts: [{ instrument: 'wood', steps: 16, notes: 'A5', volume: 0.5 }],
})
