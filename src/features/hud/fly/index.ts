export { ResFly } from './ResFly'
export { ResFlyTarget } from './ResFlyTarget'
