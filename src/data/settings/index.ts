export { GLOBAL, GlobalData } from './GlobalData'
