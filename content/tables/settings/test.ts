import { int, text } from '../columns'
import { table } from '../Table'

/** Everyone gets the new tutorial. With a bound of 9 instead, everyone gets the classic one. */
export default table('test', { id: int, percent: text, resource: text }, [{ id: 4, percent: '-1' }])
