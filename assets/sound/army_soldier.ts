import { sound } from './synthesiser/sound'

/** “At your service!” */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.2,
  parts: [
    { instrument: 'brass', steps: 9, notes: 'C5 G5 .', volume: 0.5 },
    { instrument: 'snare', steps: 9, notes: 'x? x', volume: 0.2 },
  ],
})
