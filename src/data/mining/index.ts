export { collectable } from './Mine'
