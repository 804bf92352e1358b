export { DATA, DataCenter } from './clock'
export { GLOBAL, GlobalData } from './settings'
export { UserData } from './store/UserData'
