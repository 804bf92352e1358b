export { GLOBAL } from './GlobalData'
