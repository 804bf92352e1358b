export { PlayerInfo } from './PlayerInfo'
export { PlayerRankData } from './PlayerRankData'
