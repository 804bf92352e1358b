import { sound } from './synthesiser/sound'

/** The drum rolls, the horn calls. */
export default sound({
  tempo: 60,
  loudness: -22,
  room: 0.4,
  parts: [
    { instrument: 'snare', steps: 16, notes: 'x? x? x? x? x? x? x x x x x! . . . x!', volume: 0.4 },
    { instrument: 'brass', steps: 8, notes: '. . . . . A4 A4 E5 - - - -', volume: 0.5 },
    { instrument: 'drum', steps: 8, notes: '. . . . . x . x!', volume: 0.5 },
  ],
})
