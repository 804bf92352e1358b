export { showRally, showRallyList } from './open'
