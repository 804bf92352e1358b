export { isTimely, showRally } from './open'
