export { GameTools } from './GameTools'
