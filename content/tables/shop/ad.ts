import { int, text } from '../columns'
import { table } from '../Table'

/** Gold for a video, by platform. "wx" stands in for platforms without a row. */
export default table('ad', { id: int, type: text, value_base: int }, [
  { id: 1, type: 'appios', value_base: 5 },
  { id: 2, type: 'appandroid', value_base: 5 },
  { id: 3, type: 'wx', value_base: 5 },
])
