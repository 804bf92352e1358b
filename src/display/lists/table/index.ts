export { FWSTableView } from './FWSTableView'
export type { FWSTableViewDelegate } from './FWSTableViewDelegate'
