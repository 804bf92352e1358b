export { PlayerInfo, type Profile } from './PlayerInfo'
export { PlayerInfoData } from './PlayerInfoData'
export { PlayerRankData } from './PlayerRankData'
