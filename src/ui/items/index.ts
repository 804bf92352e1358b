export { PropItem } from './PropItem'
