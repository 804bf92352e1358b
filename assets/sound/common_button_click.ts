import { sound } from './synthesiser/sound'

/** A key of the clockwork gives way. */
export default sound({
  tempo: 60,
  loudness: -27,
  room: 0.1,
  parts: [
    { instrument: 'wood', steps: 20, notes: 'G5', volume: 0.5 },
    { instrument: 'musicBox', steps: 20, notes: '. C7?', volume: 0.3 },
  ],
})
