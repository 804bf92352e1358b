import { int, text } from '../columns'
import { table } from '../Table'

/** Two players in ten get the classic tutorial, by their id; the local server's first ids get the opening story. */
export default table('test', { id: int, percent: text, resource: text }, [{ id: 4, percent: '1' }])
