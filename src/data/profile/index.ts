export { PlayerInfo, type Profile } from './PlayerInfo'
export { PlayerRankData } from './PlayerRankData'
