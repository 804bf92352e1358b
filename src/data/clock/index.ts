export { DATA, DataCenter } from './DataCenter'
