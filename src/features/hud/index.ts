export { ResFlyCompent } from './fly/ResFlyCompent'
