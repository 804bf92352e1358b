export { GoodCell } from './GoodCell'
export { ItemPrice } from './ItemPrice'
export { markShort } from './markShort'
export { PropItem } from './PropItem'
