export { GoodCell } from './GoodCell'
export { ItemPrice } from './ItemPrice'
export { PropItem } from './PropItem'
