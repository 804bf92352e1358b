import { sound } from './synthesiser/sound'

/** The key turns, the spring is tight, it runs again. */
export default sound({
  tempo: 60,
  loudness: -24,
  room: 0.3,
  parts: [
    { instrument: 'tick', steps: 18, notes: 'x x x x x x' },
    { instrument: 'tin', steps: 18, notes: 'E5? . F5? . G5?', volume: 0.2 },
    { instrument: 'glockenspiel', steps: 9, notes: '. . . C6 G6', volume: 0.5 },
  ],
})
