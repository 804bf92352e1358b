import { sound } from './synthesiser/sound'

/** A fairground bell for a slot or a line that pays. */
export default sound({
  tempo: 60,
  loudness: -23,
  room: 0.3,
  parts: [
    { instrument: 'glockenspiel', steps: 12, notes: 'E6 G6 E6 G6 C7 E7', volume: 0.45 },
    { instrument: 'pluck', steps: 12, notes: 'C5 . E5 . G5+C6', volume: 0.35 },
  ],
})
