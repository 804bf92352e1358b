export { ItemPrice } from './ItemPrice'
export { PropItem } from './PropItem'
