import { sound } from './synthesiser/sound'

/** A knock on wood: “heard you”. It answers for a tree that falls as well as for a move that can't be. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.15,
  parts: [
    { instrument: 'wood', steps: 11, notes: 'E4 E4' },
    { instrument: 'pluck', steps: 11, notes: 'E3 .', volume: 0.4 },
  ],
})
