import { int, keys, picture, text, words } from '../columns'
import { table } from '../Table'

const HONOUR = 1
const BURDEN = 2

/** Titles that the king gives. 1 is his own; 2 may give all others, gifts and bonuses. */
export default table(
  'throne_title',
  {
    id: int,
    name: words,
    icon: picture('image/throne/'),
    type: int,
    buff: keys('effect_buff', ','),
    /** Hundredths of a per cent, one for each. */
    buff_value: text,
  },
  [
    { type: HONOUR, buff: '109001,111101', buff_value: '1000,1000' },
    { type: HONOUR, buff: '109001,143001', buff_value: '1000,1000' },
    { type: HONOUR, buff: '111101', buff_value: '1000' },
    { type: HONOUR, buff: '143001', buff_value: '1000' },
    { type: HONOUR, buff: '135001', buff_value: '500' },
    { type: HONOUR, buff: '109001', buff_value: '500' },
    { type: BURDEN, buff: '109001', buff_value: '-500' },
    { type: BURDEN, buff: '111101', buff_value: '-500' },
    { type: BURDEN, buff: '143001', buff_value: '-500' },
    { type: BURDEN, buff: '135001', buff_value: '-500' },
  ].map((title, i) => ({ id: i + 1, name: `title_name${i + 1}`, icon: `title_${i + 1}`, ...title })),
)
