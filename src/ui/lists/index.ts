export { EntryList } from './EntryList'
export { type Entry, FScrollView, type FScrollViewOptions, ScrollDirection } from './FScrollView'
export { MItemRender } from './MItemRender'
export { MList } from './MList'
