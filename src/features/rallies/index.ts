export { showRally } from './open'
