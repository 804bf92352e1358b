import { int, key, picture, words } from '../columns'
import { table } from '../Table'

/** Talents of heroes with five stars, in ten-thousandths. */
export default table(
  'talent',
  { id: int, name: words, icon: picture(), max_num: int, add_num: int, effect: key('effect_buff') },
  [
    { id: 1, max_num: 1000, add_num: 200, effect: 111101 },
    { id: 2, max_num: 1000, add_num: 200, effect: 111201 },
    { id: 3, max_num: 1000, add_num: 200, effect: 111301 },
    { id: 4, max_num: 800, add_num: 160, effect: 143007 },
    { id: 5, max_num: 800, add_num: 160, effect: 159001 },
    { id: 6, max_num: 500, add_num: 100, effect: 143001 },
  ].map(talent => ({ ...talent, name: `talent_name${talent.id}`, icon: `image/hero/talent_${talent.id}` })),
)
