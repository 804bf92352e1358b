import { int, picture, words } from '../columns'
import { table } from '../Table'

/** Talents of heroes with five stars, in ten-thousandths. */
export default table(
  'talent',
  { id: int, name: words, icon: picture(), max_num: int, add_num: int },
  [
    { id: 1, max_num: 1000 },
    { id: 2, max_num: 1000 },
    { id: 3, max_num: 1000 },
    { id: 4, max_num: 800 },
    { id: 5, max_num: 800 },
    { id: 6, max_num: 500 },
  ].map(talent => ({ ...talent, name: `talent_name${talent.id}`, icon: `image/hero/talent_${talent.id}` })),
)
