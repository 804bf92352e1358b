export { AddRes } from './AddRes'
export { ResFly } from './ResFly'
export { ResFlyCompent } from './ResFlyCompent'
export { ResFlyTarget } from './ResFlyTarget'
