import { int, key, picture, text, words } from '../columns'
import { range, table } from '../Table'

const LEVELS = 10

/**
 * Each level raises `buff` by 1 %. A science opens when the one that it comes `after` reaches level 1; the lines of the
 * tree's prefab follow these pairs.
 */
const SCIENCES = [
  // Development.
  { group: 10100, buff: 109001 },
  { group: 10200, buff: 143001, after: 10100 },
  { group: 10300, buff: 135001, after: 10100 },
  { group: 10500, buff: 143005, after: 10100 },
  { group: 10600, buff: 970002, after: 10200 },
  { group: 10700, buff: 108001, after: 10300 },
  { group: 10800, buff: 143007, after: 10500 },
  // War: land, sea and air.
  { group: 20100, buff: 111101 },
  { group: 20200, buff: 103001, after: 20100 },
  { group: 20300, buff: 111101, after: 20200 },
  { group: 20400, buff: 111201 },
  { group: 20500, buff: 970002, after: 20400 },
  { group: 20600, buff: 111201, after: 20500 },
  { group: 20700, buff: 111301 },
  { group: 20800, buff: 108001, after: 20700 },
  { group: 20900, buff: 111301, after: 20800 },
  { group: 21000, buff: 103001, after: 20600 },
]

/** One row a level, level 0 included; the key must be group + level. */
export default table(
  'alliance_science',
  {
    id: int,
    group_id: int,
    level: int,
    name: words,
    desc: words,
    icon: picture(),
    /** 1: `parm1` is a number; 2: a bonus, of which `parm2` is the amount. */
    type: int,
    parm1: key('effect_buff'),
    parm2: int,
    lvup_exp: int,
    lvup_time: int,
    unlock_condition: text,
    donation_exp: int,
    alliance_point: int,
  },
  SCIENCES.flatMap(({ group, buff, after }) =>
    range(0, LEVELS, level => ({
      id: group + level,
      group_id: group,
      level,
      name: `alliance_science_name${group}`,
      desc: `alliance_science_desc${buff}`,
      icon: `image/alliance/science_${group}`,
      type: 2,
      parm1: buff,
      parm2: 100 * level,
      // Twenty donations, one player's first sitting, fill level 0.
      lvup_exp: level < LEVELS ? 200 * 2 ** level : 0,
      lvup_time: 300 * 2 ** level,
      unlock_condition: after ? `${after};1` : '',
      donation_exp: 10,
      alliance_point: 10,
    })),
  ),
)
