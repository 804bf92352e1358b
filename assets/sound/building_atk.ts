import { sound } from './synthesiser/sound'

/** A toy cannon: more puff than bang. */
export default sound({
  tempo: 60,
  loudness: -26,
  room: 0.25,
  parts: [
    { instrument: 'boom', notes: 'E4' },
    { instrument: 'pop', notes: 'C4', volume: 0.6 },
  ],
})
