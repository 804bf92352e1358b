import { sound } from './synthesiser/sound'

/** A toy bomber passes over; something small whistles down. */
export default sound({
  tempo: 60,
  loudness: -23,
  room: 0.35,
  parts: [
    { instrument: 'propeller', steps: 1, notes: 'A3 -', slide: -3, volume: 0.25 },
    { instrument: 'whistle', steps: 4, notes: '. . B6 - - -', slide: -16, volume: 0.07 },
    { instrument: 'boom', steps: 4, notes: '. . . . . . E4', volume: 0.5 },
  ],
})
