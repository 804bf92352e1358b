import { sound } from './synthesiser/sound'

/** Something good pops up. */
export default sound({
  tempo: 60,
  loudness: -25,
  room: 0.25,
  parts: [
    { instrument: 'bubble', steps: 12, notes: 'G4', slide: 12, volume: 0.8 },
    { instrument: 'glockenspiel', steps: 12, notes: '. C6 G6', volume: 0.4 },
  ],
})
