import { int } from '../columns'
import { table } from '../Table'

/** The gift shop's tabs by the client's numbers, in the order shown: what costs nothing stands first. */
const ORDER = [5, 2, 10, 9, 1, 3, 4, 7, 12, 6, 13, 11, 8]

export default table(
  'exchange_page',
  { id: int, page_order: int },
  // A running limited shop puts itself at 1.
  ORDER.map((id, i) => ({ id, page_order: i + 2 })),
)
