export { PlayerInfo, type Profile } from './PlayerInfo'
