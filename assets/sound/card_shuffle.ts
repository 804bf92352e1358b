import { sound } from './synthesiser/sound'

/** The cards slide onto a pile, and are dealt again. */
export default sound({
  tempo: 60,
  loudness: -27,
  room: 0.15,
  parts: [
    { instrument: 'brush', steps: 18, notes: 'x? x? x x x! . . x x x x? x?', volume: 0.4 },
    { instrument: 'wood', steps: 18, notes: '. . . . C5 . . E5 G5 A5 C6', volume: 0.3 },
  ],
})
