import { sound } from './synthesiser/sound'

/** A tin soldier tips over. */
export default sound({
  tempo: 60,
  loudness: -26,
  parts: [
    { instrument: 'whistle', steps: 4, notes: 'G5', slide: -9, volume: 0.35 },
    { instrument: 'tin', steps: 12, notes: '. . . A4 . F4? D4?', volume: 0.5 },
  ],
})
