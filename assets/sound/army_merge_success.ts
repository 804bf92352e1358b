import { sound } from './synthesiser/sound'

/** Fall in! */
export default sound({
  tempo: 60,
  loudness: -23,
  parts: [
    { instrument: 'snare', steps: 12, notes: 'x? x? x . x!', volume: 0.35 },
    { instrument: 'brass', steps: 6, notes: '. G4 C5+E5 - -', volume: 0.45 },
    { instrument: 'glockenspiel', steps: 12, notes: '. . . . C6 E6 G6', volume: 0.25 },
  ],
})
