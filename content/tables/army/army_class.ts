import { int } from '../columns'
import { table } from '../Table'

/** The ground each class of units fights on: 0 land, 1 water, 2 air. */
export default table('army_class', { id: int, type: int }, [
  { id: 101, type: 0 },
  { id: 201, type: 1 },
  { id: 301, type: 2 },
])
