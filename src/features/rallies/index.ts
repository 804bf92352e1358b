export { showRally } from './open'
export { isAgainstUs } from './rules'
