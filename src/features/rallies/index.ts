export { isTimely, showRally } from './open'
export { isAgainstUs } from './rules'
