import { sound } from './synthesiser/sound'

/** A short shake of the head on the squeeze box. */
export default sound({
  tempo: 60,
  loudness: -26,
  room: 0.15,
  parts: [
    { instrument: 'reeds', steps: 12, notes: 'F4+A4 . E4+G4 -', volume: 0.6 },
    { instrument: 'wood', steps: 12, notes: 'F4 . E4', volume: 0.5 },
  ],
})
