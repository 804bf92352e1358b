import { int } from '../columns'
import { table } from '../Table'

/** The client loads this table and reads nothing from it. */
export default table('share_box', { id: int }, [])
