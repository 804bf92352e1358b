export { LocalStorageUtils } from './LocalStorageUtils'
