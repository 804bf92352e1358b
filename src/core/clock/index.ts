export { GlobalClock } from './GlobalClock'
