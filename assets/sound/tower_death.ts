import { sound } from './synthesiser/sound'

/** A tower of blocks comes down. */
export default sound({
  tempo: 60,
  loudness: -23,
  room: 0.35,
  parts: [
    { instrument: 'boom', notes: 'D4', volume: 0.9 },
    { instrument: 'wood', steps: 14, notes: '. G4 D4 . A4 E4 C4? . F4? C4?', volume: 0.5, pan: -0.3 },
    { instrument: 'tin', steps: 11, notes: '. . C4 . E4? . A3?', volume: 0.25, pan: 0.3 },
  ],
})
