import { sound } from './synthesiser/sound'

/** Planks fall on a pile. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.2,
  parts: [
    { instrument: 'wood', steps: 11, notes: 'C5 G4 . A4 E4' },
    { instrument: 'drum', steps: 11, notes: '. x? . . x?', volume: 0.2 },
  ],
})
