export { AddRes } from './fly/AddRes'
export { ResFlyCompent } from './fly/ResFlyCompent'
