export { DATA } from './clock'
export { GLOBAL } from './settings'
export { UserData } from './store/UserData'
