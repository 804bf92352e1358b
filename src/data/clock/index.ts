export { DATA } from './DataCenter'
