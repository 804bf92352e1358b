export { AbsListItem, type ListItemCell } from './AbsListItem'
export { AbsListView } from './AbsListView'
export { GridListView } from './GridListView'
export { ListView } from './ListView'
