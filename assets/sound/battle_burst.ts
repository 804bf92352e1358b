import { sound } from './synthesiser/sound'

/** A shell bursts, and bits of tin come down. */
export default sound({
  tempo: 60,
  loudness: -26,
  room: 0.35,
  parts: [
    { instrument: 'boom', notes: 'B3' },
    { instrument: 'snare', notes: 'C4', volume: 0.35 },
    { instrument: 'tin', steps: 13, notes: '. . G5? D5? B4?', volume: 0.16, pan: 0.2 },
  ],
})
