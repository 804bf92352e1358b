/*
 * Builds the `throne_buff` table, numbering rows by their position from 1, so a row inserted in
 * between shifts the ids of those after it.
 */
import { int, key, picture } from '../columns'
import { table } from '../Table'

/**
 * Rows of this type cost 500, LISTED ones 0; both grant 1000, which is 10 per cent.
 */
export const BOUGHT = 1
const LISTED = 2

/** Bonuses for the whole kingdom. */
export default table(
  'throne_buff',
  {
    id: int,
    type: int,
    buff: key('effect_buff'),
    /** Hundredths of a per cent. */
    buff_value: int,
    icon: picture('image/throne/'),
    /** Gold. */
    diamond: int,
  },
  [
    { type: BOUGHT, buff: 109001 },
    { type: BOUGHT, buff: 143001 },
    { type: BOUGHT, buff: 135001 },
    { type: BOUGHT, buff: 111101 },
    { type: LISTED, buff: 111201 },
    { type: LISTED, buff: 111301 },
    { type: LISTED, buff: 103001 },
  ].map((row, i) => ({
    id: i + 1,
    ...row,
    buff_value: 1000,
    icon: `buff_${row.buff}`,
    diamond: row.type === BOUGHT ? 500 : 0,
  })),
)
