import { sound } from './synthesiser/sound'

/** A hero's shot: a cannon with a rising sparkle. */
export default sound({
  tempo: 60,
  loudness: -23,
  room: 0.4,
  parts: [
    { instrument: 'boom', notes: 'G4', volume: 0.8 },
    { instrument: 'glockenspiel', steps: 20, notes: 'C6 E6 G6 C7', volume: 0.35 },
  ],
})
