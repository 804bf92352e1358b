// The four army lines and the squad on foot
export { air } from './air'
export { artillery } from './artillery'
export { land, squad } from './land'
export { sea } from './sea'
