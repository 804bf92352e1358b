// The four army lines and the squad on foot
export { air } from './air'
export { artillery } from './artillery'
export { freighter } from './freighter'
export { land, squad } from './land'
export { sea } from './sea'
export { transport } from './transport'
