import { sound } from './synthesiser/sound'

/** The spring runs down; tomorrow it is wound up again. */
export default sound({
  tempo: 60,
  loudness: -24,
  room: 0.45,
  parts: [
    { instrument: 'brass', steps: 3, notes: 'E4 D4 C4 - B3 -', volume: 0.4 },
    { instrument: 'musicBox', steps: 3, notes: 'C5 . A4 . . E4', volume: 0.4 },
    { instrument: 'bass', steps: 3, notes: 'A2 . F2 . E2 -', volume: 0.6 },
  ],
})
