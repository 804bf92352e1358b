import { int, text, words } from '../columns'
import { range, table } from '../Table'

/** Home regions that players choose for their first city. */
export default table(
  'province',
  {
    id: int,
    name: words,
    /** As the platform's profile spells it, to preselect it. */
    wx: text,
  },
  range(1, 8, id => ({ id, name: `province_name${id}` })),
)
